-- Milk into a tin pail.
local function Jet()
	return Noise(0.2):Band({ 1600, 2600 }, 1.4):Shape { 0, 1, 0.5, 0 } + Sine(0.15, 910):Strike(0.002, 0.015) * 0.08
end
Sound { level = -34, Jet() + Jet():At(0.4) * 0.9 }

-- Hoo, hu-hoo.
local function Hoo(seconds)
	return (Sine(seconds, { 340, 372, 352 }) + Noise(seconds):Band(360, 5) * 0.2):Shape { 0, 0.8, 1, 0 }
end
Sound { level = -31, (Hoo(0.35) + Hoo(0.12):At(0.55) * 0.7 + Hoo(0.45):At(0.75)):Room(1.2, 0.18) }

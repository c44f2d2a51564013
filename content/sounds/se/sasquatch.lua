-- Uh-huh, says the mountain.
local function Uh(hertz, seconds)
	return Voice(seconds, { hertz, hertz * 1.15, hertz * 0.9 }, { 380, 560, 400 }, 0.3):Shape { 0, 1, 0.8, 0 }
end
Sound { level = -30, Uh(96, 0.25) + Uh(116, 0.45):At(0.34) }

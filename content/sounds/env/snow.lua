-- Snowfall has no sound. This is the wind that brings it.
local function Side(gusts)
	return Noise(22):Band(gusts, 2.2):Fade(2, 2) + Noise(22):Band(5200, 0.7):Fade(2, 2) * 0.03
end
Sound { level = -38, loop = 20, Side { 420, 560, 460, 620, 440, 420 }, Side { 430, 480, 610, 470, 580, 430 } }

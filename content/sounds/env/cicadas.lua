-- A summer afternoon, when even the air is lazy.
local function Side(speed)
	local rasp = Noise(18):Band(4700, 7) * (Sine(18, speed) * 0.4 + 0.6)
	return rasp:Fade(2, 2) * (Sine(18, 0.125) * 0.35 + 0.6) + Noise(18):Band(700, 0.5):Fade(2, 2) * 0.06
end
Sound { level = -39, loop = 16, Side(27), Side(31) }

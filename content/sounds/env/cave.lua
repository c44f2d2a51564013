-- Below ground, every drop has an answer.
local function Side()
	return (Scatter(18, 0.9, Drop(880, 0.02), Drop(1180, 0.015), Drop(660, 0.03)):Room(2.4, 0.6)) * 0.5
		+ Noise(20):Band(130, 1.2):Fade(2, 2) * 0.5
end
Sound { level = -38, loop = 18, Side(), Side() }

-- A brook between stones.
local function Side()
	return Scatter(16, 60, Drop(420, 0.018), Drop(560, 0.014), Drop(330, 0.024), Drop(760, 0.01)) * 0.5
		+ Noise(18):Band(950, 0.6):Fade(2, 2) * 0.35
end
Sound { level = -36, loop = 16, Side(), Side() }

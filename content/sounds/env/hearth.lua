-- A fire that is well looked after.
local function Side()
	return Scatter(14, 12, Knock(900, 0.003), Knock(600, 0.004), Noise(0.01):Band(2600, 1):Strike(0.001, 0.002)) * 0.6
		+ Noise(16):Low(260):Fade(2, 2) * 0.5
end
Sound { level = -38, loop = 14, Side(), Side() }

-- Much water, from high above.
local function Side()
	return (Noise(14):Band(750, 0.4) + Noise(14):Band(2600, 0.5) * 0.4 + Noise(14):Low(220) * 0.4):Fade(2, 2)
end
Sound { level = -34, loop = 12, Side(), Side() }

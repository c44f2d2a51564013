-- Steady rain on leaves and soil: one hears the single drops.
local function Side()
	return (Noise(18):Band(2400, 0.5) * 0.35 + Noise(18):Low(500) * 0.12):Fade(2, 2) + Scatter(16, 90, Drop(900, 0.006),
		Drop(1300, 0.004), Drop(650, 0.008), Noise(0.01):Band(3000, 1.5):Strike(0.001, 0.003)) * 0.5
end
Sound { level = -34, loop = 16, Side(), Side() }

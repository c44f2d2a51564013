-- Rain in gusts, and thunder that keeps its distance.
local function Side()
	return Noise(22):Band({ 1300, 2300, 1500, 2600, 1300 }, 0.5):Fade(2, 2) * 0.8
		+ Noise(22):Band({ 300, 520, 350, 600, 300 }, 0.8):Fade(2, 2) * 0.8
		+ Scatter(20, 120, Drop(800, 0.006), Drop(1200, 0.004), Noise(0.01):Band(2600, 1.5):Strike(0.001, 0.003)) * 0.5
end
local thunder = Noise(5):Low({ 240, 120, 90, 70 }, 0.8):Shape { 0, 1, 0.5, 0.7, 0.3, 0.2, 0 } * 1.6
Sound { level = -30, loop = 20, Side() + thunder:At(6), Side() + thunder:At(6.02) * 0.8 }

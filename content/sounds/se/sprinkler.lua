-- Round and round: three short jets and a long one.
local function Jet(seconds) return Noise(seconds):Band({ 3200, 2300 }, 0.7):Shape { 0, 1, 0.6, 0 } end
Sound {
	level = -37, loop = 1.6,
	Jet(0.22) + Jet(0.22):At(0.3) + Jet(0.22):At(0.6) + Jet(0.5):At(0.9)
		+ Scatter(1.6, 40, Drop(1100, 0.006), Drop(800, 0.008)) * 0.3,
}

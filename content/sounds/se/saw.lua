-- There and back through a plank.
Sound {
	level = -35,
	Sweep(0.3, { 900, 1500, 1200 }) * (Sine(0.3, 90) * 0.4 + 0.6)
		+ (Sweep(0.3, { 1300, 900, 800 }) * (Sine(0.3, 75) * 0.4 + 0.6)):At(0.36),
}

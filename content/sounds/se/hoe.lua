-- The hoe goes in, and the clod turns over.
Sound {
	level = -32,
	Thud(110, 0.022) * 0.5 + Noise(0.12):Band(600, 0.6):Strike(0.004, 0.016) * 1.2 + Crunch(0.22, 1200, 220):At(0.05) * 0.8,
}

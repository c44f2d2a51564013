-- A can full of water over dry soil.
Sound {
	level = -33,
	(Noise(0.8):Band(1900, 0.5) * 0.5 + Scatter(0.75, 110, Drop(700, 0.012), Drop(1050, 0.008), Drop(480, 0.018)) * 0.5)
		:Shape { 0, 1, 0.9, 0.7, 0 },
}

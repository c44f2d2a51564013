-- A pan that sizzles, and a lid that trembles now and then.
Sound {
	level = -34, loop = 4,
	Noise(4.5):Band(3600, 0.6):Fade(0.5, 0.5) * 0.4
		+ Scatter(4, 60, Noise(0.008):Band(3200, 2):Strike(0.001, 0.002), Drop(900, 0.004) * 0.4) * 0.8,
}

-- Something warm bubbles slowly in a drum.
Sound {
	level = -34, loop = 3,
	Noise(3.5):Band(260, 0.6):Fade(0.5, 0.5) + Scatter(3, 9, Drop(130, 0.04), Drop(190, 0.03), Drop(240, 0.025)) * 0.7,
}

-- Light gathers, and somebody stands in it.
Sound {
	level = -28,
	(Run(MusicBox, 0.06, { "D5", "A5", "D6", "E6", "A6", "D7" }) * 0.6 + Choir(Hertz "D4", 1, 0.6) * 0.6
		+ Choir(Hertz "A4", 1, 0.6) * 0.5):Room(1.8, 0.3),
}

-- The light goes where it came from.
Sound {
	level = -29,
	(Run(MusicBox, 0.06, { "D7", "A6", "E6", "D6", "A5", "D5" }) * 0.6 + Choir(Hertz "D4", 0.7, 0.5) * 0.5):Room(1.8, 0.3),
}

-- There! Make a wish.
Sound {
	level = -34,
	(Noise(0.9):Band({ 5200, 2600, 1300 }, 3):Shape { 0, 1, 0.5, 0 } * 0.7
		+ Run(MusicBox, 0.05, { "D7", "B6", "A6", "G6", "D6" }, 0.15) * 0.4):Room(1.6, 0.3),
}

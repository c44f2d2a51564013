-- A stream of small lights runs into a bottle.
Sound {
	level = -34, loop = 3,
	Scatter(3, 16, MusicBox(Hertz "D7", 0.1, 0.5), MusicBox(Hertz "G6", 0.1, 0.5), MusicBox(Hertz "A6", 0.1, 0.5),
		MusicBox(Hertz "B6", 0.1, 0.5), MusicBox(Hertz "E7", 0.1, 0.5)),
}

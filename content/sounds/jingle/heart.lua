-- A friendship has grown.
Music {
	tempo = 120, loop = false, level = -21,
	{ MusicBox, "| [C5 E5] [G5 C6] [. E6] - | - . . . |", room = 0.4 },
	{ Harp, "| [C4 G4] [C5 E5] F4+A4+C5 C4+E4+G4 | - . . . |", volume = -5, strum = 0.03, room = 0.35 },
	{ Strings, "| C4+G4 - F4+A4 C4+G4 | - . . . |", volume = -13 },
}

-- A new day: the rooster's cousin plays the harp.
Music {
	tempo = 112, loop = false, level = -21,
	{ Harp, "| [G3 B3] [D4 G4] [B4 D5] G5 | - . . . |", volume = -2, room = 0.35 },
	{ Ocarina, "| . . [D5 G5] B5 | [A5 G5] - . . |", volume = -5, room = 0.35 },
	{ Strings, "| G3+D4+B4 - - - | G3+D4+B4 - . . |", volume = -14 },
}

-- The lamps are lit.
Music {
	tempo = 84, loop = false, level = -23,
	{ Kalimba, "| [E5 D5] [B4 G4] A4 - | - . . . |", room = 0.45 },
	{ Harp, "| C3+G3+E4 - D3+A3+F#4 - | G2+D3+B3 . . . |", volume = -4, strum = 0.05, room = 0.4 },
	{ Choir, "| E4+G4 - F#4+A4 - | G4+B4 . . . |", volume = -16 },
}

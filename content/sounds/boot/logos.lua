-- Under the first two pictures: the theme of Dellby, before it has woken up.
local song = "| C | F/C | Am7 | G7sus4 | C |"
Music {
	tempo = 80, loop = false, level = -25,
	{ Harp, Over(song, "1 5 8 10", "C3"), volume = -6, pan = -0.25, room = 0.4 },
	{ MusicBox, "| . . . . | E5 - - [D5 C5] | D5 - G4 - | C5 - D5 - | E5 - - . |", volume = -4, pan = 0.2, room = 0.45 },
	{
		Strings,
		"| . . . . " .. "| F3+C4+A4 - - - | A3+C4+G4 - - - | G3+C4+F4 - - - | C3+G3+E4 - - . |",
		volume = -16, room = 0.4,
	},
}

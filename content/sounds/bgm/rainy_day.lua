-- Fields in the rain: a day for mending things, and for looking out of the window.
local verse = "| Am7 | Fmaj7 | C | G/B | Am7 | Fmaj7 | Dm7 | Em7 |"
local eaves = "| F | G | Em7 | Am | Dm7 | G | C | E7 |"
local song  = verse .. verse .. eaves .. verse

local tune      = "| E5 - - C5 | A4 - C5 - | G4 - - E5 | D5 - - . | C5 - E5 G5 | A5 - E5 - | F5 - D5 - | E5 - - . |"
local eavesTune = "| A4 - C5 F5 | D5 - B4 - | G4 - B4 E5 | C5 - - . | F5 - D5 A4 | B4 - D5 G5 | E5 - G5 - | G#4 - B4 . |"

Music {
	tempo = 78, level = -23,
	{ Piano, Over(song, "1 5 8 10 12 10 8 5", "F2"), volume = -7, pan = -0.2 },
	{ Piano, tune .. Rest(8) .. Rest(8) .. tune, volume = -2, pan = 0.1, room = 0.35 },
	{ Flute, Rest(8) .. tune .. Rest(16), volume = -6, pan = 0.15, room = 0.4 },
	{ Clarinet, Rest(16) .. eavesTune .. Rest(8), volume = -6, pan = -0.1, room = 0.35 },
	{ Marimba, Over(song, ". [. 12] . . | . . . [. 10]", "A3"), volume = -8, pan = 0.4, room = 0.45 },
	{ Strings, Rest(16) .. Chords(eaves .. verse, "C3"), volume = -15, room = 0.4 },
	{ Bass, Over(song, "b - - 5", "E1"), volume = -8, room = 0.1 },
}

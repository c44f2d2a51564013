-- Something isn't as it was yesterday.
local verse = "| Am | Am | Bb | Am | Dm | Am | F | E7 |"
local steps = "| Dm | Gm | Dm | A7 | F | Bb | E7 | E7 |"
local song  = verse .. steps .. verse

local tune      = "| . . A4 C5 | E5 - - . | D5 - Bb4 - | C5 - - . | F5 - D5 A4 | C5 - E5 - | A4 - C5 - | B4 - G#4 . |"
local stepsTune = "| A4 - D5 - | Bb4 - D5 - | A4 - F5 - | E5 - C#5 . | C5 - A4 - | D5 - F5 - | E5 - D5 B4 | G#4 - - . |"

Music {
	tempo = 80, level = -24,
	{ Marimba, Over(song, "1 . [5 8] .", "A2"), volume = -4, pan = -0.25, room = 0.4 },
	{ Clarinet, tune .. Rest(8) .. tune, volume = -5, pan = 0.1, room = 0.45 },
	{ Flute, Rest(8) .. stepsTune .. Rest(8), volume = -6, pan = 0.1, room = 0.45 },
	{ Strings, Chords(song, "C3"), volume = -14, room = 0.45 },
	{ Bass, Over(song, "b - [. b] -", "E1"), volume = -6, room = 0.1 },
	{ Woodblock, ("| . . . x "):rep(24), volume = -19, pan = 0.4, room = 0.6 },
}

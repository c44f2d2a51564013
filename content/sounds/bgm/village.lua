-- The village square: everyone has an errand, and time for a word.
local verse = "| F | Bb | C7 | F | Dm | Gm7 | C7 | F |"
local shops = "| Bb | C | Am7 | Dm | Gm7 | C7 | F | C7 |"
local song  = verse .. verse .. shops .. verse .. shops

local tune      = "| A4 [C5 A4] F5 C5 | D5 - Bb4 - | E5 [G5 E5] C5 Bb4 | A4 - - . | D5 [F5 D5] A5 F5 | G5 - D5 - | [C5 D5] E5 G5 E5 | F5 - - . |"
local shopsTune = "| F5 - D5 Bb4 | G5 - E5 C5 | E5 - C5 A4 | D5 - F5 . | Bb4 [D5 Bb4] G5 D5 | E5 [G5 E5] Bb5 G5 | A5 - F5 - | G5 - E5 . |"

Music {
	tempo = 112, level = -21,
	{ Guitar, Over(song, "b * 5 *", "F2"), volume = -7, pan = -0.3, strum = 0.01 },
	{ Clarinet, tune .. Rest(32), volume = -4, pan = 0.1, room = 0.3 },
	{ Flute, Rest(8) .. tune .. Rest(8) .. tune .. Rest(8), volume = -4, pan = 0.2, room = 0.3 },
	{ Accordion, Rest(16) .. shopsTune .. Rest(8) .. shopsTune, volume = -7, pan = -0.1, room = 0.3 },
	{ Marimba, Rest(24) .. Over(verse .. shops, "8 [10 12] 8 [12 10]", "F3"), volume = -10, pan = 0.35 },
	{ Bass, Over(song, "b . 5 .", "E1"), volume = -5, room = 0.1 },
	{ Brush, ("| [. x] x [. x] x "):rep(40), volume = -15, pan = 0.3 },
}

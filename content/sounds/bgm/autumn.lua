-- Fields in autumn: a slow waltz for baskets, smoke, and the last warm wall of the day.
local verse = "| Am | F | C | G | Am | F | G7sus4 | G7 | Am | F | C | G | F | Em7 | Am | Am |"
local crate = "| F | G | C | Am | Dm7 | G7 | C | E7 | F | G | Em7 | Am | Dm7 | E7 | Am | E7sus4 |"
local song  = verse .. crate .. verse

local tune      = "| E5 - D5 | C5 - A4 | G4 - C5 | B4 - . | C5 - B4 | A4 - C5 | D5 - - | - - . | E5 - D5 | C5 - A4 | G4 - C5 | D5 - B4 | C5 - A4 | B4 - G4 | A4 - - | - - . |"
local crateTune = "| A4 C5 F5 | E5 - D5 | E5 - G4 | A4 - . | F4 A4 D5 | B4 - D5 | C5 - E5 | D5 - B4 | A4 C5 F5 | G5 - D5 | E5 - D5 | C5 - A4 | D5 - F5 | E5 - G#4 | A4 - - | - - . |"

Music {
	tempo = 116, beats = 3,
	{ Guitar, Over(song, "b * *", "E3"), volume = -8, pan = -0.3, strum = 0.01 },
	{ Clarinet, tune .. Rest(32), volume = -3, pan = 0.15, room = 0.3 },
	{ Accordion, Rest(16) .. crateTune .. Rest(16), volume = -7, pan = -0.1, room = 0.3 },
	{ Flute, Rest(32) .. tune, volume = -4, pan = 0.2, room = 0.35 },
	{ Harp, Rest(32) .. Over(verse, "1 3 5 8 10 12", "A3"), volume = -8, pan = 0.35, room = 0.35 },
	{ Strings, Rest(16) .. Chords(crate .. verse, "C3"), volume = -14, room = 0.4 },
	{ Bass, Over(song, "b - . | 5 - .", "E1"), volume = -5, room = 0.1 },
	{ Brush, ("| . x x "):rep(48), volume = -16, pan = 0.3 },
}

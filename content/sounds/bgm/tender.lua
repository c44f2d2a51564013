-- Something is said that was hard to say.
local verse = "| C | G/B | Am | Em | F | C/E | Dm | G |"
local reply = "| Am | Em | F | C | Dm | Am | F | G7 |"
local song  = verse .. reply .. verse

local tune      = "| G4 - - E5 | D5 - - B4 | C5 - - A4 | G4 - - . | A4 - C5 - | G4 - C5 - | F4 - A4 D5 | B4 - - . |"
local replyTune = "| C5 - E5 - | B4 - G4 - | A4 - F4 A4 | G4 - - . | F4 - A4 D5 | C5 - A4 - | C5 - F5 - | D5 - - . |"

Music {
	tempo = 66, level = -24,
	{ Piano, Over(song, "1 5 8 10 8 5 8 5", "C3"), volume = -6, pan = -0.15, room = 0.35 },
	{ Piano, tune .. Rest(8) .. tune, volume = -1, pan = 0.1, room = 0.4 },
	{ Flute, Rest(8) .. replyTune .. Rest(8), volume = -6, pan = 0.1, room = 0.4 },
	{ Strings, Rest(8) .. Chords(reply .. verse, "C3"), volume = -12, room = 0.45 },
	{ Bass, Rest(8) .. Over(reply .. verse, "b - - -", "E1"), volume = -8, room = 0.1 },
}

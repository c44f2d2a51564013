-- Fields at night: the village has closed its eyes, the sky hasn't.
local verse = "| Em7 | Cmaj7 | G | D | Em7 | Cmaj7 | Am7 | Bm7 |"
local stars = "| Cmaj7 | D | Bm7 | Em7 | Cmaj7 | D | Em | Em |"
local song  = verse .. stars .. verse

local tune      = "| B4 - - D5 | E5 - B4 - | D5 - - B4 | A4 - - . | G4 - B4 D5 | E5 - - G5 | E5 - C5 - | D5 - - . |"
local starsTune = "| G5 - E5 - | F#5 - D5 - | D5 - F#5 - | E5 - - B4 | G4 - B4 E5 | F#5 - A5 - | G5 - E5 - | - - . . |"

Music {
	tempo = 68, level = -24,
	{ Kalimba, tune .. Rest(8) .. tune, pan = 0.15, room = 0.5 },
	{ Ocarina, Rest(8) .. starsTune .. Rest(8), volume = -7, pan = -0.1, room = 0.5 },
	{ Harp, Over(song, "1 5 8 10 12 10 8 5", "E2"), volume = -8, pan = -0.3, room = 0.4 },
	{ Choir, Chords(song, "D3"), volume = -15, room = 0.5 },
	{ Bell, Rest(16) .. Over(verse, ". . . 12 | . . 10 .", "E4"), volume = -15, pan = 0.45, room = 0.6 },
	{ Bass, Over(song, "b - - -", "E1"), volume = -8, room = 0.1 },
}

-- Fields in winter: snow that swallows every sound but a music box and one's own breath.
local verse  = "| F | C/E | Dm7 | Am7 | Bbmaj7 | F/A | Gm7 | C7sus4 |"
local answer = "| F | C/E | Dm7 | Am7 | Bbmaj7 | F/A | Gm7 C7 | F |"
local lamp   = "| Bbmaj7 | C | Am7 | Dm7 | Gm7 | C7 | Fmaj7 | F |"
local song   = verse .. answer .. lamp .. answer

local tune       = "| C6 - A5 - | G5 - - C5 | F5 - A5 - | E5 - - . | D5 - F5 - | C5 - - A5 | Bb5 - A5 G5 | G5 - - . |"
local answerTune = "| C6 - A5 - | G5 - - C5 | F5 - A5 - | E5 - - . | D5 - F5 - | C5 - - A5 | G5 - E5 - | F5 - - . |"
local lampTune   = "| D5 - F5 A5 | G5 - - E5 | C5 - E5 G5 | F5 - - . | D5 - G5 Bb5 | A5 - G5 E5 | A5 - - - | - - . . |"

Music {
	tempo = 76,
	{ MusicBox, tune .. answerTune .. Rest(8) .. answerTune, volume = -1, pan = 0.1, room = 0.45 },
	{ Flute, Rest(16) .. lampTune .. Rest(8), volume = -5, pan = -0.1, room = 0.45 },
	{ Harp, Over(song, "1 5 8 10 12 10 8 5", "F2"), volume = -8, pan = -0.3, room = 0.4 },
	{ Bell, Rest(8) .. Over(answer .. lamp .. answer, ". . 12 . | . 10 . .", "F4"), volume = -14, pan = 0.45, room = 0.6 },
	{ Choir, Rest(8) .. Chords(answer .. lamp .. answer, "C3"), volume = -15, room = 0.5 },
	{ Bass, Over(song, "b - - -", "E1"), volume = -7, room = 0.1 },
}

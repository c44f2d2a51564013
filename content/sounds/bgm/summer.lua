-- Fields in summer: bare feet, warm planks, and nothing that can't wait until evening.
local verse = "| D | G | D | A7 | D | G | D A7 | D |"
local shade = "| G | A | F#m7 | Bm7 | G | A | D D7 | G A |"
local song  = verse .. verse .. shade .. verse .. shade

local tune      = "| F#5 - [A5 F#5] D5 | [. E5] D5 B4 - | F#5 - [A5 F#5] D5 | E5 - - . | F#5 - [A5 F#5] D5 | [. E5] [F#5 G5] B5 - | [A5 F#5] D5 [E5 F#5] E5 | D5 - - . |"
local shadeTune = "| B4 - [. D5] G5 | E5 - - C#5 | A4 - [. C#5] F#5 | D5 - - . | B4 - [. D5] G5 | E5 - [F#5 G5] A5 | F#5 - [. A5] F#5 | G5 - E5 . |"

Music {
	tempo = 116,
	{ Guitar, Over(song, "1 [. 8+10+12] [. 8+10+12] 8+10+12", "D3"), volume = -7, pan = -0.35, strum = 0.012 },
	{ Marimba, tune .. tune .. Rest(8) .. tune .. Rest(8), volume = 0, pan = 0.2, room = 0.25 },
	{ Ocarina, Rest(16) .. shadeTune .. Rest(8) .. shadeTune, volume = -4, pan = 0.1, room = 0.3 },
	{ Kalimba, Rest(8) .. "| A4 - D5 - | B4 - G4 - | A4 - D5 - | C#5 - - . | A4 - D5 - | B4 - D5 - | A4 - G4 - | F#4 - - . |" .. Rest(8) .. "| A4 - D5 - | B4 - G4 - | A4 - D5 - | C#5 - - . | A4 - D5 - | B4 - D5 - | A4 - G4 - | F#4 - - . |" .. Rest(8), volume = -5, pan = -0.2 },
	{ Accordion, Rest(16) .. Chords(shade, "A3") .. Rest(8) .. Chords(shade, "A3"), volume = -15, pan = -0.1 },
	{ Bass, Over(song, "b [- b] . 5", "E1"), volume = -5, room = 0.1 },
	{ Shaker, ("| [x x] [x! x] [x x] [x! x] "):rep(40), volume = -12, pan = 0.4 },
	{ Woodblock, Rest(8) .. ("| . . [. x] x | . x . . "):rep(16), volume = -15, pan = -0.45 },
}

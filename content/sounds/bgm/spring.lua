-- Fields in spring: wet soil, first green, and somebody whistling at work.
local verse = "| G | Em7 | C | D | G | Em7 | Am7 D | G |"
local brook = "| C | G | Am7 | D7 | Bm7 | Em7 | A7 | D7 |"
local pause = "| C | D | Bm7 | Em7 | C | D | G | D7sus4 |"
local song  = verse .. verse .. brook .. verse .. pause

local tune      = "| D5 - B4 D5 | E5 D5 B4 - | C5 - E5 G5 | F#5 - D5 . | D5 - B4 D5 | G5 F#5 E5 - | C5 [D5 C5] A4 F#4 | G4 - - . |"
local brookTune = "| E5 - G5 E5 | D5 - - B4 | C5 - E5 C5 | A4 - - . | B4 - D5 F#5 | E5 - - G5 | G5 F#5 E5 C#5 | D5 - - . |"
local second    = "| B4 - G4 B4 | G4 - G4 - | G4 - C5 E5 | D5 - A4 . | B4 - G4 B4 | B4 - G4 - | A4 - F#4 D4 | D4 - - . |"

Music {
	tempo = 108,
	{ Guitar, Over(song, "1 5 8 10 8 5 8 5", "G2"), volume = -3, pan = -0.3 },
	{ Ocarina, tune .. Rest(8) .. brookTune .. tune .. Rest(8), volume = -3, pan = 0.15, room = 0.3 },
	{ Kalimba, Rest(8) .. tune .. Rest(16) .. "| [G5 E5] C5 . . | [A5 F#5] D5 . . | [F#5 D5] B4 . . | [G5 E5] B4 . . | [G5 E5] C5 . E5 | [F#5 A5] - D5 . | B4 D5 G5 - | A5 - - . |", volume = -1, pan = 0.3, room = 0.35 },
	{ Clarinet, Rest(24) .. second .. Rest(8), volume = -8, pan = -0.15 },
	{ Strings, Rest(16) .. Chords(brook .. verse, "D3") .. Rest(8), volume = -14, room = 0.4 },
	{ Bass, Over(song, "b . 5 .", "E1"), volume = -6, room = 0.1 },
	{ Shaker, ("| . x . x"):rep(24) .. ("| . [x x] . x "):rep(8) .. Rest(8), volume = -9, pan = 0.4 },
}

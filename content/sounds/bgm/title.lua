-- The theme of Dellby: a valley in the morning, seen from the last hill before home.
local opening = "| C | F/C | C | G7sus4 |"
local verse   = "| C | G/B | Am7 | Em7 | F | C/E | Dm7 | G7sus4 G7 |"
local answer  = "| C | G/B | Am7 | Em7 | F | C/E | Dm7 G7 | C |"
local hills   = "| F | G | Em7 | Am | Dm7 | G | C/E F | G |"
local song    = opening .. verse .. answer .. hills .. answer

local verseTune  = "| E5 - - [D5 C5] | D5 - G4 - | C5 - - [D5 E5] | B4 - - . \z
                    | A4 - - [B4 C5] | G4 - E5 - | D5 - [F5 E5] D5 | D5 - - . |"
local answerTune = "| E5 - - [D5 C5] | D5 - G4 - | C5 - - [D5 E5] | B4 - - . \z
                    | A4 - - [B4 C5] | G4 - E5 - | D5 - [E5 D5] B4 | C5 - - . |"
local hillsTune  = "| A4 C5 F5 - | E5 D5 B4 - | G4 B4 E5 - | D5 C5 A4 - | F5 - E5 D5 | B4 - D5 G5 | G5 - F5 - | D5 - - . |"

Music {
	tempo = 92,
	{ Harp, Over(song, "1 5 8 10 12 10 8 5", "C3"), volume = -4, pan = -0.35, room = 0.35 },
	{ Piano, Rest(4) .. verseTune .. Rest(16) .. Rest(8), volume = -2 },
	{ Flute, Rest(12) .. answerTune .. hillsTune .. answerTune, volume = -3, pan = 0.15, room = 0.35 },
	{
		Clarinet,
		Rest(28) .. "| C5 - - [B4 A4] | B4 - D4 - | A4 - - [B4 C5] | G4 - - . | F4 - - [G4 A4] | E4 - C5 - | F4 - G4 - | E4 - - . |",
		volume = -9, pan = -0.2,
	},
	{ Strings, Rest(12) .. Chords(answer .. hills .. answer, "E3"), volume = -12, room = 0.4 },
	{ Bass, Rest(4) .. Over(verse .. answer .. hills .. answer, "b - - 5", "E1"), volume = -5, room = 0.1 },
	{
		Bell,
		"| G5 . C6 . | A5 . C6 . | G5 . E6 . | D6 - - . |" .. Rest(24)
			.. "| G5 . . . | . . D6 . | C6 . . . | . . . . | A5 . . . | . . G5 . | . . . . | G5 . C6 . |",
		volume = -13, pan = 0.45, room = 0.5,
	},
}

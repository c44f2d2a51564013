-- The theme once more, slower, with everyone who has played so far.
local verse  = "| C | G/B | Am7 | Em7 | F | C/E | Dm7 | G7sus4 G7 |"
local answer = "| C | G/B | Am7 | Em7 | F | C/E | Dm7 G7 | C |"
local hills  = "| F | G | Em7 | Am | Dm7 | G | C/E F | G |"
local song   = verse .. answer .. hills .. answer .. hills .. answer

local verseTune  = "| E5 - - [D5 C5] | D5 - G4 - | C5 - - [D5 E5] | B4 - - . \z
                    | A4 - - [B4 C5] | G4 - E5 - | D5 - [F5 E5] D5 | D5 - - . |"
local answerTune = "| E5 - - [D5 C5] | D5 - G4 - | C5 - - [D5 E5] | B4 - - . \z
                    | A4 - - [B4 C5] | G4 - E5 - | D5 - [E5 D5] B4 | C5 - - . |"
local hillsTune  = "| A4 C5 F5 - | E5 D5 B4 - | G4 B4 E5 - | D5 C5 A4 - | F5 - E5 D5 | B4 - D5 G5 | G5 - F5 - | D5 - - . |"

Music {
	tempo = 84, level = -20,
	{ Guitar, Over(song, "1 5 8 10 12 10 8 5", "C3"), volume = -6, pan = -0.35, room = 0.3 },
	{ MusicBox, verseTune .. Rest(40), volume = -3, pan = 0.1, room = 0.45 },
	{ Piano, Rest(8) .. answerTune .. Rest(8) .. Rest(8) .. Rest(8) .. answerTune, volume = -3, pan = 0.1 },
	{ Clarinet, Rest(16) .. hillsTune .. Rest(24), volume = -4, pan = 0.15, room = 0.35 },
	{ Flute, Rest(24) .. answerTune .. hillsTune .. answerTune, volume = -4, pan = 0.15, room = 0.35 },
	{ Accordion, Rest(32) .. Chords(hills .. answer, "E3"), volume = -18, pan = -0.2 },
	{ Strings, Rest(8) .. Chords(answer .. hills .. answer .. hills .. answer, "E3"), volume = -12, room = 0.45 },
	{ Choir, Rest(32) .. Chords(hills .. answer, "G3"), volume = -16, room = 0.5 },
	{ Bass, Rest(8) .. Over(answer .. hills .. answer .. hills .. answer, "b - - 5", "E1"), volume = -5, room = 0.1 },
	{ Brush, Rest(16) .. ("| . x . x "):rep(32), volume = -17, pan = 0.3 },
}

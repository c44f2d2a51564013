-- Fields in autumn: a slow waltz for baskets, smoke, and the last warm wall of the day.
local intro = "| Am | F | C | E7sus4 |"
local verse = "| Am | F | C | G | Am | F | G7sus4 | G7 | Am | F | C | G | F | Em7 | Am | Am |"
local crate = "| F | G | C | Am | Dm7 | G7 | C | E7 | F | G | Em7 | Am | Dm7 | E7 | Am | E7sus4 |"
local wall  = "| C | Em7 | Fmaj7 | C | Dm7 | Am | D7 | G7 | C | Em7 | Fmaj7 | Dm7 | C | G7 | C | C |"
local smoke = "| Fmaj7 | Em7 | Dm7 | Am | Fmaj7 | Em7 | Dm7 | E7sus4 |"

local tune      = "| E5 - D5 | C5 - A4 | G4 - C5 | B4 - . | C5 - B4 | A4 - C5 | D5 - - | - - . \z
                   | E5 - D5 | C5 - A4 | G4 - C5 | D5 - B4 | C5 - A4 | B4 - G4 | A4 - - | - - . |"
local turning   = "| E5 [F5 E5] D5 | C5 [D5 C5] A4 | [G4 A4] C5 E5 | D5 - . \z
                   | [C5 D5] E5 A5 | F5 - A5 | G5 - - | - - . \z
                   | A5 [G5 E5] C5 | F5 [E5 C5] A4 | G4 [C5 E5] G5 | G5 - D5 \z
                   | F5 [E5 D5] C5 | B4 [D5 B4] G4 | A4 - - | - - . |"
local crateTune = "| A4 C5 F5 | E5 - D5 | E5 - G4 | A4 - . | F4 A4 D5 | B4 - D5 | C5 - E5 | D5 - B4 \z
                   | A4 C5 F5 | G5 - D5 | E5 - D5 | C5 - A4 | D5 - F5 | E5 - G#4 | A4 - - | - - . |"
local wallTune  = "| G4 C5 E5 | G5 - - | A5 G5 F5 | E5 - . | F5 - A5 | E5 - C5 | D5 F#5 A5 | G5 - . \z
                   | G4 C5 E5 | B5 - G5 | A5 - E5 | F5 - D5 | E5 - C5 | D5 - B4 | C5 - - | - - . |"
local embers    = "| . . E5 | D5 - . | . . C5 | E4 - . | . . A5 | G5 - . | . F5 D5 | B4 - . |"

local waltz, harping = Pattern("b * *", "E3"), Pattern("1 3 5 8 10 12", "A3")
local stepping, long = Pattern("b - . | 5 - .", "E1"), Pattern("b - -", "E1")

Piece {
	tempo = 116, beats = 3,
	players = {
		{ Guitar, "guitar", volume = -8, pan = -0.3, strum = 0.01 },
		{ Clarinet, "clarinet", volume = -3, pan = 0.15, room = 0.3 },
		{ Accordion, "accordion", volume = -7, pan = -0.1, room = 0.3 },
		{ Flute, "flute", volume = -4, pan = 0.2, room = 0.35 },
		{ Piano, "piano", volume = -4, pan = 0.1, room = 0.4 },
		{ Harp, "harp", volume = -8, pan = 0.35, room = 0.35 },
		{ Strings, "strings", volume = -14, room = 0.4 },
		{ Bass, "bass", volume = -5, room = 0.1 },
		{ Brush, "brush", volume = -16, pan = 0.3 },
	},
	{ intro, guitar = waltz },
	{ verse, guitar = waltz, clarinet = tune, bass = stepping, brush = Beat ". x x" },
	{ crate, guitar = waltz, accordion = crateTune, strings = Held "C3", bass = stepping, brush = Beat ". x x" },
	{ verse, guitar = waltz, flute = turning, harp = harping, bass = stepping },
	{ smoke, harp = Pattern("1 5 10", "E3"), piano = embers },
	{ 3 },
	{ wall, harp = Pattern("1 5 10", "E3"), piano = wallTune, strings = Held "C3", bass = long },
	{ crate, guitar = Pattern("1 8 10", "E3"), clarinet = crateTune, bass = long },
	{ verse, guitar = waltz, accordion = tune, harp = harping, strings = Held "C3", bass = stepping, brush = Beat ". x x" },
	{ smoke, guitar = Pattern("1 8 10", "E3"), strings = Held "C3" },
	{ "| Am | Am |", harp = "| [A3 E4] [A4 C5] E5 | - - . |" },
	{ 5 },
}

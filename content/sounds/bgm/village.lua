-- The village square: everyone has an errand, and time for a word.
local intro  = "| F | Bb | Gm7 | C7 |"
local verse  = "| F | Bb | C7 | F | Dm | Gm7 | C7 | F |"
local shops  = "| Bb | C | Am7 | Dm | Gm7 | C7 | F | C7 |"
local gossip = "| Dm | A7 | Dm | G7 | Bb | F | G7 | C7 |"
local bench  = "| Bbmaj7 | Am7 | Gm7 | Fmaj7 | Bbmaj7 | Am7 | Gm7 | C7sus4 |"

local tune      = "| A4 [C5 A4] F5 C5 | D5 - Bb4 - | E5 [G5 E5] C5 Bb4 | A4 - - . \z
                   | D5 [F5 D5] A5 F5 | G5 - D5 - | [C5 D5] E5 G5 E5 | F5 - - . |"
local hurrying  = "| [F5 G5] [A5 F5] C5 F5 | [D5 F5] Bb5 F5 - | [G5 A5] [G5 E5] C5 E5 | F5 C5 A4 . \z
                   | [A4 D5] [F5 A5] F5 D5 | [Bb4 D5] G5 Bb5 - | [A5 G5] [E5 C5] D5 E5 | F5 - - . |"
local second    = "| F4 - A4 - | Bb4 - F4 - | G4 - E4 G4 | F4 - - . | F4 - A4 - | Bb4 - G4 - | G4 - Bb4 - | A4 - - . |"
local shopsTune = "| F5 - D5 Bb4 | G5 - E5 C5 | E5 - C5 A4 | D5 - F5 . \z
                   | Bb4 [D5 Bb4] G5 D5 | E5 [G5 E5] Bb5 G5 | A5 - F5 - | G5 - E5 . |"
local question  = "| [D5 E5] F5 D5 . | . | [F5 G5] A5 F5 . | . | D5 [F5 D5] Bb4 . | . | [G4 B4] D5 F5 D5 | E5 - - . |"
local reply     = "| . | [E5 C#5] A4 E5 . | . | [G5 F5] D5 B4 . | . | A5 [F5 A5] C6 . | . | . . G5 Bb5 |"
local benchTune = "| D5 - - F5 | E5 - C5 - | Bb4 - - D5 | A4 - - . | F5 - - A5 | G5 - E5 - | D5 - Bb4 - | C5 - - . |"

local oompah, resting = Pattern("b * 5 *", "F2"), Pattern("1 5 8 10", "F2")
local walking, long, brushing = Pattern("b . 5 .", "E1"), Pattern("b - - -", "E1"), Beat "[. x] x [. x] x"
local bustle = Pattern("8 [10 12] 8 [12 10]", "F3")

Piece {
	tempo = 112, level = -21,
	players = {
		{ Guitar, "guitar", volume = -7, pan = -0.3, strum = 0.01 },
		{ Clarinet, "clarinet", volume = -4, pan = 0.1, room = 0.3 },
		{ Flute, "flute", volume = -4, pan = 0.2, room = 0.3 },
		{ Accordion, "accordion", volume = -7, pan = -0.1, room = 0.3 },
		{ Piano, "piano", volume = -4, pan = 0.15, room = 0.35 },
		{ Marimba, "marimba", volume = -8, pan = 0.35 },
		{ Bass, "bass", volume = -5, room = 0.1 },
		{ Brush, "brush", volume = -15, pan = 0.3 },
	},
	{ intro, guitar = oompah, bass = walking },
	{ verse, guitar = oompah, clarinet = tune, bass = walking, brush = brushing },
	{ verse, guitar = oompah, flute = hurrying, bass = walking, brush = brushing },
	{ shops, guitar = oompah, accordion = shopsTune, bass = walking, brush = brushing },
	{ gossip, guitar = Pattern(". * . *", "F2"), clarinet = question, flute = reply, bass = walking },
	{ bench, guitar = resting, piano = benchTune, bass = long },
	{ intro, guitar = resting },
	{ 2 },
	{ verse, marimba = hurrying, bass = walking, brush = Beat ". x . x" },
	{ gossip, guitar = oompah, accordion = question, piano = reply, bass = walking, brush = brushing },
	{ shops, guitar = oompah, flute = shopsTune, marimba = bustle, bass = walking, brush = brushing },
	{ verse, guitar = oompah, accordion = tune, clarinet = second, marimba = bustle, bass = walking, brush = brushing },
	{ bench, guitar = resting, bass = long },
	{ "| F | F |", guitar = "| F2+C3+F3+A3 - - - | - - . . |" },
	{ 3 },
}

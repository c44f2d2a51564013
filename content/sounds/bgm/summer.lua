-- Fields in summer: bare feet, warm planks, and nothing that can't wait until evening.
local intro = "| D | G | D | A7 |"
local verse = "| D | G | D | A7 | D | G | D A7 | D |"
local shade = "| G | A | F#m7 | Bm7 | G | A | D D7 | G A |"
local boats = "| Bm7 | G | D | A | Bm7 | G | Em7 | A7 |"
local noon  = "| Gmaj7 | Dmaj7 | Gmaj7 | Dmaj7 | Em7 | F#m7 | Gmaj7 | A7sus4 |"

local tune      = "| F#5 - [A5 F#5] D5 | [. E5] D5 B4 - | F#5 - [A5 F#5] D5 | E5 - - . \z
                   | F#5 - [A5 F#5] D5 | [. E5] [F#5 G5] B5 - | [A5 F#5] D5 [E5 F#5] E5 | D5 - - . |"
local rolling   = "| [D5 F#5] [A5 F#5] [B5 A5] F#5 | [G5 D5] [B4 D5] G5 - \z
                   | [F#5 E5] [D5 E5] [F#5 A5] F#5 | [E5 C#5] A4 - . \z
                   | [D5 F#5] [A5 F#5] D6 A5 | [B5 A5] G5 [D5 E5] G5 \z
                   | [F#5 D5] A4 [C#5 E5] C#5 | D5 - - . |"
local lazy      = "| A4 - - F#4 | B4 - D5 - | A4 - - F#4 | E4 - - . | F#4 - A4 D5 | B4 - - G4 | F#4 - E4 - | D4 - - . |"
local below     = "| A4 - D5 - | B4 - G4 - | A4 - D5 - | C#5 - - . | A4 - D5 - | B4 - D5 - | A4 - G4 - | F#4 - - . |"
local shadeTune = "| B4 - [. D5] G5 | E5 - - C#5 | A4 - [. C#5] F#5 | D5 - - . \z
                   | B4 - [. D5] G5 | E5 - [F#5 G5] A5 | F#5 - [. A5] F#5 | G5 - E5 . |"
local shadeHigh = "| G5 - [A5 B5] G5 | A5 - E5 - | [F#5 E5] C#5 [. E5] A5 | F#5 - - . \z
                   | [G5 F#5] G5 B5 G5 | [A5 G5] E5 C#5 E5 | D5 - [F#5 A5] C6 | B5 - A5 . |"
local boatsTune = "| D5 - [C#5 B4] F#4 | G4 - B4 - | A4 - [F#4 A4] D5 | C#5 - - . \z
                   | D5 - [E5 F#5] D5 | B4 - D5 - | E5 [D5 B4] G4 B4 | A4 - - . |"
local glints    = "| . [B5 F#5] . . | . . A5 . | . [D6 B5] . . | . . F#5 . | . G5 . E5 | . A5 . . | . B5 . F#5 | E5 - - . |"

local strumming, idle = Pattern("1 [. 8+10+12] [. 8+10+12] 8+10+12", "D3"), Pattern("* - - .", "D3")
local swaying, long = Pattern("b [- b] . 5", "E1"), Pattern("b - - -", "E1")
local shaking, knocking = Beat "[x x] [x! x] [x x] [x! x]",
	function(_, bars) return ("| . . [. x] x | . x . . "):rep(bars // 2) end

Piece {
	tempo = 116,
	players = {
		{ Guitar, "guitar", volume = -7, pan = -0.35, strum = 0.012 },
		{ Marimba, "marimba", volume = 0, pan = 0.2, room = 0.25 },
		{ Ocarina, "ocarina", volume = -4, pan = 0.1, room = 0.3 },
		{ Clarinet, "clarinet", volume = -5, pan = 0.15, room = 0.3 },
		{ Kalimba, "kalimba", volume = -4, pan = -0.2, room = 0.35 },
		{ Accordion, "accordion", volume = -15, pan = -0.1 },
		{ Bass, "bass", volume = -5, room = 0.1 },
		{ Shaker, "shaker", volume = -12, pan = 0.4 },
		{ Woodblock, "block", volume = -15, pan = -0.45 },
	},
	{ intro, guitar = strumming, shaker = shaking },
	{ verse, guitar = strumming, marimba = tune, bass = swaying, shaker = shaking },
	{ verse, guitar = strumming, marimba = rolling, bass = swaying, shaker = shaking, block = knocking },
	{ shade, guitar = strumming, ocarina = shadeTune, accordion = Held "A3", bass = swaying, block = knocking },
	{ boats, marimba = Pattern("1 [. 5] 8 5", "A3"), clarinet = boatsTune, bass = swaying, shaker = Beat ". x . x" },
	{ noon, guitar = idle, kalimba = glints, bass = long },
	{ intro, guitar = idle },
	{ 2 },
	{ verse, guitar = Pattern("1 5 8 10", "D3"), clarinet = lazy, bass = long },
	{ boats, guitar = strumming, kalimba = boatsTune, bass = swaying, block = knocking },
	{ shade, guitar = strumming, ocarina = shadeHigh, accordion = Held "A3", bass = swaying, shaker = shaking },
	{ verse, guitar = strumming, marimba = tune, kalimba = below, bass = swaying, shaker = shaking, block = knocking },
	{ noon, guitar = idle, accordion = Held "A3" },
	{ "| D | D |", guitar = "| D3+A3+D4+F#4 - - - | - - . . |", marimba = "| D5 . . . | . |" },
	{ 4 },
}

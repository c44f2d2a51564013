-- Fields in spring: wet soil, first green, and somebody whistling at work.
local intro = "| G | Cmaj7 | G | D7sus4 |"
local verse = "| G | Em7 | C | D | G | Em7 | Am7 D | G |"
local brook = "| C | G | Am7 | D7 | Bm7 | Em7 | A7 | D7 |"
local pause = "| C | D | Bm7 | Em7 | C | D | G | D7sus4 |"
local cloud = "| Em7 | Bm7 | Cmaj7 | G | Am7 | Em7 | F | D7 |"
local close = "| C | G/B | Am7 | D7 | G | G |"

local tune      = "| D5 - B4 D5 | E5 D5 B4 - | C5 - E5 G5 | F#5 - D5 . \z
                   | D5 - B4 D5 | G5 F#5 E5 - | C5 [D5 C5] A4 F#4 | G4 - - . |"
local skipping  = "| [D5 E5] D5 [B4 A4] B4 | [E5 G5] E5 B4 - | [C5 D5] E5 [G5 A5] G5 | F#5 [E5 F#5] A5 . \z
                   | B5 - [A5 G5] D5 | [E5 F#5] G5 B4 - | [A4 C5] E5 [D5 C5] A4 | G4 - - . |"
local slow      = "| B4 - - D5 | E5 - - - | G5 - E5 C5 | D5 - - . | B4 - - D5 | G5 - - E5 | C5 - A4 - | B4 - - . |"
local second    = "| B4 - G4 B4 | G4 - G4 - | G4 - C5 E5 | D5 - A4 . | B4 - G4 B4 | B4 - G4 - | A4 - F#4 D4 | D4 - - . |"
local brookTune = "| E5 - G5 E5 | D5 - - B4 | C5 - E5 C5 | A4 - - . | B4 - D5 F#5 | E5 - - G5 | G5 F#5 E5 C#5 | D5 - - . |"
local brookHigh = "| G5 - [A5 G5] E5 | [D5 E5] D5 B4 - | [C5 D5] E5 A5 G5 | F#5 - - . \z
                   | [F#5 G5] A5 F#5 D5 | G5 - B5 - | A5 G5 E5 C#5 | D5 - - . |"
local drops     = "| [G5 E5] C5 . . | [A5 F#5] D5 . . | [F#5 D5] B4 . . | [G5 E5] B4 . . \z
                   | [G5 E5] C5 . E5 | [F#5 A5] - D5 . | B4 D5 G5 - | A5 - - . |"
local cloudTune = "| G4 - B4 - | A4 - F#4 - | E4 G4 B4 C5 | B4 - - . | C5 - B4 A4 | G4 - E4 - | A4 - C5 - | D5 - - . |"

local picking, slowPicking = Pattern("1 5 8 10 8 5 8 5", "G2"), Pattern("1 5 10 8", "G2")
local walking, long = Pattern("b . 5 .", "E1"), Pattern("b - - -", "E1")

Piece {
	tempo = 108,
	players = {
		{ Guitar, "guitar", volume = -3, pan = -0.3 },
		{ Ocarina, "ocarina", volume = -3, pan = 0.15, room = 0.3 },
		{ Flute, "flute", volume = -5, pan = 0.2, room = 0.35 },
		{ Kalimba, "kalimba", volume = -1, pan = 0.3, room = 0.35 },
		{ Clarinet, "clarinet", volume = -7, pan = -0.15 },
		{ Harp, "harp", volume = -7, pan = -0.2, room = 0.4 },
		{ Strings, "strings", volume = -14, room = 0.4 },
		{ Bass, "bass", volume = -6, room = 0.1 },
		{ Shaker, "shaker", volume = -9, pan = 0.4 },
	},
	{ intro, guitar = picking },
	{ verse, guitar = picking, ocarina = tune, bass = walking },
	{ verse, guitar = picking, kalimba = skipping, bass = walking, shaker = Beat ". x . x" },
	{ brook, guitar = picking, ocarina = brookTune, strings = Held "D3", bass = walking, shaker = Beat ". x . x" },
	{ pause, guitar = slowPicking, kalimba = drops, bass = long },
	{ cloud, harp = Pattern("1 5 8 10", "E3"), clarinet = cloudTune, bass = long },
	{ verse, harp = Pattern("1 5 8 10 12 10 8 5", "G3"), flute = slow, strings = Held "D3" },
	{ intro, harp = Pattern("1 5 10 .", "G3") },
	{ 2 },
	{ brook, guitar = picking, flute = brookHigh, bass = walking, shaker = Beat ". x . x" },
	{
		verse, guitar = picking, ocarina = tune, clarinet = second, strings = Held "D3", bass = walking,
		shaker = Beat ". [x x] . x",
	},
	{ pause, guitar = slowPicking, strings = Held "D3", bass = long },
	{ close, guitar = slowPicking, kalimba = "| E5 - G5 - | D5 - B4 - | C5 - E5 - | A4 - F#4 - | G4 - - - | . |" },
	{ 4 },
}

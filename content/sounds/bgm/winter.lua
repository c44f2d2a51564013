-- Fields in winter: snow that swallows every sound but a music box and one's own breath.
local verse  = "| F | C/E | Dm7 | Am7 | Bbmaj7 | F/A | Gm7 | C7sus4 |"
local answer = "| F | C/E | Dm7 | Am7 | Bbmaj7 | F/A | Gm7 C7 | F |"
local lamp   = "| Bbmaj7 | C | Am7 | Dm7 | Gm7 | C7 | Fmaj7 | F |"
local tracks = "| Dm7 | Am7 | Bbmaj7 | F | Gm7 | Dm7 | Bbmaj7 | C7sus4 |"
local hush   = "| Bbmaj7 | F/A | Gm7 | F |"

local tune       = "| C6 - A5 - | G5 - - C5 | F5 - A5 - | E5 - - . | D5 - F5 - | C5 - - A5 | Bb5 - A5 G5 | G5 - - . |"
local answerTune = "| C6 - A5 - | G5 - - C5 | F5 - A5 - | E5 - - . | D5 - F5 - | C5 - - A5 | G5 - E5 - | F5 - - . |"
local flurry     = "| [C6 A5] F5 [A5 C6] F6 | [E6 C6] G5 - . | [D6 A5] F5 [A5 C6] D6 | [C6 A5] E5 - . \z
                    | [D5 F5] A5 D6 - | C6 [A5 F5] C5 - | [D5 G5] Bb5 [G5 E5] C5 | F5 - - . |"
local low        = "| C5 - - A4 | G4 - - - | F4 - A4 C5 | E4 - - . | F4 - A4 D5 | C5 - A4 - | Bb4 - D5 - | C5 - - . |"
local lampTune   = "| D5 - F5 A5 | G5 - - E5 | C5 - E5 G5 | F5 - - . | D5 - G5 Bb5 | A5 - G5 E5 | A5 - - - | - - . . |"
local tracksTune = "| A4 - D5 - | C5 - E5 - | D5 - - F5 | C5 - - . | Bb4 - D5 - | A4 - F4 - | D4 F4 A4 Bb4 | G4 - - . |"

local falling, sparse = Pattern("1 5 8 10 12 10 8 5", "F2"), Pattern("1 5 10 .", "F2")
local long, chime = Pattern("b - - -", "E1"), Pattern(". . 12 . | . 10 . .", "F4")

Piece {
	tempo = 76,
	players = {
		{ MusicBox, "box", volume = -1, pan = 0.1, room = 0.45 },
		{ Flute, "flute", volume = -5, pan = -0.1, room = 0.45 },
		{ Piano, "piano", volume = -4, pan = 0.15, room = 0.5 },
		{ Clarinet, "clarinet", volume = -7, pan = -0.1, room = 0.45 },
		{ Harp, "harp", volume = -8, pan = -0.3, room = 0.4 },
		{ Bell, "bell", volume = -14, pan = 0.45, room = 0.6 },
		{ Choir, "choir", volume = -15, room = 0.5 },
		{ Bass, "bass", volume = -7, room = 0.1 },
	},
	{ verse, box = tune, harp = sparse },
	{ answer, box = answerTune, harp = falling, bell = chime, bass = long },
	{ lamp, flute = lampTune, harp = falling, choir = Held "C3", bass = long },
	{ hush, bell = chime, choir = Held "C3" },
	{ 1 },
	{ tracks, piano = tracksTune, harp = sparse },
	{ verse, clarinet = low, harp = falling, bass = long },
	{ lamp, piano = lampTune, choir = Held "C3", bell = chime, bass = long },
	{ answer, box = flurry, harp = falling, choir = Held "C3", bass = long },
	{ hush, harp = sparse },
	{ 3 },
}

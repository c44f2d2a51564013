-- Two rings, the whole village, and somebody's aunt who cries before it starts.
local verse = "| D | A/C# | Bm | F#m | G | D/F# | Em7 | A7 |"
local rings = "| G | A | F#m | Bm | Em7 | A7 | D | D |"
local song  = verse .. rings .. verse .. rings

local tune      = "| F#5 - - E5 | E5 - C#5 - | D5 - - C#5 | A4 - C#5 - | B4 - D5 - | A4 - D5 - | G4 - B4 E5 | C#5 - E5 . |"
local ringsTune = "| D5 - G5 - | E5 - A5 - | A5 - F#5 C#5 | D5 - F#5 - | G5 - E5 B4 | C#5 - E5 G5 | F#5 - - - | - - . . |"

Music {
	tempo = 84, level = -21,
	{ Harp, Over(song, "1 5 8 10 12 10 8 5", "D3"), volume = -5, pan = -0.35, room = 0.4 },
	{ Flute, tune .. Rest(8) .. Rest(8) .. ringsTune, volume = -4, pan = 0.15, room = 0.4 },
	{ Strings, Chords(song, "C#3"), volume = -10, room = 0.45 },
	{ Piano, Rest(8) .. ringsTune .. tune .. Rest(8), volume = -2, pan = 0.1, room = 0.35 },
	{ Bell, Rest(8) .. Over(rings .. verse .. rings, "8 . 12 . | 10 . . .", "D4"), volume = -14, pan = 0.45, room = 0.55 },
	{ Choir, Rest(16) .. Chords(verse .. rings, "F#3"), volume = -17, room = 0.5 },
	{ Bass, Over(song, "b - - 5", "E1"), volume = -6, room = 0.1 },
}

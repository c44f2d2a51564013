-- The dry land: heat, distance, and an old song that the camels know.
local verse = "| Dm | Dm | Eb | Dm | Gm | Dm | Eb | Dm |"
local dunes = "| Gm | Cm | F | Bb | Gm | Cm | A7 | A7 |"
local song  = verse .. verse .. dunes .. verse

local tune      = "| D5 - [Eb5 D5] C5 | D5 - - A4 | Bb4 - [C5 Bb4] G4 | A4 - - . | Bb4 - [C5 D5] G5 | F5 - D5 - | Eb5 [D5 C5] Bb4 G4 | A4 - - . |"
local dunesTune = "| D5 - G5 - | Eb5 - C5 - | C5 - F5 - | D5 - - . | Bb4 - D5 G5 | Eb5 - G5 - | E5 - [F5 E5] C#5 | E5 - A4 . |"

Music {
	tempo = 96, level = -22,
	{ Guitar, Over(song, "1 [. 5] [8 5] 8", "D3"), volume = -5, pan = -0.3 },
	{ Ocarina, tune .. Rest(8) .. Rest(8) .. tune, volume = -3, pan = 0.1, room = 0.4 },
	{ Clarinet, Rest(8) .. tune .. dunesTune .. Rest(8), volume = -5, pan = 0.15, room = 0.35 },
	{ Strings, Rest(16) .. Chords(dunes .. verse, "D3"), volume = -15, room = 0.4 },
	{ Bass, Over(song, "b . [. b] .", "E1"), volume = -5, room = 0.1 },
	{ Kick, ("| x . [. x] . "):rep(32), volume = -13, room = 0.1 },
	{ Shaker, ("| [. x] [x x] [. x] [x x] "):rep(32), volume = -14, pan = 0.35 },
}

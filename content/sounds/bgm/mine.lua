-- Below ground: small lamps, long shadows, and something that glitters.
local verse = "| Cm | Cm | Abmaj7 | G7 | Cm | Fm7 | Dm7b5 | G7 |"
local depth = "| Ab | Bb | Gm | Cm | Ab | Fm7 | G7sus4 | G7 |"
local song  = verse .. verse .. depth .. verse

local tune      = "| G4 - - [F4 Eb4] | D4 - Eb4 . | C5 - [Bb4 Ab4] G4 | B4 - D5 . \z
                   | Eb5 - D5 C5 | Ab4 - C5 - | F4 [Ab4 C5] D5 - | B4 - G4 . |"
local depthTune = "| C5 - Eb5 - | D5 - F5 - | D5 - Bb4 - | G4 - - . | Eb5 - C5 - | F5 - Ab5 - | G5 - F5 C5 | D5 - B4 . |"

Music {
	tempo = 92, level = -23,
	{ Marimba, Over(song, "[1 5] [8 5] [10 5] [8 5]", "C3"), volume = -5, pan = -0.25, room = 0.4 },
	{ Clarinet, Rest(8) .. tune .. Rest(16), volume = -5, pan = 0.1, room = 0.45 },
	{ Flute, Rest(16) .. depthTune .. Rest(8), volume = -6, pan = -0.1, room = 0.5 },
	{ Kalimba, Rest(24) .. tune, volume = -1, pan = 0.2, room = 0.5 },
	{ Choir, Rest(16) .. Chords(depth .. verse, "C3"), volume = -17, room = 0.5 },
	{ Bell, Over(song, ". . . . | . . 12 .", "C5"), volume = -15, pan = 0.5, room = 0.7 },
	{ Bass, Over(song, "b - [. b] -", "E1"), volume = -6, room = 0.1 },
	{ Woodblock, ("| . . x . | . x . [. x] "):rep(16), volume = -19, pan = -0.45, room = 0.6 },
}

-- Somebody has had an idea, and nobody was quick enough to stop it.
local verse = "| F | F | C7 | C7 | Gm | C7 | F C7 | F |"
local chase = "| Dm | A7 | Dm | A7 | Bb | F | G7 | C7 |"
local song  = verse .. verse .. chase .. verse .. chase

local tune      = "| [F4 A4] C5 [A4 C5] F5 | C5 - A4 . | [E4 G4] C5 [G4 C5] E5 | Bb4 - G4 . \z
                   | [G4 Bb4] D5 [Bb4 D5] G5 | E5 [G5 E5] C5 Bb4 | A4 F5 G4 E5 | F5 . F4 . |"
local chaseTune = "| D5 [F5 D5] A4 D5 | C#5 [E5 C#5] A4 . | D5 [F5 D5] A4 F5 | E5 - C#5 . \z
                   | D5 [F5 D5] Bb4 D5 | C5 [F5 C5] A4 C5 | B4 [D5 B4] G4 B4 | C5 E5 G5 . |"

Music {
	tempo = 138, level = -22,
	{ Clarinet, tune .. Rest(8) .. Rest(8) .. tune .. Rest(8), volume = -4, pan = 0.1 },
	{ Marimba, Rest(8) .. tune .. chaseTune .. Rest(8) .. chaseTune, volume = -1, pan = -0.15 },
	{ Accordion, Over(song, ". * . *", "F3"), volume = -15, pan = 0.3 },
	{ Bass, Over(song, "b . 5 .", "E1"), volume = -4, room = 0.1 },
	{ Woodblock, ("| x . [x x] . "):rep(40), volume = -17, pan = -0.4 },
	{ Tambourine, ("| . x . x "):rep(40), volume = -16, pan = 0.4 },
}

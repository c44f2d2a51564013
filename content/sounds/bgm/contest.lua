-- Festival day: flags, elbows, and a judge who tries to look stern.
local verse = "| C | F | G | C | C | F | G7 | C |"
local stand = "| Am | Em | F | C | Am | D7 | G | G7 |"
local song  = verse .. verse .. stand .. verse .. verse

local tune      = "| G5 [E5 G5] C6 G5 | A5 [F5 A5] C6 - | B5 [G5 B5] D6 B5 | C6 G5 E5 . \z
                   | G5 [E5 G5] C6 G5 | A5 [F5 A5] C6 A5 | [G5 F5] [E5 D5] B4 D5 | C5 - C5 . |"
local standTune = "| E5 - [A5 G5] E5 | G5 - E5 B4 | A4 C5 F5 A5 | G5 - - . \z
                   | E5 - [A5 B5] C6 | A5 - F#5 D5 | G5 [A5 B5] D6 B5 | G5 - - . |"

Music {
	tempo = 132, level = -20,
	{ Accordion, Over(song, ". * . *", "E3"), volume = -12, pan = -0.3 },
	{ Flute, tune .. Rest(16) .. tune .. Rest(8), volume = -5, pan = 0.1, room = 0.3 },
	{ Marimba, Rest(8) .. tune .. Rest(8) .. tune .. tune, volume = -3, pan = 0.25, room = 0.25 },
	{ Clarinet, Rest(16) .. standTune .. Rest(16), volume = -5, pan = -0.1, room = 0.3 },
	{ Ocarina, Rest(32) .. tune, volume = -5, pan = 0.1, room = 0.3 },
	{ Bass, Over(song, "b . 5 .", "E1"), volume = -4, room = 0.1 },
	{ Kick, ("| x . x . "):rep(40), volume = -11, room = 0.05 },
	{ Tambourine, ("| . x! . x! | . x! [x x] x! "):rep(20), volume = -13, pan = 0.35 },
}

-- At home: a kettle, a chair, and nobody who wants anything.
local verse = "| Fmaj7 | Dm7 | Bbmaj7 | C7sus4 | Fmaj7 | Am7 | Gm7 | C7 |"
local chair = "| Bbmaj7 | Am7 | Gm7 | Fmaj7 | Bbmaj7 | Am7 | Gm7 C7 | F |"
local song  = verse .. verse .. chair .. verse

local tune      = "| C5 - [A4 C5] E5 | D5 - - C5 | A4 - [F4 A4] D5 | C5 - - . \z
                   | C5 - [A4 C5] E5 | G5 - E5 C5 | D5 - [Bb4 D5] F5 | E5 - - . |"
local chairTune = "| F5 - D5 Bb4 | E5 - C5 - | D5 - Bb4 G4 | A4 - C5 - \z
                   | F5 - [D5 F5] A5 | G5 - E5 - | D5 [F5 D5] E5 C5 | F5 - - . |"

Music {
	tempo = 84, level = -22,
	{ Piano, Over(song, "1 [. 8+10+12] . 8+10+12", "F2"), volume = -6, pan = -0.15, strum = 0.01 },
	{ Piano, tune .. Rest(8) .. Rest(8) .. tune, volume = -1, pan = 0.1 },
	{ Clarinet, Rest(8) .. tune .. Rest(16), volume = -5, pan = 0.2, room = 0.3 },
	{ Guitar, Rest(16) .. chairTune .. Rest(8), volume = 0, pan = 0.25, room = 0.3 },
	{ Bass, Over(song, "b - 5 -", "E1"), volume = -6, room = 0.1 },
	{ Brush, ("| . x . x "):rep(32), volume = -17, pan = 0.3 },
}

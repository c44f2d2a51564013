-- In the shop: shelves up to the ceiling, and a keeper who knows what you need.
local verse = "| G | E7 | Am7 | D7 | G | E7 | Am7 D7 | G |"
local till  = "| C | Cm | G | E7 | A7 | A7 | D7sus4 | D7 |"
local song  = verse .. verse .. till .. verse

local tune     = "| D5 [B4 D5] G5 B4 | E5 - G#4 B4 | C5 [A4 C5] E5 G5 | F#5 - D5 . \z
                  | D5 [B4 D5] G5 B4 | E5 - G#5 B5 | A5 [G5 E5] F#5 D5 | G5 - - . |"
local tillTune = "| E5 - [G5 E5] C5 | Eb5 - C5 - | D5 - [G5 D5] B4 | E5 - G#4 . \z
                  | A4 [C#5 E5] G5 E5 | C#5 - E5 - | G5 - C5 - | F#5 - D5 . |"

Music {
	tempo = 120, level = -22,
	{ Guitar, Over(song, "b * 5 *", "G2"), volume = -8, pan = -0.3, strum = 0.01 },
	{ Marimba, tune .. Rest(16) .. tune, volume = -1, pan = 0.15 },
	{ Clarinet, Rest(8) .. tune .. tillTune .. Rest(8), volume = -5, pan = 0.1, room = 0.3 },
	{ Bass, Over(song, "b . 5 .", "E1"), volume = -5, room = 0.1 },
	{ Brush, ("| [x . x] x [x . x] x "):rep(32), volume = -16, pan = 0.3 },
}

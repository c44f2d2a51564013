-- A waltz for evenings out of doors, by a band that has had its supper.
local verse = "| G | G | C | G | Em | Am | D7 | D7 | G | G7 | C | Am | G | D7 | G | G |"
local turn  = "| C | C | G | G | Am | D7 | G | Em | C | C | G | Em | A7 | A7 | D7 | D7 |"
local song  = verse .. turn .. verse .. turn

local tune     = "| D5 - B4 | G4 B4 D5 | E5 - [F#5 G5] | D5 - . | G5 - E5 | C5 E5 A5 | F#5 - [E5 F#5] | D5 - . \z
                  | D5 - B4 | G4 B4 F5 | E5 - G5 | A5 G5 E5 | D5 B4 G5 | F#5 - A4 | G4 - - | . . . |"
local turnTune = "| G5 - [F#5 G5] | E5 - C5 | D5 - [C#5 D5] | B4 - G4 | A4 C5 E5 | D5 F#5 A5 | G5 - D5 | B4 - . \z
                  | G5 - [F#5 G5] | E5 - C5 | D5 G5 B5 | G5 - E5 | C#5 E5 G5 | A5 - G5 | F#5 E5 F#5 | A5 - . |"

Music {
	tempo = 208, level = -22,
	{ Accordion, tune .. Rest(32) .. turnTune, volume = -6, pan = 0.1, room = 0.3 },
	{ Clarinet, Rest(16) .. turnTune .. Rest(32), volume = -4, pan = -0.1, room = 0.3 },
	{ Flute, Rest(32) .. tune .. turnTune, volume = -5, pan = 0.2, room = 0.35 },
	{ Guitar, Over(song, ". * *", "G3"), volume = -11, pan = -0.35 },
	{ Bass, Over(song, "b - .", "E1"), volume = -4, room = 0.1 },
	{ Tambourine, Rest(16) .. ("| . x x "):rep(48), volume = -19, pan = 0.4 },
}

-- Where the light falls through the leaves and seems to look back.
local verse = "| Ebmaj7 | Cm7 | Abmaj7 | Bb7sus4 | Ebmaj7 | Cm7 | Fm7 | Bb7sus4 |"
local glade = "| Abmaj7 | Gm7 | Fm7 | Ebmaj7 | Abmaj7 | Gm7 | Fm7 | Bb7 |"
local song  = verse .. glade .. verse

local tune      = "| G5 - - Bb5 | C6 - Bb5 G5 | Eb5 - G5 - | F5 - - . | G5 - - D5 | Eb5 - C5 - | C5 - Eb5 Ab5 | F5 - - . |"
local gladeTune = "| C5 - Eb5 G5 | D5 - F5 - | C5 - Eb5 - | Bb4 - - . | C5 - Eb5 G5 | F5 - Bb5 - | Ab5 - F5 C5 | D5 - - . |"

Music {
	tempo = 70, level = -24,
	{ MusicBox, tune .. Rest(8) .. tune, volume = -2, pan = 0.1, room = 0.6 },
	{ Ocarina, Rest(8) .. gladeTune .. Rest(8), volume = -6, pan = -0.1, room = 0.55 },
	{ Harp, Over(song, "1 5 7 8 10 12 10 8", "Eb3"), volume = -8, pan = -0.3, room = 0.5 },
	{ Choir, Chords(song, "Eb3"), volume = -13, room = 0.6 },
	{ Bell, Over(song, ". . . 12 | . 10 . .", "Eb5"), volume = -17, pan = 0.5, room = 0.7 },
	{ Bass, Over(song, "b - - -", "E1"), volume = -9, room = 0.1 },
}

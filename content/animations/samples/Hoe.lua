-- Hoes on and on.
Include 'animations/people/Working'
Layer 'Body' {
	State 'In' { clip = 'plow_in', To 'Exe' { exit = 1, fade = 0 } },
	State 'Exe' { clip = 'plow_exe', To 'Out' { exit = 1, fade = 0 } },
	State 'Out' { clip = 'plow_out', To 'In' { exit = 1, fade = 0 } },
}

-- Somebody says a line: a mumble in two notes.
Sound {
	level = -37,
	Voice(0.08, { 230, 255 }, { 600, 750 }):Strike(0.012, 0.02)
		+ Voice(0.09, { 265, 225 }, { 700, 500 }):Strike(0.012, 0.022):At(0.07),
}

-- A weed comes out, roots and all.
Sound {
	level = -34,
	Crunch(0.16, 1900, 420):Shape { 0.4, 1, 0.3 } + Sine(0.1, { 260, 480 }):Strike(0.01, 0.014):At(0.1) * 0.3,
}

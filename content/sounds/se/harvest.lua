-- A root lets go: plop.
Sound {
	level = -29,
	Crunch(0.07, 1100, 260) * 0.7 + Sine(0.16, { 180, 420, 620 }):Strike(0.012, 0.02):At(0.05) * 0.7
		+ Crunch(0.1, 2600, 160):At(0.09) * 0.5,
}

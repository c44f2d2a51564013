-- A branch is shaken.
Sound {
	level = -34,
	Crunch(0.5, 3200, 420):Shape { 0, 1, 0.4, 0.8, 0 } + Noise(0.5):Band(2600, 0.7):Shape { 0, 0.5, 0.2, 0.4, 0 },
}

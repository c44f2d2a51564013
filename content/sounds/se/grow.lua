-- A leaf unrolls.
Sound {
	level = -33,
	Sine(0.35, { 300, 420, 700 }):Shape { 0, 1, 0.5, 0 } * 0.4 + Run(Kalimba, 0.08, { "G5", "D6" }):At(0.18) * 0.5,
}

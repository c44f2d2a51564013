-- The lid of a chest, and what gleams inside.
Sound {
	level = -30,
	Knock(190, 0.02) * 0.5 + Sweep(0.25, { 300, 900 }) * 0.4 + Run(Kalimba, 0.05, { "D4", "A4", "D5" }):At(0.08),
}

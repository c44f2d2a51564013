-- Poof! Gone.
Sound {
	level = -31,
	Noise(0.45):Band({ 400, 1300 }, 0.5):Strike(0.02, 0.05) + Sine(0.2, { 520, 240 }):Strike(0.01, 0.03) * 0.3,
}

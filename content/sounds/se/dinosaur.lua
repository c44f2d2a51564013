-- Large, old, and fond of leaves: a horn from another age.
Sound {
	level = -28,
	(Voice(1.3, { 82, 110, 118, 90 }, { 240, 420, 500, 300 }, 0.2) + Sine(1.3, { 164, 220, 236, 180 }) * 0.25):Shape {
		0, 0.7, 1, 0.9, 0,
	}:Room(1.2, 0.15),
}

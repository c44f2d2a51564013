-- Something hums below the ground.
Sound {
	level = -31,
	(Sine(0.9, Sine(0.9, 7) * 9 + 392) + Sine(0.9, Sine(0.9, 7) * 14 + 588) * 0.4):Shape { 0, 1, 0.6, 0.3, 0 }:Room(0.8, 0.2),
}

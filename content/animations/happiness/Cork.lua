-- The cork drops into the neck, and is pressed home.
Clip 'drop' { length = 0.6,
	At(0) { Stopper = { move = {0, 0.7, 0}, turn = {0, 0, 25} } },
	At(0.2) 'hit' { Stopper = { move = {0, 0.03, 0}, turn = {0, 0, 0} } },
	At(0.34) { Stopper = { move = {0, 0.09, 0} } },
	At(0.6) { Stopper = { move = {0, 0, 0} } },
}
Layer 'Cork' { State 'Drop' { clip = 'drop' } }

-- A stone drops from the ceiling, and has reached the floor when its time is up.
Clip 'fall' { length = 0.7,
	At(0) { Rock = { move = {0, 7, 0}, turn = {0, 0, 0} } },
	At(0.7) 'hit' { Rock = { move = {0, 0, 0}, turn = {120, 40, 0} } },
}

Layer 'Stone' { State 'Falling' { clip = 'fall' } }

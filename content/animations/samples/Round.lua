-- Carries whoever stands 3 metres away round in a ring, as fast as people walk.
Clip 'round' { length = 2 * math.pi * 3 / 1.2, loop = true,
	At(0) { ['.'] = {0, 0, 0} },
	At(2 * math.pi * 3 / 1.2) { ['.'] = {0, 360, 0} },
}
Layer 'Round' { State 'Round' { clip = 'round' } }

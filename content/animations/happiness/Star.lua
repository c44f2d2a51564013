-- The day's star rocks above the bottle.
Clip 'rock' { length = 2.4, loop = true,
	At(0) { Points = { turn = {0, -18, -9}, move = {0, 0, 0} } },
	At(1.2) { Points = { turn = {0, 18, 9}, move = {0, 0.04, 0} } },
	At(2.4) { Points = { turn = {0, -18, -9}, move = {0, 0, 0} } },
}
Layer 'Star' { State 'Rock' { clip = 'rock' } }

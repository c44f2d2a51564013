-- A house rolls to its new place.
Clip 'roll' { length = 1.2, loop = true,
	At(0) { House = { turn = {0, 0, -2.5}, move = {0, 0, 0} }, Front = {0, 0, 0}, Back = {0, 0, 0} },
	At(0.3) { House = { turn = {0, 0, 1}, move = {0, 0.09, 0} }, Front = {0, 0, -90}, Back = {0, 0, -90} },
	At(0.6) { House = { turn = {0, 0, 2.5}, move = {0, 0, 0} }, Front = {0, 0, -180}, Back = {0, 0, -180} },
	At(0.9) { House = { turn = {0, 0, -1}, move = {0, 0.06, 0} }, Front = {0, 0, -270}, Back = {0, 0, -270} },
	At(1.2) { House = { turn = {0, 0, -2.5}, move = {0, 0, 0} }, Front = {0, 0, -360}, Back = {0, 0, -360} },
}
Layer 'Move' { State 'Roll' { clip = 'roll' } }

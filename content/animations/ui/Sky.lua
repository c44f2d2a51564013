-- Clouds that hardly move.
Clip 'drift' { length = 90, loop = true,
	At(0) { Near = { move = {0, 0, 0} }, Middle = { move = {0, 0, 0} }, Far = { move = {0, 0, 0} } },
	At(45) { Near = { move = {420, 14, 0} }, Middle = { move = {-260, 0, 0} }, Far = { move = {170, -8, 0} } },
	At(90) { Near = { move = {0, 0, 0} }, Middle = { move = {0, 0, 0} }, Far = { move = {0, 0, 0} } },
}
Layer 'Sky' { State 'Drift' { clip = 'drift' } }

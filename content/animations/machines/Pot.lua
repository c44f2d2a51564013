-- A pot simmers: its lid lifts and clatters.
Clip 'rest' { length = 1, At(0) { Lid = {0, 0, 0} } }
Clip 'simmer' { length = 0.9, loop = true,
	At(0) { Lid = { move = {0, 0, 0}, turn = {0, 0, 0} }, Body = { scale = {1, 1, 1} } },
	At(0.12) { Lid = { move = {0, 0.035, 0}, turn = {0, 0, 9} }, Body = { scale = {0.98, 1.04, 0.98} } },
	At(0.24) { Lid = { move = {0, 0, 0}, turn = {0, 0, 0} }, Body = { scale = {1.02, 0.98, 1.02} } },
	At(0.36) { Lid = { move = {0, 0.02, 0}, turn = {5, 0, -6} }, Body = { scale = {1, 1, 1} } },
	At(0.48) { Lid = { move = {0, 0, 0}, turn = {0, 0, 0} } },
}

Switches { Cook = false }

Layer 'Pot' {
	State 'Wait' { clip = 'rest', To 'Cook' { when = 'Cook', fade = 0.1 } },
	State 'Cook' { clip = 'simmer', To 'Wait' { when = 'not Cook', fade = 0.2 } },
}

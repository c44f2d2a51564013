-- The fertiliser machine's hammer rises slowly and drops.
Clip 'rest' { length = 1, At(0) { Pestle = { move = {0, 0, 0} } } }
Clip 'stamp' {
	length = 0.6, loop = true, At(0) { Pestle = { move = {0, 0, 0} } }, At(0.38) { Pestle = { move = {0, 0.16, 0} } },
	At(0.48) 'hit' { Pestle = { move = {0, 0, 0} } },
}

Switches { Craft = false }

Layer 'Hammer' {
	State 'Wait' { clip = 'rest', To 'Craft' { when = 'Craft' } },
	State 'Craft' { clip = 'stamp', To 'Wait' { when = 'not Craft' } },
}

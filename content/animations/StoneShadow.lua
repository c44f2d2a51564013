-- The shadow of a stone that is about to fall grows from a speck.
Clip 'speck' { length = 1, At(0) { Shade = { scale = 0.1 } } }
Clip 'grow' {
	length = 0.967, At(0) { Shade = { scale = 0.1 } }, At(0.2) { Shade = { scale = 0.55 } },
	At(0.967) { Shade = { scale = 1 } },
}

Triggers { 'Start' }

Layer 'Shadow' {
	State 'Speck' { clip = 'speck', To 'Growing' { when = 'Start' } },
	State 'Growing' { clip = 'grow' },
}

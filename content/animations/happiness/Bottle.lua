-- The bottle gulps and lights up when its starlight passes a mark.
Clip 'still' { length = 1, At(0) { Body = { scale = 1 }, Liquid = { _emissionRate = 0 } } }
Clip 'emission' { length = 1.1,
	At(0) { Body = { scale = 1 }, Liquid = { _emissionRate = 0 } },
	At(0.12) { Body = { scale = {1.06, 0.93, 1.06} }, Liquid = { _emissionRate = 0.9 } },
	At(0.3) { Body = { scale = {0.97, 1.05, 0.97} } },
	At(0.5) { Body = { scale = 1 } },
	At(1.1) { Liquid = { _emissionRate = 0 } },
}

Triggers { 'emission' }
Layer 'Bottle' {
	State 'Wait' { clip = 'still', To 'Emission' { when = 'emission' } },
	State 'Emission' { clip = 'emission', To 'Wait' { exit = 1 } },
}

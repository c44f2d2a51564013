-- The barrel goes round and the sack swells, until it stands there full.
local Turning = Include 'animations/machines/Turning'
local slack, half = { scale = {1, 0.45, 1} }, { scale = {0.92, 0.75, 0.92} }

Clip 'rest' { length = 1, At(0) { Sack = slack } }
Clip 'work' (Turning('Barrel', { length = 1.8, loop = true, Call(0.2) { 'Puff' }, Call(1.1) { 'Puff' },
	At(0) { Sack = half }, At(0.9) { Sack = { scale = {0.98, 0.68, 0.98} } },
}))
Clip 'full' {
	length = 1.6, loop = true, At(0) { Sack = { scale = {1, 1, 1} } },
	At(0.15) { Sack = { scale = {0.94, 1.12, 0.94} } }, At(0.4) { Sack = { scale = {1, 1, 1} } },
}

Triggers { 'Wait', 'Work', 'Finish' }

Layer 'Machine' {
	State 'Wait' { clip = 'rest' },
	State 'Work' { clip = 'work' },
	State 'Finish' { clip = 'full' },
	Any {
		To 'Wait' { when = 'Wait', fade = 0.3 },
		To 'Work' { when = 'Work', fade = 0.3 },
		To 'Finish' { when = 'Finish', fade = 0.3 },
	},
}

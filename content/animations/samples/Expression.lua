-- Holds one expression, for a sheet of them all.
local name = (... or { 'Smile' })[1]
Clip 'hold' {
	length = 1,
	At(0) { Head = { ['eye_mdl.' .. name] = 100, ['eyebrow_mdl.' .. name] = 100, ['mouth_mdl.' .. name] = 100 } },
}
Layer 'Face' { State 'Hold' { clip = 'hold' } }

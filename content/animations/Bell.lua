-- A bell swings from side to side before whoever rings it, and comes to rest.
local function Swung(degrees) return { Bell = {0, 0, degrees} } end

Clip 'rest' { length = 1, At(0) (Swung(0)) }
Clip 'ring' { length = 1.9,
	At(0) (Swung(0)), At(0.25) (Swung(-24)), At(0.55) (Swung(22)), At(0.85) (Swung(-16)), At(1.15) (Swung(11)),
	At(1.45) (Swung(-6)), At(1.7) (Swung(3)), At(1.9) (Swung(0)),
}

Triggers { 'Play', 'Finish' }

Layer 'Bell' {
	State 'Wait' { clip = 'rest', To 'Ring' { when = 'Play', fade = 0.05 } },
	State 'Ring' { clip = 'ring', To 'Wait' { when = 'Finish', fade = 0.05 } },
}

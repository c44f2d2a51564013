-- A landed fish leaps from the water into the player's arm, wriggles there, and goes into the bag.
local far = Include('animations/fishing/Course').fishFar
local held, SHOWN = {-0.08, 0.68, 0.42}, 1.5

local function Is(time, place, turn, scale)
	return At(time) { Root = { move = place, turn = turn, scale = scale or SHOWN } }
end

Clip 'leap' {
	length = 1.5,
	Is(0, far, {-70, 180, 0}, 1),
	Is(0.35, {0, 0.6, 3.9}, {-60, 150, 20}, 1.2),
	Is(0.75, {0, 1.5, 2.2}, {0, 200, -20}),
	Is(1.15, {-0.08, 1.5, 0.7}, {10, 100, 0}),
	Is(1.35, held, {-8, 90, 0}),
	Is(1.5, held, {-8, 90, 0}),
}
Clip 'wriggle' {
	length = 1.3, loop = true,
	Is(0, held, {-8, 90, 0}),
	Is(0.8, held, {-8, 90, 0}),
	Is(0.92, held, {-16, 102, 0}),
	Is(1.04, held, {-2, 80, 0}),
	Is(1.16, held, {-12, 96, 0}),
}
Clip 'stow' { length = 0.3, Is(0, held, {-8, 90, 0}), Is(0.3, {-0.22, 0.6, 0}, {40, 120, 0}, 0.2) }

Triggers { 'Loop', 'Out' }
Layer 'Body' {
	State 'Leap' { clip = 'leap', To 'Wriggle' { when = 'Loop' } },
	State 'Wriggle' { clip = 'wriggle', To 'Stow' { when = 'Out', fade = 0.05 } },
	State 'Stow' { clip = 'stow' },
}

-- The float. On the water it lies where its object is; otherwise these clips carry it, seen from the player's feet.
local Course = Include 'animations/fishing/Course'
local far, hanging = Course.far, {0.05, 1.05, 1.55}

local function Is(time, place, scale) return At(time) { Float = { move = place, scale = scale or 1 } } end
local function Out(share, height) return {far[1], height, far[3] * share} end

Clip 'start' { length = 0.6, Is(0, hanging, 0.01), Is(0.35, hanging, 0.01), Is(0.6, hanging) }
Clip 'hang' { length = 2.4, loop = true, Is(0, hanging), Is(1.2, {0.09, 1.03, 1.62}) }
Clip 'swing' { length = 0.47, Is(0, hanging), Is(0.2, {0.3, 2, 0.4}), Is(0.4, {0.4, 1.9, -1.3}), Is(0.47, {0.3, 2.4, -0.6}) }
Clip 'fly' {
	length = 0.533,
	Is(0, {0.3, 2.4, -0.6}),
	Is(0.07, Out(0.45, 2)),
	Is(0.17, Out(0.8, 1.2)),
	Is(0.35, Out(0.96, 0.3)),
	At(0.533) 'hit' { Float = { move = far, scale = 1 } },
}
Clip 'float' { length = 1.8, loop = true, Is(0, {0, -0.02, 0}), Is(0.9, {0, 0.012, 0}) }
Clip 'dragged' { length = 0.3, loop = true, Is(0, {0, -0.05, 0}), Is(0.15, {0, 0, 0}) }
Clip 'back' { length = 1, Is(0, far), Is(0.35, Out(0.93, 0.7)), Is(0.65, Out(0.45, 1.6)), Is(1, hanging) }
Clip 'land' { length = 1.5, Is(0, far, 0.01), Is(1.5, {0.55, 1.8, 0.3}, 0.01) }
Clip 'aside' { length = 1, loop = true, Is(0, {0.55, 1.8, 0.3}), Is(0.5, {0.57, 1.8, 0.33}) }
Clip 'stow' { length = 0.8, Is(0, {0.55, 1.8, 0.3}), Is(0.8, hanging) }
Clip 'out' { length = 0.3, Is(0, hanging), Is(0.3, hanging, 0.01) }

-- The game waits for the two halves of the cast by their names.
Course.Graph({
	Start = 'start', Select = 'hang', Wait = 'float', Fight = 'dragged', Land = 'land', Show = 'aside', Stow = 'stow',
	Failure = 'back', Out = 'out',
}, 0, { Cast = 'tl_buy_fishing_bait' },
	{
		Cast = {
			State 'tl_buy_fishing_bait' { clip = 'swing', To 'tl_buy_fishing_bait_scl' { when = 'Out', fade = 0 } },
			State 'tl_buy_fishing_bait_scl' { clip = 'fly', To 'Wait' { when = 'Loop', fade = 0 } },
		},
	})

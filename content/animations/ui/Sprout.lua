-- Scales are shares of how a part rests.
local function At_(time, sizes, turn)
	local pose = {}
	for part, size in pairs(sizes) do pose[part] = { scale = {size, size, size} } end
	pose.Stalk = pose.Stalk or {}
	pose.Stalk.turn = turn or {0, 0, 0}
	return At(time)(pose)
end

Clip 'grow' { length = 4.2, loop = true,
	At_(0, { Stalk = 0.02, LeafLow = 0.02, LeafLeft = 0.02, LeafRight = 0.02, Flower = 0.02 }),
	At_(0.5, { Stalk = 0.62, LeafLeft = 0.2, LeafRight = 0.2 }, {0, 0, -5}),
	At_(0.78, { Stalk = 0.55, LeafLeft = 0.82, LeafRight = 0.62 }, {0, 0, 3}),
	At_(1.05, { Stalk = 0.6, LeafLeft = 0.74, LeafRight = 0.8, LeafLow = 0.02 }),
	At_(1.5, { Stalk = 1.06, LeafLeft = 1.08, LeafRight = 1, LeafLow = 0.4 }, {0, 0, 5}),
	At_(1.75, { Stalk = 1, LeafLeft = 1, LeafRight = 1.08, LeafLow = 1.1, Flower = 0.02 }, {0, 0, -3}),
	At_(2.15, { LeafRight = 1, LeafLow = 1, Flower = 1.22 }, {0, 0, 2}),
	At_(2.4, { Flower = 1 }, {0, 0, -2}),
	At_(3.1, { Flower = 1 }, {0, 0, 3}),
	At_(3.7, { Stalk = 1, LeafLeft = 1, LeafRight = 1, LeafLow = 1, Flower = 1 }, {0, 0, -2}),
	At_(4.05, { Stalk = 0.02, LeafLeft = 0.5, LeafRight = 0.5, LeafLow = 0.5, Flower = 0.3 }),
	At_(4.2, { Stalk = 0.02, LeafLow = 0.02, LeafLeft = 0.02, LeafRight = 0.02, Flower = 0.02 }),
}
Layer 'Sprout' { State 'Grow' { clip = 'grow' } }

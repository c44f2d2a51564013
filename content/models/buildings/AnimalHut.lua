-- Fenn's stable, green, with half doors.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Yard = Include 'models/scenery/Yard'

local function HalfDoor(x, isOpen)
	return Group {
		at = {x, 0, 0.08},
		s.Box({1.2, 1.95, 0.06}, {0, 0, 0}, c.White),
		s.Box({1, 0.8, 0.08}, {0, 1.05, 0}, isOpen and '#2E2420' or '#4F7550'),
		s.Box({1, 0.9, 0.1}, {0, 0.08, 0}, '#4F7550'),
		s.Pair(function(side) return s.Box({1.28, 0.07, 0.12}, {0, 0.5, 0}, c.White, { turn = {0, 0, side * 41} }) end),
		isOpen and s.Ball({0.8, 0.25, 0.25}, {0, 1.05, 0.05}, c.RoofStraw, { puff = 0.05, puffSize = 0.08 }) or {},
	}
end

b.Building('AnimalHut', {
	door = '#4F7550', frame = c.White,
	b.Walls { width = 10, depth = 6, height = 2.4, color = c.ClothGreen, face = 'boards', trim = c.White },
	b.Roof {
		width = 10, depth = 6, y = 2.4, rise = 1.4, color = '#8C7B68', cover = 'slate', gable = c.ClothGreen,
		trim = c.White,
	},
	b.Dormer({0, 2.55, -0.3}, '#8C7B68'),
	HalfDoor(-3.7, true),
	HalfDoor(-2, false),
	HalfDoor(2, true),
	HalfDoor(3.7, true),
	b.Lamp(1, 1.6),
	s.Rod({{-1.1, 1.7, 0.1}, {-1.15, 1.5, 0.1}, {-1.02, 1.4, 0.1}, {-0.89, 1.5, 0.1}, {-0.94, 1.7, 0.1}}, 0.025, c.Steel),
	s.At({2.85, 0, 0.4}, 0, Yard.Bucket()),
})

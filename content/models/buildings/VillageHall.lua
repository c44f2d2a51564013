-- The hall: stone below, a clock tower over the door. The clock is four minutes slow, by resolution.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Stones = Include 'models/scenery/Stones'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

local function Hand(name, length, width, late)
	return Object(name .. 'Lag') {
		rotation = {0, 0, late},
		Object(name) { MeshRenderer { mesh = Shapes { floats = true, s.Box({width, length, 0.02}, {0, -0.05, 0}, c.HairDark) } } },
	}
end

b.Building('VillageHall', {
	door = c.DoorRed, frame = c.StoneWarm,
	b.Walls { width = 9, depth = 6.6, height = 3, z = -0.4, color = c.PlasterRose, trim = c.StoneWarm },
	b.Roof { width = 9, depth = 6.6, y = 3, z = -0.4, rise = 3, color = '#7C6A86', cover = 'slate', gable = c.PlasterRose },
	b.Walls {
		width = 2.8, depth = 2.8, height = 6.4, color = c.StoneWarm, face = 'stone',
		stones = {c.StoneWarm, '#DDCFB8', '#C9B79C'}, trim = c.Plaster,
	},
	s.Turned({{0, 0}, {2.3, 0}, {1.3, 0.8}, {0.5, 2.2}, {0, 3.4}}, {0, 6.4, -1.4}, '#5C9484',
		{ topColor = '#8CC0AA', sides = 4, turn = {0, 45, 0} }),
	s.Ball(0.17, {0, 9.85, -1.4}, c.Brass),
	b.Porthole({0, 5.2, 0}, 0.4),
	s.Plate(0.66, 0.14, {0, 2.85, 0}, c.Brass, { shine = 0.6 }),
	s.Plate(0.57, 0.16, {0, 2.85, 0}, c.Paper),
	s.Times(12, function(i)
		return Group {
			at = {0, 2.85, 0.16}, turn = {0, 0, i * 30},
			s.Box({0.035, i % 3 == 0 and 0.13 or 0.07, 0.02}, {0, 0.41, 0}, c.Ink),
		}
	end),
	s.Pair(function(side)
		return {
			b.Window { at = {side * 3.05, 1.6, -0.4}, width = 1.1, height = 1.35, flowers = 'petal' },
			b.Lamp(side * 1.02, 1.6),
			s.At({0, 0, -0.3}, 0, {
				Yard.Cloth(0.42, 1.3, {side * 1.85, 2.75, 0}, '#7A4A6E'),
				s.Plate(0.12, 0.04, {side * 1.85, 2.3, 0}, c.Gold),
			}),
			s.At({side * 1.75, 0, 0.25}, 0,
				{ Yard.Pot(2), s.Ball(0.3, {0, 0.85, 0}, 'hedge', { puff = 0.04, puffSize = 0.12 }) }, 1.15),
		}
	end),
	objects = Object 'Clock' {
		position = {0, 2.85, 0.19},
		Hand('Hours', 0.36, 0.06, -2),
		Hand('Minutes', 0.53, 0.04, -24),
		ClockAnimation { hourhands = {'Hours'}, minutehands = {'Minutes'} },
	},
})

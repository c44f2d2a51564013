-- The Cobbs': slate, and eleven lanterns, so that Himself knows where not to come.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

local dark = {c.StoneDark, '#7C7A78', '#9C968C', '#85878A'}

b.Building('MineManagerRoom', {
	door = '#9CCDB8', frame = c.StoneDark, smoke = {-2.3, 5.4, -2.5},
	b.Walls { width = 7, depth = 5, height = 2.6, color = c.StoneDark, face = 'stone', stones = dark, trim = '#4E5560' },
	b.Roof {
		width = 7, depth = 5, y = 2.6, rise = 2, color = '#5B6675', cover = 'slate', gable = c.StoneDark,
		trim = '#4E5560',
	},
	b.Chimney({-2.3, 3.6, -2.5}, 1.4),
	b.Dormer({1.2, 2.9, -0.4}, '#5B6675'),
	s.Pair(function(side)
		return {
			b.Window { at = {side * 2.15, 1.25, 0.03}, shutters = '#9CCDB8' },
			b.Lamp(side * 0.95, 1.2),
			s.At({side * 1.15, 0, 0.55}, 0, Street.Lantern(), 1.3),
		}
	end),
	s.Times(7, function(i)
		return {
			s.Box({0.012, 0.2 + i % 2 * 0.12, 0.012}, {i - 4, 2.15 - i % 2 * 0.12, 0.38}, c.HairDark),
			i ~= 4 and s.At({i - 4, 1.82 - i % 2 * 0.12, 0.38}, 0, Street.Lantern(), 0.95) or s.At({0, 2.08, 0.38}, 0,
				Street.Lantern(), 0.7),
		}
	end),
	s.At({2.9, 0, 0.5}, 0, Yard.Woodpile(2), 0.85),
	objects = { Street.Glow({-2.5, 0.05, 0.8}, 2.2), Street.Glow({2.5, 0.05, 0.8}, 2.2) },
})

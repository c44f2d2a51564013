-- The Long Simmer. It has had no chimney for fifty years, and nobody asked why.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

b.Building('Restaurant', {
	door = c.ClothYellow,
	b.Walls { width = 8, depth = 6, height = 2.9, color = c.PlasterWarm, face = 'timber' },
	b.Roof { width = 8, depth = 6, y = 2.9, rise = 2.8, color = c.RoofRed, gable = c.PlasterWarm },
	b.Roof { width = 3, depth = 3, y = 2.9, z = 0.1, rise = 2, color = c.RoofRed, gable = c.PlasterWarm, gabled = true },
	b.Porthole({0, 3.55, 0.1}, 0.3),
	s.Pair(function(side)
		return {
			b.Window { at = {side * 2.4, 1.4}, width = 1.7, flowers = side < 0 and 'petal' or 'petal2' },
			s.At({side * 2.4, 2.5, 0.05}, 0, Street.Awning(2.7, 0.75, c.ClothRed)),
		}
	end),
	b.Sign(0, 2.5, c.ClothRed, {
		s.Ball({0.42, 0.26, 0.05}, {0, -0.07, 0}, c.HairDark),
		s.Times(3, function(i) return s.Ball({0.05, 0.16, 0.03}, {i * 0.1 - 0.2, 0.16, 0}, c.White) end),
	}),
	b.Lamp(0.9, 1.55),
	b.Ivy(-3.9, 2.7, 5, 'petal'),
	s.At({1.35, 0, 0.8}, -20, Street.Easel()),
	s.At({3.7, 0, 0.5}, 0, Yard.Barrel(1)),
	fades = {'Restaurant_Chimney'},
	objects = b.Sometimes('Restaurant_Chimney', b.Chimney({2.6, 3.6, -1.4}, 2.2), b.Smoke {2.6, 6.2, -1.4}),
})

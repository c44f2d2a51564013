-- Tuck's: a bow window, and more outside than would fit in.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

b.Building('GeneralShop', {
	door = c.ClothBlue, frame = c.White, smoke = {-2, 6.4, -3.4},
	b.Walls { width = 7, depth = 5, height = 2.7, color = '#F3CDBB', trim = c.White },
	b.Roof { width = 7, depth = 5, y = 2.7, rise = 3.3, color = c.RoofBlue, gable = '#F3CDBB', gabled = true, trim = c.White },
	b.Chimney({-2, 3.6, -3.4}, 2.4),
	b.Window { at = {0, 3.8}, shutters = c.ClothBlue, flowers = 'petal' },
	s.At({0, 2.6, 0.05}, 0, Street.Awning(1.7, 0.6, c.ClothBlue)),
	Group {
		at = {-2.05, 0, -0.35},
		s.Pillar(1.1, 2),
		s.Post(1.15, 0.7, {0, 0, 0}, c.ClothBlue),
		s.Post(1.08, 1.2, {0, 0.7, 0}, c.Window, { material = b.Glass }),
		s.Post(1.24, 0.07, {0, 0.68, 0}, c.White),
		s.Post(1.11, 0.04, {0, 1.45, 0}, c.White),
		s.Post(1.26, 0.42, {0, 1.88, 0}, c.RoofBlueDark, { top = 0.5, topColor = c.RoofBlue }),
		s.Times(7, function(i)
			return s.At({0, 0.7, 0}, i * 22.5 - 90, {
				s.Box({0.05, 1.2, 0.06}, {0, 0, 1.08}, c.White),
				s.At({0, 0, 0}, 11, s.Post(0.07, 0.16 + i % 3 * 0.05, {0, 0.05, 1.13},
					s.Nth({c.Red, c.Amber, c.Leaf, c.Violet}, i))),
			})
		end),
	},
	b.Window { at = {2.2, 1.55}, shutters = c.ClothBlue },
	b.Sign(1.15, 2.15, c.ClothBlue, {
		s.Ball({0.3, 0.3, 0.05}, {0, -0.06, 0}, c.Turnip),
		s.Pair(function(side) return s.Ball({0.09, 0.22, 0.04}, {side * 0.06, 0.16, 0}, c.LeafLight) end),
	}),
	s.Times(3, function(i) return s.At({0.85 + i * 0.55, 0, 0.45 + i % 2 * 0.12}, i * 40, Yard.Sack(i + 1)) end),
	s.At({3.25, 0, 0.45}, 0, Yard.Crate(1)),
	s.At({3.25, 0.55, 0.45}, 8, Yard.Crate(2)),
})

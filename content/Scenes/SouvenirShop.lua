-- Inside the Glasshouse: colour on every shelf, the failures on the lowest, and a case that is still packed.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Stones = Include 'models/scenery/Stones'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('SouvenirShop', {
	floor = 'flags', floorColor = '#C49A80', wall = c.Plaster, wainscot = '#5FA39A', trim = '#3F6F6C',
	curtain = '#5FA39A', windows = {0.1}, lamps = { {2.6, -5}, {-2, -4} },
	s.At({-2.4, 0, -7}, 0, f.Shelves(2.8, 5, f.Bottle, c.White)),
	s.At({-4, 0, -3.6}, 90, f.Shelves(2.4, 3, f.Bottle, c.White)),
	Group {
		at = {2.7, 0, -6.1},
		s.Turned({{1.15, 0}, {1.2, 0.8}, {0.9, 1.7}, {0.45, 2.3}, {0.4, 2.75}}, {0, 0, 0}, '#A85E46',
			{ topColor = '#D9976F', sides = 18, solid = true }),
		s.Plate(0.4, 0.2, {0, 0.8, 1.03}, c.HairDark),
		s.Plate(0.29, 0.22, {0, 0.8, 1.03}, c.Orange, { glow = 1 }),
	},
	s.At({2.6, 0, -3.5}, 0, f.Table(1.5, 0.7)),
	s.Rod({{1.7, 0.72, -3.4}, {3, 0.72, -3.55}}, 0.018, c.Iron),
	s.Ball(0.12, {3.1, 0.8, -3.55}, c.Amber, { glow = 0.5, shine = 0.9 }),
	s.At({1.5, 0, -4.3}, 0, f.Stool()),
	s.At({3.5, 0, -2.5}, 0, Yard.Bucket()),
	s.At({-0.8, 0, -4.2}, 0, f.RoundRug(1.3, 2)),
	s.Times(6, function(i)
		return {
			s.Box({0.008, 0.3 + i % 3 * 0.15, 0.008}, {i * 0.28 - 0.9, 2.3 - i % 3 * 0.15, -6.7}, c.Ink),
			s.Ball(0.09, {i * 0.28 - 0.9, 2.25 - i % 3 * 0.15, -6.7}, s.Nth({'#58B5A8', c.Amber, c.Violet}, i),
				{ glow = 0.3, shine = 0.9 }),
		}
	end),
	s.Soft({0.8, 0.55, 0.3}, {1.6, 0, -0.6}, c.Leather, { solid = true }),
	s.Pair(function(side) return s.Box({0.05, 0.56, 0.32}, {1.6 + side * 0.22, 0, -0.6}, c.WoodLight) end),
	s.At({-3.3, 0, -0.8}, 10, Yard.Crate(1)),
})

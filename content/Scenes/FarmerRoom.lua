-- Inside the Furlongs': the range, three generations of rosettes, and two armchairs that keep secrets.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('FarmerRoom', {
	floor = 'flags', floorColor = '#CFA27C', wall = c.Plaster, wainscot = c.Amber, curtain = c.Pink, windows = {-1.2},
	doors = {4.4}, lamps = { {-3.5, -6}, {2, -5} },
	s.At({-3.6, 0, -8}, 0, f.Stove(1.8)),
	s.Times(5, function(i)
		return s.Ball({0.14, 0.4, 0.14}, {i * 0.3 - 4.8, 2.05, -7.85}, s.Nth({c.Wheat, c.LeafDark, c.Amber}, i),
			{ puff = 0.03, puffSize = 0.07 })
	end),
	s.Times(15, function(i)
		return s.At({0.3 + i % 5 * 0.62 + (i - 1) // 5 % 2 * 0.3, 1.25 + (i - 1) // 5 * 0.48, -7.95}, 0,
			f.Rosette(s.Nth({c.Red, c.Blue, c.Red, c.Yellow}, i)))
	end),
	s.At({-2.6, 0, -4.4}, 0, f.Table(2.4, 1.1, c.Pink)),
	s.Times(2, function(i)
		return { s.At({i * 1.1 - 4.25, 0, -5.3}, 0, Street.Chair()), s.At({i * 1.1 - 4.25, 0, -3.5}, 0, f.Stool()) }
	end),
	s.Ball({0.55, 0.42, 0.55}, {-2.6, 0.88, -4.4}, c.Pumpkin, { topColor = c.Amber }),
	s.Times(3, function(i) return s.Ball(0.07, {-3.5 + i * 0.13, 0.75, -4.3 + i % 2 * 0.1}, c.Red) end),
	s.Rod({{-1.9, 0.72, -4.3}, {-1.78, 0.71, -4.22}, {-1.64, 0.73, -4.28}}, 0.035, c.Yellow), -- a banana, out of season
	s.At({2.3, 0, -5.4}, 0, f.RoundRug(1.7, 1)),
	s.At({1.4, 0, -6.3}, 25, f.Armchair(c.Leather)),
	s.At({3.1, 0, -6.3}, -25, f.Armchair(c.Pink)),
	s.At({-5.5, 0, -4.6}, 90, f.Shelves(2.2, 4, f.Dish)),
	s.At({5.5, 0, -3.6}, -90, f.Shelves(2.2, 4, f.Jar)),
	s.At({4.7, 0, -0.8}, 0, Yard.Crate(2)),
	s.At({-4.8, 0, -0.8}, 0, f.Plant(1)),
	s.Times(3, function(i)
		return s.Pair(function(side)
			return s.Post(0.065, 0.34 - i * 0.04, {0.9 + i * 0.5 + side * 0.08, 0, -0.35},
				s.Nth({c.Leather, c.ClothGreen, c.Red}, i))
		end)
	end),
})

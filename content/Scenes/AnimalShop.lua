-- Inside Fenn's: scales, remedies, and Duchess on her cushion, until she has other plans.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local b = Include 'models/buildings/Kit'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('AnimalShop', {
	music = 'BGM_002', floor = 'flags', floorColor = c.StoneWarm, wall = '#EFE6CC', wainscot = c.ClothGreen,
	curtain = c.ClothGreen, windows = {0}, doors = {3.6}, lamps = { {0, -4.5}, {-3, -4} },
	s.At({0, 0, -4}, 0, f.Counter(3, c.ClothGreen)),
	s.At({-2.7, 0, -7}, 0, f.Shelves(2.6, 4, f.Bottle)),
	s.At({1.8, 1.8, -7}, 0, f.Picture(0.9, 0.6, c.Sky, c.Grass)),
	s.Times(3, function(i) return s.At({1.1 + i * 0.35, 1.2, -6.95}, 0, f.Rosette(s.Nth({c.Red, c.Blue, c.Yellow}, i))) end),
	Group {
		at = {-0.95, 0.8, -4},
		s.Post(0.1, 0.5, {0, 0, 0}, c.Brass, { top = 0.02 }),
		s.Box({0.7, 0.025, 0.025}, {0, 0.48, 0}, c.Brass, { turn = {0, 0, 7} }),
		s.Pair(function(side)
			return {
				s.Post(0.02, 0.05, {side * 0.33, 0.15 + side * 0.04, 0}, c.Brass, { top = 0.14 }),
				s.Box({0.008, 0.3, 0.008}, {side * 0.33, 0.2 + side * 0.04, 0}, c.Brass),
			}
		end),
		s.Ball({0.09, 0.12, 0.09}, {-0.33, 0.22, 0}, c.White),
	},
	Group {
		at = {3.2, 0, -4.2},
		s.Post(0.45, 0.3, {0, 0, 0}, c.WoodDark, { solid = true }),
		s.Ball({0.95, 0.26, 0.95}, {0, 0.38, 0}, '#9C4A55'),
		s.Times(4, function(i) return s.At({0, 0.34, 0}, i * 90 + 45, s.Ball(0.05, {0, 0, 0.5}, c.Gold)) end),
	},
	s.At({-3.8, 0, -2}, 90, Yard.Bale()),
	s.At({-3.8, 0, -3.1}, 85, Yard.Bale()),
	s.At({-3.8, 0.5, -2.5}, 95, Yard.Bale()),
	s.Times(3, function(i) return s.At({4, 0, -0.3 - i * 0.6}, i * 40, Yard.Sack(i % 2 + 1)) end),
	s.At({-3.6, 0, -4.6}, 0, Yard.Bucket()),
	s.At({0, 0, -2.4}, 0, f.RoundRug(1.1, 4)),
	objects = {
		b.Sometimes('Duchess_Sits', s.At({3.2, 0.46, -4.2}, -25, Yard.Hen(1), 1.5)),
		b.Sometimes('Duchess_Stands', s.At({2.4, 0, -2.8}, 40, Yard.Hen(1), 1.5)),
	},
})

-- Inside Tuck's: a wall of little drawers, and Dorrit knows what is in each.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('GeneralShop', {
	music = 'BGM_002', floor = 'planks', floorColor = '#C1935F', wall = '#F6DDCB', wainscot = c.ClothBlue,
	trim = c.WoodDark, curtain = c.ClothBlue, windows = {-3.5}, doors = {3.6}, lamps = { {0, -4.5}, {-3, -3} },
	s.At({0.1, 0, -7}, 0, f.Drawers(14, 8)),
	s.At({0, 0, -4}, 0, f.Counter(3.2, c.ClothBlue)),
	s.Times(3, function(i) return s.At({i * 0.26 - 1.6, 0.8, -4}, 0, f.Jar(i)) end),
	s.Cut({{-0.2, 0}, {0.2, 0}, {0.2, 0.12}, {-0.05, 0.36}, {-0.2, 0.36}}, 0.45, {1.1, 0.8, -4}, c.Brass,
		{ turn = {0, 90, 0}, shine = 0.6, round = 0.02 }),
	s.At({0.4, 0.8, -3.9}, 0, f.Sheet(20)),
	s.At({-4.5, 0, -3.6}, 90, f.Shelves(3.2, 4, f.Jar, c.White)),
	s.Times(3, function(i)
		return s.At({3.9, 0, -0.4 - i * 0.85}, -90, { Yard.Crate(1), s.At({0, 0.55, 0}, 0, Yard.Crate(i + 1)) })
	end),
	s.Times(3, function(i) return s.At({2.5 + i * 0.5, 0, -4.9 + i % 2 * 0.4}, i * 50, Yard.Sack(i + 1)) end),
	s.At({-3.8, 0, -0.8}, 0, Yard.Barrel(1)),
	s.At({4.5, 1.7, -3}, -90, f.Tools(5)),
	s.At({0, 0, -2.4}, 0, Street.Rug(2)),
	s.At({-3.6, 0, -6.3}, 0, f.Stool()),
})

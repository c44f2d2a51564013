-- Inside Eskil's: nets, Nils's hammock, and nine years of letters that were never posted.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Shore = Include 'models/scenery/Shore'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('FishermanRoom', {
	floor = 'planks', floorColor = '#A8957A', wall = '#C9D6D6', wainscot = c.RoofBlueDark, trim = '#5A4A3C',
	curtain = c.RoofBlue, windows = {-0.6}, doors = {3.5}, lamps = { {-1, -4.5}, {1.5, -5.5} },
	s.At({1.5, 0, -7}, 0, f.Stove(0.8)),
	Shore.Net(2.4, 1.5, {-3.1, 2.5, -6.85}),
	s.At({-0.7, 0, -5.6}, 0, f.Table(1.6, 0.85)),
	s.At({-0.7, 0, -4.8}, 180, Street.Chair()),
	s.At({-1.25, 0.68, -5.75}, 0, Street.Lantern()),
	s.At({-0.6, 0.68, -5.5}, 0, f.Sheet(10)),
	s.Times(6, function(i)
		return s.Box({0.3, 0.12 + i * 7 % 4 * 0.1, 0.2},
			{-0.15 - i % 3 * 0.05 - (i > 2 and 1.4 + i * 0.2 or 0), i > 2 and 0 or 0.68, -5.85 + i % 2 * 0.3},
			c.PaperEdge, { topColor = c.Paper, turn = {0, i * 25, 0} })
	end),
	s.At({-3.6, 0, -6.2}, 0, Yard.Barrel(1)),
	s.At({-3.8, 0, -5.2}, 70, Shore.Creel()),
	s.At({-3.8, 0.4, -5.2}, 95, Shore.Creel()),
	s.At({-4.42, 1.6, -3.4}, 90, Shore.Lifebelt()),
	s.At({0, 0, -3}, 0, f.RoundRug(1.2, 2)),
	s.Block({1, 1, 2.4}, {3.8, 0, -3}),
	s.Rod({{3.8, 1.5, -4.6}, {3.8, 0.6, -3.6}, {3.8, 0.55, -2.6}, {3.8, 1.4, -1.5}}, 0.02, c.Sand),
	s.Ball({0.8, 0.35, 2}, {3.8, 0.66, -3.05}, c.ClothYellow),
	s.Pair(function(side) return s.Post(0.06, 1.6, {3.8, 0, -3.05 + side * 1.55}, c.WoodDark) end),
	s.Times(3, function(i) return s.Rod({{-4.1, 0, -1 - i * 0.25}, {-4.42, 2.3, -1 - i * 0.3}}, 0.018, c.WoodLight) end),
	s.At({1.5, 2.1, -6.92}, 0, {
		s.Ball({0.8, 0.26, 0.1}, {-0.7, 0.25, 0}, c.Steel, { topColor = c.RoofBlue }),
		s.Cut({{0, 0}, {0.22, -0.16}, {0.22, 0.16}}, 0.04, {-0.35, 0.25, 0}, c.RoofBlue),
	}),
	s.At({2.2, 0, -0.7}, 10, Yard.Crate(1)),
	s.At({1.5, 0, -0.6}, 0, Yard.Bucket()),
	s.Times(3, function(i)
		return s.Turned({{0.3 - i * 0.04, 0}, {0.36 - i * 0.04, 0.04}, {0.3 - i * 0.04, 0.08}, {0.24 - i * 0.04, 0.04}},
			{-2.6, i * 0.06 - 0.06, -0.9}, c.Sand)
	end),
	s.At({-2.9, 0, -3.2}, 70, f.Armchair(c.RoofBlueDark)),
	s.At({-2.8, 0, -2.2}, 0, f.Stool()),
	s.At({-2.8, 0.4, -2.2}, 0, f.Kettle()),
})

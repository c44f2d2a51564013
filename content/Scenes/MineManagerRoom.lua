-- Inside the Cobbs': Winnie's towels, Ulf's helmets, and not one dark corner.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('MineManagerRoom', {
	floor = 'planks', floorColor = '#A3805C', wall = '#DCE4DC', wainscot = '#6C7A8C', trim = '#4E5560',
	curtain = '#9CCDB8', doors = {3.6}, lamps = { {0, -5.5}, {-3.5, -2}, {3.5, -2} },
	s.At({0.6, 0, -7}, 0, f.Hearth()),
	s.Times(4, function(i) return s.At({i * 0.4 - 0.4, 1.14, -6.45}, 0, f.Candle()) end),
	s.At({-2.7, 0, -7}, 0, f.Shelves(2.6, 4, f.Helmet, c.WoodDark)),
	s.At({4.5, 0, -3.8}, -90, f.Shelves(2.6, 4, f.Towels, c.White)),
	s.At({0.6, 0, -4.4}, 0, Street.Rug(2), 1.3),
	s.At({-0.9, 0, -5}, 50, f.Armchair('#6C7A8C'), 1.35),
	s.At({2.1, 0, -5.1}, -50, f.Armchair('#9CCDB8')),
	s.At({-3.5, 0, -3.4}, 90, f.Table(1.5, 0.9)),
	s.At({-3.5, 0.68, -3.1}, 0, f.Kettle()),
	s.Times(3, function(i)
		return s.Ball(0.08, {-3.6 + i % 2 * 0.2, 0.74, -4.1 + i * 0.15}, s.Nth({c.Rust, c.Steel, c.Gold}, i), { shine = 0.8 })
	end),
	s.At({-4.5, 1.7, -3.4}, 90, f.Tools(3)),
	s.Pair(function(side)
		return s.Times(2, function(i) return s.At({side * 4.05, 0, i == 1 and -0.6 or -6}, 0, Street.Lantern(), 1.5) end)
	end),
	s.Rod({{2, 1.9, -6.8}, {2.8, 1.9, -6.8}}, 0.012, c.Sand),
	Yard.Cloth(0.12, 0.4, {2.4, 1.9, -6.8}, c.ClothRed), -- the other sock
})

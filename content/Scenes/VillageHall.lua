-- Inside the hall: Pell's long table, where every motion is carried, and Toni's pigeonholes.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('VillageHall', {
	floor = 'tiles', floorColor = '#C9A6A0', wall = c.PlasterRose, wainscot = '#7A5A72', curtain = '#7A4A6E',
	windows = {-1.6, 1.6}, doors = {4.4}, lamps = { {0, -5}, {-4, -6} },
	s.Box({1.5, 0.015, 3.6}, {0, 0, -2.7}, '#9C4A55'),
	s.At({0.4, 0, -5.6}, 0, f.Table(4.6, 1.2, '#7A4A6E')),
	s.Times(4, function(i)
		return {
			s.At({i * 1.15 - 2.5, 0.69, -5.5}, 0, f.Sheet(i * 17)),
			i ~= 2 and s.At({i * 1.15 - 2.5, 0, -6.5}, 0, Street.Chair())
				or s.At({-0.1, 0, -6.75}, 0, f.Armchair('#7A4A6E'), 1.15),
		}
	end),
	s.At({0.4, 0.69, -5.7}, 0, f.Candle()),
	s.Post(0.07, 0.1, {0.15, 0.69, -5.3}, c.Red),
	s.Post(0.03, 0.2, {0.15, 0.69, -5.3}, c.WoodDark), -- the stamp
	s.At({0, 1.8, -9}, 0, f.Picture(0.9, 1.1, '#4A4468', '#7A4A6E')),
	s.At({-4, 0, -9}, 0, f.Shelves(2.5, 5, f.Letters, c.WoodLight)),
	s.Times(7, function(i) return s.Box({0.025, 2.1, 0.36}, {i * 0.31 - 5.24, 0.15, -8.8}, c.WoodLight) end),
	s.At({-4.2, 0, -6.4}, 0, f.Counter(2.2, c.ClothBlue)),
	s.Times(3, function(i)
		return s.Box({0.3, 0.12 + i % 2 * 0.14, 0.26}, {i * 0.5 - 5.3, 0.8, -6.4}, c.WoodLight, { turn = {0, i * 20, 0} })
	end),
	s.At({-4.9, 0, -5.4}, 0, Yard.Sack(1)),
	s.At({5.5, 0, -5.5}, -90, f.Shelves(2.6, 4, f.Books, c.WoodDark)),
	s.Pair(function(side)
		return { s.At({side * 4.9, 0, -2.6}, -side * 90, Street.Bench(1)), s.At({side * 4.9, 0, -0.7}, 0, f.Plant(side + 2)) }
	end),
})

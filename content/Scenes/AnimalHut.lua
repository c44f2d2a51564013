-- Inside Fenn's stable: six stalls.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('AnimalHut', {
	floor = 'straw', floorColor = '#B3925F', wall = '#D9CFAE', wainscot = c.ClothGreen, trim = c.WoodDark,
	windows = {-3, 3}, curtain = c.Sand, lamps = { {-3, -4}, {3, -4} },
	s.Times(5, function(i) return s.At({i * 2 - 6, 0, -8}, 0, f.Partition(2.8, c.ClothGreen)) end),
	s.Times(6, function(i)
		return {
			s.At({i * 2 - 7, 0, -8}, 0, f.Manger()),
			s.Ball({1.4, 0.16, 1.5}, {i * 2 - 7, 0, -6.3}, c.RoofStraw, { puff = 0.05, puffSize = 0.12, seed = i }),
		}
	end),
	s.At({-5.2, 0, -1}, 0, Yard.Bale()),
	s.At({-5.2, 0, -1.7}, 4, Yard.Bale()),
	s.At({-5.2, 0.5, -1.3}, 80, Yard.Bale()),
	s.At({-5.2, 1, -1.3}, 40, Yard.Hen(2)),
	s.At({5.5, 0, -2.6}, 90, Yard.Trough()),
	s.At({4, 0, -0.9}, 20, Yard.Barrow()),
	s.At({-6, 1.6, -3.4}, 90, f.Tools(4)),
	s.At({-3.9, 0, -4.8}, 0, Yard.Bucket()),
	s.At({-3.2, 0, -4.6}, 0, f.Stool()),
	s.Pair(function(side) return s.At({side * 2, 1.25, -5.2}, 0, Street.Lantern()) end),
})

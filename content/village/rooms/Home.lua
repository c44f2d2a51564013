-- Inside the player's house: one room, then a parlour, then a nursery. What can be used or changed
-- comes with village/Additions.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'
local key, number = ...

local level = tonumber(number)
local side, back = v[key].size[1] / 2 + 1, -v[key].size[2] - 2

Room(key, { floor = 'planks', floorColor = '#C79B68', wall = c.Plaster, wainscot = c.Door, curtain = c.ClothRed, way = Ways.OutOfHome,
	windows = level == 1 and {2.3} or {side - 1.2, -2.9}, lamps = { {-side + 1, back + 1.5}, {side - 2, back / 2} },
	s.At({side, 1.75, back + 1.3}, -90, f.Picture(0.8, 0.55, '#4A4468', c.LeafDark)), s.At({side - 0.5, 0, -0.55}, 0, f.Plant(level)),
	s.At({-side, 1.7, -1.6}, 90, f.Tools(3)),
	level >= 2 and s.At({side, 1.75, -2.6}, -90, f.Picture(0.6, 0.75, c.Sky, c.Wheat)) or {},
	level == 3 and s.Times(7, function(i) return s.Plate(0.06, 0.02, {0.8 + i * 0.35, 2 + ({0, 0.12, 0.15, 0.1, -0.1, -0.08, 0.16})[i], back}, c.Gold, { glow = 0.3, sides = 5 }) end) or {},
})

-- Inside the player's barn. Its troughs, beds and machines come with village/Additions.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'
local key = ...

local side, back = v[key].size[1] / 2 + 1, -v[key].size[2] - 2

Room(key, {
	floor = 'straw', floorColor = '#B3925F', wall = '#DEC29A', wainscot = '#BE5544',
	trim = c.WoodDark, curtain = c.Sand, way = Ways.OutOfHome,
	windows = {-side / 2, side / 2},
	lamps = { {-side / 2, back / 2}, {side / 2, back / 2} },
	s.At({-side, 1.7, -1.8}, 90, f.Tools(4)),
	s.At({0, 1.8, back + 0.2}, 0, Street.Lantern(), 1.3),
	s.At({side - 0.7, 0, -0.5}, 0, Yard.Bale()),
	s.At({side - 0.7, 0.5, -0.5}, 0, Yard.Bucket()),
})

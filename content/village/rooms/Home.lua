-- Inside the player's house: one room, then a parlour, then a nursery. What can be used or changed
-- comes with village/Additions.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local comforts = Include 'models/rooms/Comforts'
local Room = Include 'land/Room'
local Ways = Include 'land/Ways'
local key = ...

local plan = Include('village/rooms/HomePlan')(key)
local side, back = plan.side, plan.back

local function On(place, shapes) return s.At({place[1], 0, place[2]}, place[3] or 0, shapes) end
local function West(y, z, shapes) return s.At({side, y, z}, -90, shapes) end
local function East(y, z, shapes) return s.At({-side, y, z}, 90, shapes) end

local function Parlour()
	return { On({plan.hearth, back}, comforts.Fireside()), On(plan.armchair, f.Armchair(c.ClothGreen)),
		On({plan.armchair[1] - 0.55, plan.armchair[2] + 0.65}, comforts.FloorLamp()),
		On({0, -1.9, 90}, comforts.RagRug(2, 1.1, 0)), On({2.7, -0.4}, comforts.BootBench()) }
end

local function Kitchen()
	return {
		East(0, plan.sink, comforts.Sink(1.8, c.Door)),
		On({2 - side, back + 1.4}, comforts.RagRug(2, 0.8, 2)),
		s.At({1.45 - side, 2, back}, 0, comforts.Pans(3 + plan.level // 3 * 2)),
		East(1.75, plan.sink + 2.1, f.Picture(0.6, 0.75, c.Sky, c.Wheat)),
	}
end

local function Nursery()
	return {
		West(1.8, -4.6, comforts.Stars()),
		On({4.4, -3.7}, f.RoundRug(0.95, 1)),
		On({side - 0.65, -2.9, 200}, comforts.RockingHorse()),
		On({4.2, -3.4}, comforts.Bricks()),
		On({2.55, -3.8}, f.Plant(1)),
	}
end

local rooms = {
	function() return On({side - 0.5, -0.55}, f.Plant(1)) end,
	function()
		return { Parlour(), Kitchen(), On({side - 0.5, -0.5}, f.Plant(2)), On({-2.73, back + 0.35}, comforts.Logs()) }
	end,
	function() return { Parlour(), Kitchen(), Nursery(), On({0.45 - side, -4.4}, f.Plant(2)) } end,
}

Room(key, {
	floor = 'planks', floorColor = '#C79B68', wall = c.Plaster,
	wainscot = c.Door, curtain = c.ClothRed, way = Ways.OutOfHome,
	windows = plan.windows, eastWindows = { plan.sink },
	lamps = { {-side + 1, back + 1.5}, {side - 2, back / 2}, plan.hearth and {plan.hearth, back + 1.6} },
	West(1.75, back + 1.3, f.Picture(0.8, 0.55, '#4A4468', c.LeafDark)),
	East(1.7, -1.6, f.Tools(3)),
	rooms[plan.level](),
	objects = plan.hearth and comforts.HandsOfClock(plan.hearth, back),
})

-- The travel points of the village and its rooms. An object of the same name gives the place where there is one.
local v = require 'shared/Village'

local FAST_TRAVEL = 351 -- the flag that lights the stone lanterns
local names = {
	Ft_Area_001_01 = 'MAP_Square', Ft_Area_001_02 = 'MAP_Beach', Ft_Area_001_03 = 'MAP_Tops',
	Ft_Area_001_04 = 'MAP_Inkwell', Ft_my_house_01 = 'MAP_TRAVEL_HOME',
}

local function Point(key, map, position, yaw, object)
	local hasLantern = key:match '^Ft_Area_001' or key:match '^Ft_my_house_0[1-3]'
	Row(key) {
		partmapID = map, position = position, rotate = yaw, travelPointObject = object,
		debug_name = key, sub_area = 'Default', viewNameID = names[key],
		menu_icon_type = key == 'Ft_my_house_01' and 1 or 0,
		eventFlag = hasLantern and FAST_TRAVEL or 0,
		sound_area = map == 'Area_001' and 'SoundDefault' or 'House',
		wait = map == 'Area_001' and 1 or 0,
		wait_position = {position[1] + 1.8, position[2], position[3] + 0.6},
	}
end
local function Outside(key, x, z, yaw) Point(key, 'Area_001', {x, v.LevelAt(x, z), z}, yaw, key) end
local function Inside(key, room, x, z, yaw, object)
	Point(key, room, {v.RoomOrigin[1] + x, v.RoomOrigin[2], v.RoomOrigin[3] + z}, yaw, object)
end

for _, point in ipairs(v.Points) do Outside(table.unpack(point)) end

for _, buildings in ipairs { v.Buildings, v.House, v.Barn } do
	for _, building in ipairs(buildings) do
		Outside(building.outside, building.door[1], building.door[2] + v.Doorstep, 0)
		Inside(building.inside, building.key, 0, -v.Doorstep, 180, building.inside)
	end
end
Outside('Ft_house_12', -67, -2.5, 0) -- Otto's wagon has no room

for level, house in ipairs(v.House) do
	Inside(house.inside .. '_bed', house.key, house.bed[1], house.bed[2], v.GetsUpFacing)
	Inside('Ft_endroll_room_0' .. level, house.key, 0, -3, 0)
end

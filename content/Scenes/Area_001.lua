-- Dellby: its land and districts, the ways into it, and what the rest of the game adds.
local land = Include 'village/Kit'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'

local points = {}
for i, point in ipairs(v.Points) do
	local key, x, z, yaw = table.unpack(point)
	points[i] = Object(key) { position = land.On(x, z), rotation = {0, yaw, 0}, Ways.Arrival() }
end

Object 'Area_001' { PartMapRoot { partMap = 'Area_001' },
	Copy 'Assets/village/Scenery.lua',
	Object 'TravelPoints' (points),
	Object 'MyHousePos' { position = land.On(table.unpack(v.House.door)) },
	Object 'MyAnimalHousePos' { position = land.On(table.unpack(v.Barn.door)) },
	(Include 'village/Additions')('Area_001'),
}

-- The map that each point lies in: the village unless it is a room. Numbers 1 to 3 are for the house by its level,
-- 4 to 6 for the barn. The places themselves come with the maps.
local rooms = {}
for level = 1, 3 do
	local house, barn = 'PCRoom_Lv' .. level, 'PCRanch_Lv' .. level
	rooms['Ft_my_room_0' .. level], rooms['Ft_my_room_0' .. level + 3] = house, barn
	rooms[('Ft_my_room_0%d_bed'):format(level)], rooms['Ft_endroll_room_0' .. level] = house, house
end
for number = 1, 11 do
	rooms[('Ft_room_%02d'):format(number)] = PartMap.VillageHall + number - 1
end
rooms.EnterMine = 'MineRoot'

for key, uid in pairs(FastTravel) do
	if uid > 0 then Row(key) { partmapID = rooms[key] or 'Area_001', debug_name = key } end
end

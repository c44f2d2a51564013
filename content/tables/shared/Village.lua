-- Where things are in the village, for its tables and its scenes. Places are the world's x and z in metres:
-- north is -z, east is -x.
local Village = {}

-- The heights of the three levels that one walks on.
Village.Dell, Village.Strand, Village.Tops = 2, 0.6, 7
function Village.LevelAt(x, z) return z < -40 and Village.Tops or z > 37 and Village.Strand or Village.Dell end

-- A building is centred on its door, which faces south, and reaches north from it. `road` is the z at which its
-- path ends. The doors of the village are numbered in this order.
Village.Buildings = {
	{ key = 'VillageHall', door = {-44, -11}, size = {9, 7}, road = -8 },
	{ key = 'NewspaperShop', door = {-36, 18}, size = {6, 5}, road = 21 },
	{ key = 'SouvenirShop', door = {-52, 18}, size = {6, 5}, road = 21 },
	{ key = 'FishermanRoom', door = {-40, 43}, size = {7, 5}, road = 45 },
	{ key = 'Restaurant', door = {-54, -10}, size = {8, 6}, road = -8 },
	{ key = 'GeneralShop', door = {-34, -10}, size = {7, 5}, road = -8 },
	{ key = 'CraftShop', door = {-18, -3}, size = {8, 6}, road = 0.5 },
	{ key = 'AnimalShop', door = {-3, 18}, size = {7, 5}, road = 21 },
	{ key = 'AnimalHut', door = {-15, 18}, size = {10, 6}, road = 21 },
	{ key = 'FarmerRoom', door = {-18, -27}, size = {9, 6}, road = -24 },
	{ key = 'MineManagerRoom', door = {-36, -55}, size = {7, 5}, road = -52 },
}
for number, building in ipairs(Village.Buildings) do
	building.outside, building.inside = ('Ft_house_%02d'):format(number), ('Ft_room_%02d'):format(number)
	Village[building.key] = building
end

-- One gets up with one's back to the machine and the sofa, or a key pressed too often would use them.
Village.GetsUpFacing = -55

-- The player's house and barn grow around their doors. `bed` is where one stands beside it, within the room.
Village.House = { door = {54, -5}, road = 0 }
Village.Barn = { door = {71, -5}, road = 0 }
for level, size in ipairs { {5, 4}, {8, 5}, {10, 7} } do
	Village.House[level] = {
		key = 'PCRoom_Lv' .. level, door = Village.House.door, size = size,
		outside = 'Ft_my_house_0' .. level, inside = 'Ft_my_room_0' .. level,
		bed = {size[1] / 2 - (level < 3 and 1.5 or 2.8), -size[2] - 0.4},
	}
	Village['PCRoom_Lv' .. level] = Village.House[level]
end
for level, size in ipairs { {7, 6}, {10, 7}, {12, 8} } do
	Village.Barn[level] = { key = 'PCRanch_Lv' .. level, door = Village.Barn.door, size = size,
		outside = 'Ft_my_house_0' .. level + 3, inside = 'Ft_my_room_0' .. level + 3 }
	Village['PCRanch_Lv' .. level] = Village.Barn[level]
end

-- Every room has the middle of its doorway here, well away from the village, and reaches north from it.
Village.RoomOrigin = {0, 0, 300}
Village.Doorstep = 1.5 -- how far from a door one arrives, on either side

-- Travel points under the open sky: x, z, and the yaw that the player arrives with.
Village.Points = {
	{ 'Ft_newgame', 40, 0, 90 },
	{ 'Ft_testmode', 40, 0, 90 },
	{ 'Ft_Area_001_01', -44, 0, 0 },
	{ 'Ft_Area_001_02', -30, 46, 0 },
	{ 'Ft_Area_001_03', -8, -52, 0 },
	{ 'Ft_Area_001_04', 27, -52, 0 },
	{ 'Ft_honesty_01', 38, -1, 180 },
	{ 'Ft_hotspring_01', -20, -54, 0 },
	{ 'Ft_Front_Mine', -50, -61, 0 },
	{ 'Ft_FishingTournament_01', -20, 48, 0 },
	{ 'Ft_FishingTournament_02', -20, 48, 0 },
	{ 'Ft_FishingTournament_03', -20, 48, 0 },
	{ 'Ft_Fes_EnteringPos_00', 31, 9, 0 },
	{ 'Ft_Fes_EnteringPos_01', -26, 46, 90 },
	{ 'Ft_Fes_EnteringPos_10', -33, -2, 270 },
}

return Village

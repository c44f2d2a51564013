-- The views behind the title. Each looks at a place (x and z) at an hour, from `turn` degrees beside due south.
local v = Include 'tables/shared/Village'

local function Door(building, turn, hour, distance)
	return { building.door[1], building.door[2] - 1, turn = turn, hour = hour, distance = distance or 22 }
end

local views = {
	Default = { -44, -8, turn = 8, hour = 9, distance = 30 },
	DellbyEntrance = { -78, -3, turn = 40, hour = 8 },
	DellbyBridge = { 12, 0, turn = 18, hour = 10, distance = 22 },
	VillageHall = Door(v.VillageHall, -14, 11, 22),
	NewspaperShop = Door(v.NewspaperShop, -20, 8),
	LargeFarmstead = { -36, -31, turn = -25, hour = 15, pitch = 24 },
	FarmersHouse = Door(v.FarmerRoom, 20, 7),
	Restaurant_01 = Door(v.Restaurant, 10, 12),
	Restaurant_02 = Door(v.Restaurant, 18, 19),
	SouvenirShop_01 = Door(v.SouvenirShop, 18, 10),
	SouvenirShop_02 = Door(v.SouvenirShop, -22, 17),
	HotSpring = { -20, -59, turn = 12, hour = 17, distance = 20 },
	CraftShop = Door(v.CraftShop, -24, 14),
	NPCFarm = { -11, 22, turn = 14, hour = 9, distance = 28 },
	AnimalShop = Door(v.AnimalShop, -20, 15),
	FriedEggPond = { 28, -14, turn = -18, hour = 10, pitch = 22 },
	CalabashPond = { -71, 15, turn = 15, hour = 16, pitch = 22 },
	DellbyBeach = { -22, 45, turn = -28, hour = 13 },
	FishermansHouse = Door(v.FishermanRoom, -16, 16),
	MineEntrance = { -50, -63, turn = -14, hour = 11, distance = 22 },
	Waterfall = { 12, -60, turn = 0, hour = 12, height = 7, distance = 26 },
	SuspensionBridge = { 12, -52, turn = 10, hour = 15, distance = 24 },
	AshveilSpring = { 29, -56, turn = -10, hour = 18, distance = 20, pitch = 22 },
	NightSky_Beach = { -49, 59, turn = 157, hour = 22, pitch = -3, height = 3.6, distance = 14 },
}
for level = 1, 3 do
	views['PCHouse_Lv' .. level] = Door(v.House, -30 + level * 12, 5 + level * 3, 20 + level * 2)
	views['PCRanch_Lv' .. level] = Door(v.Barn, 34 - level * 12, 6 + level * 3, 20 + level * 2)
end

for key, view in pairs(views) do
	local x, z, distance, pitch, yaw = view[1], view[2], view.distance or 26, view.pitch or 16, 180 + view.turn
	local level, y = distance * math.cos(math.rad(pitch)),
		(view.height or v.LevelAt(x, z) + 2) + distance * math.sin(math.rad(pitch))
	local row = { name = key }
	for field, value in pairs {
		cameraPosition = {x - level * math.sin(math.rad(yaw)), y, z - level * math.cos(math.rad(yaw))},
		cameraRotation = {pitch, yaw, 0},
		time = view.hour, near = 1, far = 300, focus_distance = distance,
		focal_length = 46, threshold = 0.93, intensity = 0.22,
	} do
		row[field], row[field .. '_4_3'] = value, value
	end
	row.fov, row.fov_4_3 = 33, 41  -- a narrow screen shows nearly as much across
	Row(key)(row)
end

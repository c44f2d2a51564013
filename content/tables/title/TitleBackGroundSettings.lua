-- The further the story has come, the more of the valley the title shows: each row draws from eight views that
-- follow one another in this list.
local views = {
	'Default', 'DellbyBridge', 'PCHouse_Lv1', 'VillageHall',
	'FriedEggPond', 'Restaurant_01', 'CraftShop', 'DellbyEntrance',
	'NewspaperShop', 'FarmersHouse', 'AnimalShop', 'NPCFarm', 'SouvenirShop_01',
	'LargeFarmstead', 'FishermansHouse', 'DellbyBeach', 'CalabashPond',
	'Restaurant_02', 'MineEntrance', 'SouvenirShop_02', 'Waterfall',
	'HotSpring', 'SuspensionBridge', 'AshveilSpring', 'NightSky_Beach',
}

-- The tutorial ends with the stamp; then come the ten chapters.
local told = { [0] = 0, 214, 201, 202, 203, 204, 205, 206, 207, 208, 209, 210 }

for row, flag in pairs(told) do
	Row(row) {
		flag = flag,
		useSettings = table.move(views, 1 + row * (#views - 8) // 11, 8 + row * (#views - 8) // 11, 1, {}),
	}
end

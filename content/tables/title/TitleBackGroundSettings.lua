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

for row = 0, 11 do
	Row(row) { useSettings = table.move(views, 1 + row * (#views - 8) // 11, 8 + row * (#views - 8) // 11, 1, {}) }
end

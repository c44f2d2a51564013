-- The further the story has come, the more of the valley the title shows: each row draws from eight views. Those of
-- the player's house and barn grow with them; the others follow one another in this list.
local views = {
	'Default', 'DellbyBridge', 'VillageHall',
	'FriedEggPond', 'Restaurant_01', 'CraftShop', 'DellbyEntrance',
	'NewspaperShop', 'FarmersHouse', 'AnimalShop', 'NPCFarm', 'SouvenirShop_01',
	'LargeFarmstead', 'FishermansHouse', 'DellbyBeach', 'CalabashPond',
	'Restaurant_02', 'MineEntrance', 'SouvenirShop_02', 'Waterfall',
	'HotSpring', 'SuspensionBridge', 'AshveilSpring', 'NightSky_Beach',
}

-- The tutorial ends with the stamp; then come the ten chapters.
local told = { [0] = 0, 214, 201, 202, 203, 204, 205, 206, 207, 208, 209, 210 }

for row, flag in pairs(told) do
	local seen = { 'PCHouse_Lv' .. 1 + row // 4 }
	if row > 3 then seen[2] = 'PCRanch_Lv' .. (row - 1) // 3 end
	local count = 8 - #seen
	local first = 1 + row * (#views - count) // 11
	Row(row) { flag = flag, useSettings = table.move(views, first, first + count - 1, #seen + 1, seen) }
end

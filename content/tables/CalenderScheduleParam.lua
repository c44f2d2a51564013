Row 'player_birthday' { type = 'Birthday' }
Row 'child_birthday' { type = 'Birthday' }
Row 'wedding' { type = 'Wedding' }
Row 'harvest_fes_story' { type = 'StoryHarvestFes' }

-- The villagers' own dates stand in their notes.
for key in pairs(CalenderScheduleParam) do
	local who = key:match '^(%u%l%l_.+)_birthday$'
	if who then
		Row(key) { type = 'Birthday', param = who }
	end
end

-- The judges come in the middle of every season. The other contests have no day yet.
for contest = 0, 5 do
	local key = 'Tournament_0' .. contest
	Row(key) { type = key, day = contest == 0 and 14 or 0 }
end

-- A festival closes each season, under a clear sky.
for season = 1, 4 do
	Row('Festival_0' .. season - 1) {
		month = season, day = 24, type = 'Tournament_1' .. season,
		fix_weather = { { area = 'Default', weather = 'Sunny' } },
	}
end

Row 'Sale_00_00' { type = 'ShopSale', shop_param = 'SHOP_ITEM' }
Row 'Sale_00_01' { type = 'ShopSale', shop_param = 'SHOP_ANIMAL' }
Row 'Sale_00_02' { type = 'ShopSale', shop_param = 'SHOP_CRAFT' }

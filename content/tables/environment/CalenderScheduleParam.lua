local festivals = Include 'festivals/All'

local function Icon(number) return ('icon_calender_001_%02d'):format(number) end
local function Hours(from, to) return { {}, { idx_0 = from * 60, idx_1 = (to or 0) * 60 } } end

Row 'player_birthday' { type = 'Birthday', title = 'CALENDER_YOUR_BIRTHDAY' }
Row 'child_birthday' { type = 'Birthday', title = 'CALENDER_CHILD_BIRTHDAY' }
Row 'wedding' { type = 'Wedding', icon_path = Icon(0) }
Row 'harvest_fes_story' {
	type = 'StoryHarvestFes', title = 'CALENDER_harvest_fes_story', icon_path = Icon(1),
	arg_num = Hours(festivals.LadleNight.hours[1]),
}

-- The villagers' own dates stand in their notes.
local names = { Chf_M = 'NAME_Toni', Chf_F = 'NAME_Toni' }
for _, person in ipairs(Include 'people/All') do names[person.numbered] = 'NAME_' .. person.id end
for key in pairs(CalenderScheduleParam) do
	local who = key:match '^(%u%l%l_.+)_birthday$'
	if who then
		Row(key) { type = 'Birthday', param = who, title = 'CALENDER_BIRTHDAY_OF', title_arg = names[who],
			icon_path = rawget(UIAssetPath, 'ICON_NPC_' .. who) }
	end
end

-- The first three Saturdays have a contest, each once the story has opened it.
for number, contest in ipairs {
	{ day = 14, flag = 1992, to = 16 }, { day = 7, flag = 1991, to = 12 }, { day = 21, flag = 1993, to = 16 },
} do
	local key = 'Tournament_0' .. number - 1
	Row(key) {
		type = key, day = contest.day, enable_flag = { contest.flag }, title = 'CALENDER_' .. key,
		icon_path = Icon(1 + number), arg_num = Hours(10, contest.to),
	}
end
for number = 3, 5 do
	Row('Tournament_0' .. number) { type = 'Tournament_0' .. number }
end

-- A festival closes each season, under a clear sky.
for season = 1, 4 do
	local key = 'Festival_0' .. season - 1
	Row(key) {
		month = season, day = 24, type = 'Tournament_1' .. season, title = 'CALENDER_' .. key,
		icon_path = Icon(4 + season), arg_num = Hours(festivals[season].hours[1]),
		fix_weather = { { area = 'Default', weather = 'Sunny' } },
	}
end

for number, shop in ipairs { 'SHOP_ITEM', 'SHOP_ANIMAL', 'SHOP_COOKING' } do
	Row('Sale_00_0' .. number - 1) {
		type = 'ShopSale', shop_param = shop, title = 'CALENDER_SALE_' .. shop, icon_path = Icon(9),
	}
end

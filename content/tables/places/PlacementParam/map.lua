-- What the map shows only at times.
local works = Include 'goods/Works'

-- The house and the barn, each at its highest level. The smallest house stands from the start.
local function Levels(key, flags, firstStands)
	for level = 1, 3 do
		local conditions = {}
		if level > 1 or not firstStands then
			table.insert(conditions, { type = 'FlagGreater', param0 = flags[level], param1 = 1 })
		end
		for higher = level + 1, 3 do
			table.insert(conditions, { type = 'FlagEqual', param0 = flags[higher], param1 = 0 })
		end
		Row(key:format(level)) { condition = conditions }
	end
end
Levels('PC_Room_lv%d_Hedge_Map', works.house.flags, true)
Levels('PCRanch_Lv%d_Map', works.barn.flags, false)

for i, season in ipairs { 'Spring', 'Summer', 'Autumn', 'Winter' } do
	Row(season .. 'Festival_Map') { condition = { {
		type = 'ValidCalenderSchedule', param0 = CalenderScheduleParam['Festival_0' .. i - 1], param1 = -1, param2 = -1,
	} } }
end

local days = Include 'people/village/Days'

local function Hours(key, from, till, ...)
	Row(key) { time = from * 10000 + till, probability = 100, condition = { ... } }
end
local NO_FESTIVAL = { type = 'Flag0', param0 = Include('festivals/All').CELEBRATING }
local NOT_WINTER = { type = 'Season', param0 = 0, param1 = 1, param2 = 2 }
local function Since(flag) return { type = 'Flag1', param0 = flag } end

-- Indoors: while people are up, while shops are open, while the inn is.
Hours('Param_1', days.MORNING, days.NIGHT)
Hours('Param_2', 900, 1700)
Hours('Param_3', 1100, 2100)

-- The Night Office's desk is never closed. The clerk waits in the player's field, moves to the Inkwell with the rope
-- bridge, and then unpacks his moths.
local DEED_READ_OUT, ROPE_BRIDGE_BUILT, BOTTLES_UNPACKED = 405, 223, 224
Hours('NpcGen_np_god_01_02', 0, 0, Since(DEED_READ_OUT), { type = 'Flag0', param0 = ROPE_BRIDGE_BUILT })
Hours('NpcGen_np_god_01_01', 0, 0, Since(ROPE_BRIDGE_BUILT))
for _, moth in ipairs { 'aut', 'est', 'vel' } do
	Hours(('NpcGen_cl_%s_01_01'):format(moth), 0, 0, Since(BOTTLES_UNPACKED))
end

Hours('NpcGen_np_dcj_01_01', 800, 1800, days.DRY, NO_FESTIVAL)
Hours('NpcGen_unq_13_01_01', 900, 1700, days.OnWeekday 'Tuesday')
Hours('NpcGen_unq_13_01_02', 900, 1700, days.OnWeekday 'Friday')

-- Trippers come with the bus, on fine weekends.
Hours('NpcGen_mb_vil01_01', 1000, 1600, days.DRY, days.OnWeekday 'Saturday')
Hours('NpcGen_mb_tur01_01', 1100, 1700, days.DRY, days.OnWeekday 'Sunday')
Hours('NpcGen_mb_vil10_02', 1100, 1600, days.DRY, days.OnWeekday 'Saturday')

-- They eat on the square, or at the inn, where there are more of them when the bus has come. In winter those of the square
-- look at what is for sale.
Hours('Square_Table', 1100, 1700, days.DRY, NOT_WINTER)
Hours('Square_Stall', 1100, 1600, days.DRY, days.WINTER)
Hours('Inn_Lunch', 1130, 1800, NOT_WINTER)
Hours('Inn_WinterLunch', 1130, 1445, days.WINTER)
Hours('Inn_BusyLunch', 1200, 1500, { type = 'Week', param0 = 0, param1 = 5, param2 = 6 })

for _, contest in ipairs(Include 'contests/Crowds') do
	Hours('Contest_' .. contest.id, 900, contest.till,
		{ type = 'ValidCalenderSchedule', param0 = CalenderScheduleParam[contest.calendar], param1 = -1, param2 = -1 })
end

Hours('Village_Hens', 600, 2000, days.DRY, NO_FESTIVAL)

-- The shy bird of the Pinewood.
Row 'NpcGen_mb_anm01_01' { time = 6001800, probability = 60, condition = { days.DRY } }

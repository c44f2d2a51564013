-- What the player hears in each area: a tune by season, and the sounds of the place around it. Bad weather storms.
local HOME, NIGHT, RAIN, SPIRITS = 'BGM_001', 'BGM_007', 'BGM_008', 'BGM_017'
local BIRDS, WIND, STORM, CICADAS, CRICKETS, FOREST, ROOM, VILLAGE =
	'ENV_001', 'ENV_002', 'ENV_004', 'ENV_006', 'ENV_007', 'ENV_011', 'ENV_014', 'ENV_015'

local function Area(key, tune, night, rain, sounds, soundsOfNight)
	Row(key) {
		is_enable = 1,
		Bgm = { daytime = tune, night = night, daytime_bad = rain, night_bad = night },
		EnvBgm = { daytime = sounds, night = soundsOfNight, daytime_bad = STORM, night_bad = STORM },
	}
end

for season, area in pairs {
	Spring = { 'BGM_003', BIRDS, CRICKETS },
	Summer = { 'BGM_004', CICADAS, CRICKETS },
	Autumn = { 'BGM_005', WIND, CRICKETS },
	Winter = { 'BGM_006', WIND, WIND },
} do
	local tune, sounds, soundsOfNight = table.unpack(area)
	Area(season, tune, NIGHT, RAIN, sounds, soundsOfNight)
	Area('Mt_' .. season, tune, NIGHT, RAIN, FOREST, soundsOfNight)
	Area('God_fountain_' .. season, SPIRITS, SPIRITS, SPIRITS, FOREST, soundsOfNight)
end
Area('Village', 'BGM_009', NIGHT, RAIN, VILLAGE, CRICKETS)
Area('House', HOME, HOME, HOME, ROOM, ROOM)
Area('SoundDefault', HOME, HOME, HOME, VILLAGE, CRICKETS)  -- its tune is never heard: house or spring stand in

for _, festival in ipairs(Include 'festivals/All') do
	Area(festival.uid, festival.music, festival.music, festival.music, festival.sounds, festival.sounds)
end

-- Where the player is told a place's name: grandly at the first visit, which sets a flag, and then in passing.
local FIRST_VISITED = 1500
Row 'AreaDefault' { is_enable = 1, is_area_name = 1 }
for number, district in ipairs(require 'shared/Districts') do
	Row(district[1]) { is_enable = 1, is_area_name = 1, name = district[2], flag = FIRST_VISITED + number }
end

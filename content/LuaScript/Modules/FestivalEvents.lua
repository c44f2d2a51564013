-- The festivals and their events. Festival plays these, and content/festivals/ has their rows and grounds.
local festivals = {}

-- Flags: any festival is under way; today's has been announced; its opening scene is behind; its rockets are fired.
festivals.CELEBRATING, festivals.ANNOUNCED, festivals.OPENED, festivals.SPENT = 630, 631, 632, 633

-- The flag of a festival is set while it is under way. Its rows in the tables count from its uid.
for number, name in ipairs { 'HatDay', 'BigBangSupper', 'TheWeighing', 'SnowNeighbours', 'LadleNight' } do
	local uid = 30600 + 10 * number
	festivals[number] = {
		id = name, number = number, flag = 370 + number, uid = uid,
		events = { Announce = uid + 1, Join = uid + 2, Talk = uid + 3, Leave = uid + 4, Close = uid + 5, Travel = uid + 6 },
	}
end

return festivals

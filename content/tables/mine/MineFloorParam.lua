-- Floors grow larger and more treacherous with their tier. Each has four to seven veins, and four buried things or so.
local mine = require 'shared/Mine'

for i, section in ipairs(mine.sections) do
	local tier = section[1]
	Row(('MineParam_Home_section_%02d'):format(i)) {
		room_num = { 2, 2 + tier // 2 },
		midium_room_num = { 0, tier > 2 and 1 or 0 },
		aisle_num = { 2, 3 + tier // 2 },
		large_room_rate = tier > 1 and 0.05 or 0, roomExtendsRate = 0.9,
		bareVein = { 4, 8 }, bareVein_roomrate = 0.8, hideVein = { 3, 6 }, hideVein_roomrate = 0.8,
		traphole = { 0.5 * tier, 1 + tier },
		traphole_roomrate = 0.85, minFall = 1, maxFall = tier > 2 and 3 or 2, fallHpCost = 10,
		fallStoneRate = 0.015 + 0.01 * tier,
		fallStoneNum = { 2, 3 + tier // 2 },
		dodgeBonusRate = 0.5, dogeBonusTable = tier,
		ObstacleRate = 0.25, randomObstacleRate = 0.8, randomObstacle_num = { 5, 9 },
		assetgroup = 'Set_0' .. (section.set or tier),
		fishingSpot = 'Mine_Lake_00' .. math.max(1, tier - 1),
	}
end

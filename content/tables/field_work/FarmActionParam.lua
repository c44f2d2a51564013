-- A level costs what the row of its name says. Stroking is free.
local levels = require 'shared/WorkLevels'

for key, row in pairs(FarmActionParam) do
	if row > 0 then
		local level = tonumber(key:sub(-1))
		Row(key) {
			hp_cost = rawget(PlayerHpCost, key), speed = levels.speed[level],
			max_num_continuity = levels.tiles[level], flag = levels.flag[level],
		}
	end
end

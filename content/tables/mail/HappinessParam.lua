-- Flag 310 opens level 0, and each bottle the next.
local Story = require 'shared/Story'
local levels = {}
for level = 0, 7 do
	levels[level + 1] = { flag = 310 + level, one_day_limit_rate = 0.2, limit = Story.BottleLimit(level) }
end
Row 'HappinessDefault' { village_name = 'MAP_Village', village_icon = 'icon_area_001_00', Param = levels }

local mine = require 'shared/Mine'

local sections, flags = {}, {}
for i, section in ipairs(mine.sections) do sections[i], flags[i] = i - 1, section[2] end
Row 'Mine_Home_FloorParam' { floorParam = sections, openFlag = flags }

-- A vein takes four blows of its tier's hammer, less a point, so that its share of points for each ore never
-- leaves one too many. Gems lie buried, and have no veins.
local mine = require 'shared/Mine'

Row 'Stone' { itemid = 'Mtl_00_01', assets = 'Stone', hitPoint = 4, get_num_min = 1, get_num_max = 2, level = 1 }
for i, metal in ipairs(mine.metals) do
	Row(mine.Vein(metal.number)) { itemid = mine.Good(metal.number), assets = 'Ore_0' .. i, level = metal.level,
		hitPoint = 4 * mine.tiers[metal.level].damage - 1, get_num_min = 2, get_num_max = 3 }
end

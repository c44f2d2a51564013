-- A row a tier. Half of its veins are its first metal, and a quarter come from further up. Of what lies buried, a
-- quarter is gems and half is ore; the rest is stone.
local mine = require 'shared/Mine'

for level, tier in ipairs(mine.tiers) do
	local buried, veins, shallower = {}, {}, {}
	for _, gem in ipairs(tier.gems) do
		table.insert(buried, { item = mine.Good(gem), rate = 0.25 / #tier.gems, min = 1, max = 1 })
	end
	for _, metal in ipairs(tier.metals) do
		table.insert(buried, { item = mine.Good(metal), rate = 0.5 / #tier.metals, min = 1, max = 3 })
	end

	for _, metal in ipairs(mine.metals) do
		if metal.level < level then table.insert(shallower, metal.number) end
	end
	for _, metal in ipairs(shallower) do table.insert(veins, { ore = mine.Vein(metal), rate = 0.25 / #shallower }) end
	table.insert(veins, { ore = mine.Vein(tier.metals[1]), rate = 0.5 })
	table.insert(veins, { ore = mine.Vein(tier.metals[#tier.metals]), rate = level == 1 and 0.5 or 0.25 })

	Row('Mine_ItemSection0' .. level) { item_ratio = buried, ore_ratio = veins, Obstacle = 'Stone' }
end

-- A row a tier: mostly its ore comes down with the stones, and now and then a gem.
local mine = require 'shared/Mine'

for level, tier in ipairs(mine.tiers) do
	local finds = {}
	for _, gem in ipairs(tier.gems) do
		table.insert(finds, { item = mine.Good(gem), rate = 0.15 / #tier.gems, min = 1, max = 1 })
	end
	for _, metal in ipairs(tier.metals) do
		table.insert(finds, { item = mine.Good(metal), rate = 0.65 / #tier.metals, min = 1, max = 3 })
	end
	Row('Mine_DodgeBonus_0' .. level) { item_ratio = finds }
end

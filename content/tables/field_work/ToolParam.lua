-- What each kind of tool costs the player, by level where there are several rows, and the ground that it covers
-- when charged.
local levels = require 'shared/WorkLevels'
local costs = {
	Jorro = 'Watering', Hoe = 'Plow', Hammer = 'CrashStone', Axe = 'CutTree', Brush = 'Brushing', Milker = 'Milk',
	Scissors = 'Shear', Fork = 'Clean', Sickle = 'GrassCut_01', FishingRod = 'Fishing', Pickaxe = 'CrashStone',
}
local grounds = {
	Jorro = { 'Jorro_Lv1', 'Jorro_Lv2', 'Jorro_Lv3', 'Jorro_Lv4', 'Jorro_Lv5' },
	Hoe = { 'Hoe_Lv1', 'Hoe_Lv2', 'Hoe_Lv3', 'Hoe_Lv4', 'Hoe_Lv5' },
	Sickle = { 'Grass_Cut_Lv1', 'Grass_Cut_Lv2', 'Grass_Cut_Lv4', 'Grass_Cut_Lv5', 'Grass_Cut_Lv6' },
}

for key, row in pairs(ToolParam) do
	if row > 0 then
		local kind, level = key:match '^(%a+)_0(%d)$'
		local step, isOfField = tonumber(level), rawget(ToolParam, kind .. '_05')
		Row(key) {
			speed = isOfField and levels.speed[step] or 1, max_num_continuity = isOfField and levels.tiles[step] or 1,
			maxwater = kind == 'Jorro' and levels.water[step] or 0, damage = isOfField and levels.damage[step] or 0,
			multiple = not isOfField and kind ~= 'Fork' and step or 1,
			level = step, hp_cost = rawget(PlayerHpCost, costs[kind] .. '_0' .. level) or PlayerHpCost[costs[kind]],
			range = { table.unpack(grounds[kind] or {}, 1, step) },
			bobber = kind == 'FishingRod' and 'Bobber_0' .. level or 'None',
		}
	end
end

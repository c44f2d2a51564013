-- The first axe fells what grows near the farm and what the story asks for. Palms and the old pines of the Tops take
-- better ones.
local levels = { Plm = 2, Ded = 3 }

local function Group(key, kind, trees)
	Row(key) { TreePattern = { { pattern = kind .. '_1' } }, level = levels[kind] or 1, num = trees or 3 }
end

Group('Area_001_Tree_Group_01', 'Blf', 6)
for i, kind in ipairs { 'Blf', 'Plm', 'Apl', 'Pch', 'Org', 'Bnn', 'Ccn' } do
	Group('Area_002_Tree_Group_0' .. i, kind)
end
for i = 1, 2 do
	Group('Area_003_Tree_Group_0' .. i, 'Ded')
	Group('Area_003_Tree_Group_01_ForestArea_Switch_0' .. i, 'Cns')
end

-- A model for each level of the house; the first room has two columns. A piece without one is left out: the small
-- house has no sofa, and the first wall and floor are the room's own.
local flags = Include('goods/Works').furnitureFlags
local bare = { AnimalFood_None = true, Wall_01_01 = true, Floor_01_01 = true }

for key in pairs(FurnitureParam) do
	local paths = {}
	for column, level in ipairs { 1, 1, 2, 3 } do
		local isLeftOut = bare[key] or level == 1 and key:match '^Sofa'
		paths[column] = isLeftOut and '' or ('Assets/models/furniture/%s_Lv%d.prefab'):format(key, level)
	end
	Row(key) { template_path = paths, enable_flag = flags[tonumber(key:match '%d+$' or 1)],
		icon_path = 'ICON_FURNITURE_' .. key }
end

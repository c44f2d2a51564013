-- Every good of every family. byItem finds one by any of its keys in ItemParam.
local all = Include('goods/Goods').Family()
all.byItem = {}

for _, family in ipairs { 'Crops', 'Finds', 'Animals', 'Fish', 'Materials', 'Supplies', 'Tools', 'Dishes', 'Works' } do
	for _, good in ipairs(Include('goods/' .. family)) do
		all.Add(good)
		for _, item in ipairs(good.items) do all.byItem[item] = good end
	end
end

return all

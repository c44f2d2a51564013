-- Dishes of a recipe, one a quality. A recipe without ingredients stays unknown: nothing sets its flag.
local names = {}
for key, uid in pairs(ItemParam) do
	local level, name = key:match '^DishL[vV](%d)_(.+)$'
	if level == '1' then names[uid - 150002] = name end
end

for key, row in pairs(CookingParam) do
	if row > 0 then
		local recipe = tonumber(key:match '%d+')
		local dishes = {}
		for level, prefix in ipairs { 'DishLV1_', 'DishLV2_', 'DishLV3_', 'DishLv4_' } do
			dishes[level] = { item = rawget(ItemParam, prefix .. names[recipe]) or ItemParam['DishLV1_' .. names[recipe]] }
		end
		Row(key) {
			cooking_item = key, recipi_have_flag = 'Flag_2000', recipi_buy_flag = 'Recipi_' .. recipe, cooking = dishes,
		}
	end
end

-- A dish takes half an hour for each ingredient, and a tenth less with each step of practice.
for _, dish in ipairs(Include 'goods/Dishes') do
	local recipe = ItemParam[dish.items[1]] - ItemParam.DishLV1_00_01
	if recipe > 0 then
		local steps = {}
		for step, made in ipairs { 0, 5, 15, 30, 60 } do
			steps[step] = { num = made, time = 3 * #dish.ingredients * (11 - step), name = 'COOK_RANK_' .. step }
		end
		Row('cooking_' .. recipe) { GrownNumBonus = steps }
	end
end

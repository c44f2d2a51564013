-- The recipe of each dish: one of each ingredient. An ingredient scores its stars.
local all = Include 'goods/All'

-- What may go in for an ingredient: every grade of it, and of milk and eggs every breed. A finer breed's counts as a star
-- more, and the finest's as two.
local function Choices(ingredient)
	local choices = {}
	for _, good in ipairs(all) do
		if good == ingredient or ingredient.breed and good.kind == ingredient.kind then
			table.insert(choices, { item = good.items[1], num = 1, grade_point = (good.breed or 1) - 1 })
		end
	end
	return choices
end

for _, dish in ipairs(Include 'goods/Dishes') do
	local recipe = ItemParam[dish.items[1]] - ItemParam.DishLV1_00_01
	if recipe > 0 then
		local row = {
			cooking_item = 'cooking_' .. recipe,
			recipi_buy_flag = dish.recipePrice and 'Recipi_' .. recipe,
			cooking = {},
			quality_good = 1, quality_high = 2, quality_great = 3,
		}
		local graded = 0
		for slot, ingredient in ipairs(dish.ingredients) do
			row['ingredients_' .. slot] = Choices(ingredient)
			if #ingredient.items > 1 then graded = graded + 1 end
		end
		for grade = 1, 4 do
			row.cooking[grade] = {
				item = dish.items[grade] or dish.items[1], threshold = (grade - 1) * math.max(graded, 1),
			}
		end
		Row('cooking_' .. recipe)(row)
	end
end

for key in pairs(TreeFruitParam) do
	if key ~= 'None' then
		Row(key) {
			item_fruit = key, fruit_model = 'Frt_itm_' .. key:lower():gsub('^cnt', 'ccn'), scale = 1.35,
			FruitParam = { { day = 3, num = 0 }, { day = 2, num = 1 }, { day = 2, num = 2 }, { day = 2, num = 3 } },
		}
	end
end

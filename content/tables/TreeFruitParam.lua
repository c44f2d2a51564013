for key in pairs(TreeFruitParam) do
	if key ~= 'None' then
		Row(key) { item_fruit = key, fruit_model = 'Frt_itm_' .. key:lower():gsub('^cnt', 'ccn') }
	end
end

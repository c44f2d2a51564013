-- A product without materials stays out of the list: nothing sets its flag. All but the first need their recipe.
for key, row in pairs(FertilizerMachineParam) do
	if row > 0 then
		local materials = {}
		for slot = 1, 3 do
			materials[slot] = rawget(FertilizerRequestParam, key .. '_0' .. slot) or 0
		end
		Row(key) {
			item_id = key:gsub('_0', '_'), price_time = 60, request_param = materials, event_flag = 'Flag_2000',
			recipi_buy_flag = rawget(ShopItemStock, 'stock_' .. key:gsub('_0', '_')) or rawget(ShopItemStock, (key:gsub('_00', '_'))),
		}
	end
end

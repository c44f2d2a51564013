-- A product takes an hour. All but the first need their recipe from the shop.
local function Product(key, item, inputs, recipe)
	local requests = {}
	for slot = 1, inputs do requests[slot] = key .. '_0' .. slot end
	Row(key) { item_id = item, price_time = 60, request_param = requests, recipi_buy_flag = recipe }
end

Product('Fertilizer_001', 'Fertilizer_01', 1)
for mix = 5, 8 do Product('Fertilizer_00' .. mix, 'Fertilizer_0' .. mix, 3, 'stock_Fertilizer_0' .. mix) end
for level = 1, 3 do Product('Compost_00' .. level, 'Compost_0' .. level, 2, 'Compost_' .. level) end

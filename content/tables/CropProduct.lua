-- A crop gives the item of its own name, better as its quality grows.
for key, row in pairs(CropProduct) do
	if row > 0 then
		local products = {}
		for level = 1, 4 do
			products[level] = rawget(ItemParam, 'CropLv' .. level .. '_' .. key) or 0
		end
		Row(key) { probability = 'MiddleProbability', product = products, product_gigant = products[4] }
	end
end

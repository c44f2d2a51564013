-- A crop gives the item of its own name, with more stars as its quality grows. Hay grass has no stars.
for _, plant in ipairs((Include 'goods/Crops').plants) do
	local products = {}
	for level = 1, 4 do products[level] = plant.items[level] or plant.items[1] end
	local giant = plant.isGiant and plant or plant.giant
	Row(plant.name) {
		probability = 'MiddleProbability', product = products, product_gigant = giant and giant.items[1] or products[4],
	}
end

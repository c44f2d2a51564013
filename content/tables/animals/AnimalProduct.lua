-- What the animals of each breed give, from no star to three. Wool is always the same.
local function Product(animal, kind, breed)
	local product = {}
	for quality = 1, 4 do
		product[quality] = { item = ('%s_%02d_%02d'):format(kind, kind == 'WL' and 1 or quality, breed), count = 1 }
	end
	Row(animal) { product = product, probability = 'MiddleProbability' }
end

for breed, cow in ipairs { 'Cow_03', 'Cow_04', 'Cow_05' } do
	Product(cow, 'Mk', breed)
end
for breed, chicken in ipairs { 'Chicken_03', 'Chicken_04', 'Chicken_06' } do
	Product(chicken, 'Eg', breed)
end
for breed, sheep in ipairs { 'Sheep_03', 'Sheep_04' } do
	Product(sheep, 'WL', breed)
end

-- What animals give and need, and what they cost.
local goods = Include 'goods/Goods'
local animals = goods.Family()

local function Product(code, category, breed, worth, color, en, de, enLine, deLine)
	local key = ('%s_01_%02d'):format(code, breed)
	animals.Write(key, en, de, enLine, deLine, {
		items = goods.Grades(('%s_0%%d_%02d'):format(code, breed)),
		category = category, kind = code, worth = worth, color = color,
		subcategory = ('%s_%02d'):format(code, breed), model = 'Ob_anl_' .. key:lower(), breed = breed,
	})
end

Product('Mk', 'Milk', 1, 90, '#FCF7EC', 'Milk', 'Milch',
	'Yesterday it was a meadow.',
	'Gestern war sie noch eine Wiese.')
Product('Mk', 'Milk', 2, 105, '#FBF0D2', 'Creamy milk', 'Rahmmilch',
	'From the fawn cow. It leaves a fine moustache.',
	'Von der falben Kuh. Macht einen stattlichen Bart.')
Product('Mk', 'Milk', 3, 120, '#F9E7B8', 'Highland milk', 'Hochlandmilch',
	'From the shaggy cow. A spoon nearly stands in it.',
	'Von der zottigen Kuh. Der Löffel bleibt fast darin stehen.')
Product('Eg', 'Egg', 1, 50, '#FBF3E4', 'Egg|s', 'Ei|er',
	'Announced to the whole valley this morning.',
	'Wurde heute früh dem ganzen Tal verkündet.')
Product('Eg', 'Egg', 2, 60, '#D9A26E', 'Brown egg|s', 'Braunes Ei|Braune Eier',
	'Freckled, and still a little warm.',
	'Sommersprossig und noch ein bisschen warm.')
Product('Eg', 'Egg', 3, 70, '#CFE6E0', 'Silky’s egg|s', 'Seidenhuhnei|er',
	'Small, pale blue and laid with great ceremony.',
	'Klein, blassblau und sehr feierlich gelegt.')

local function Wool(key, worth, color, en, de, enLine, deLine)
	return animals.Write(key, en, de, enLine, deLine,
		{ category = 'Wool', kind = 'WL', model = 'Ob_anl_' .. key:lower(), worth = worth, color = color })
end

local wool = {
	Wool('WL_01_01', 400, '#F7F0E0', 'Wool', 'Wolle',
		'One previous owner, who feels much lighter.',
		'Aus erster Hand. Die Vorbesitzerin fühlt sich sehr erleichtert.'),
	Wool('WL_01_02', 500, '#B7AEA6', 'Blackface wool', 'Schwarzkopfwolle',
		'Smoke-grey, and proof against any wind.',
		'Rauchgrau und jedem Wind gewachsen.'),
}
goods.Refine(Wool('Cl_01_01', 0, '#F5E6CB', 'Cloth', 'Tuch',
	'Enough for one good outfit, with pockets.',
	'Reicht für etwas Gutes zum Anziehen, mit Taschen.'), wool[1], 1)
goods.Refine(Wool('Cl_01_02', 0, '#8F9AA6', 'Fine cloth', 'Feines Tuch',
	'It will outlast whoever wears it.',
	'Hält länger als jeder, der es trägt.'), wool[2], 1)

animals.Write('Food_01', 'Feed', 'Futter',
	'One animal’s meal for one day. It goes into the trough.',
	'Eine Tagesration für ein Tier. Gehört in den Trog.',
	{ category = 'Feed', kind = 'Feed', model = 'Fn_fod_01_01', price = 20 })
animals.Write('AnimalMedicine', 'Animal medicine', 'Tierarznei',
	'Cures a sick animal. It tastes of aniseed, Ivo says.',
	'Heilt ein krankes Tier. Schmeckt nach Anis, sagt Ivo.',
	{ category = 'Goods', kind = 'AnimalMedicine', model = 'Item_AnimalMedicine', price = 300 })
animals.Write('MiraclePotion', 'Breeding tonic|s', 'Zuchttrank|Zuchttränke',
	'For a grown cow or sheep, with room in the barn. If she stays lying next morning, it has taken.',
	'Für Kuh oder Schaf, mit Platz im Stall. Bleibt sie am Morgen liegen, hat er gewirkt.',
	{ category = 'Goods', kind = 'MiraclePotion', model = 'Item_MiraclePotion', price = 1500 })

-- The animals that Bruna sells, in her order: their key in CharacterParam and their price. What a finer breed costs more,
-- it earns back in 60 days.
animals.forSale = {}
local function Sell(kind, prices)
	for number, price in ipairs(prices) do
		table.insert(animals.forSale, { ('%s_%02d'):format(kind, number), price })
	end
end
local function Prices(count, Price)
	local prices = {}
	for number = 1, count do prices[number] = Price(number) end
	return prices
end
local function Pet() return 2000 end

Sell('Ckn', { 1000, 1600 })
Sell('Slk', { 2200 })
Sell('Cow', { 3000, 3900, 4800 })
Sell('Sep', { 2500, 4000 })
Sell('Hrs', Prices(9, function(number) return 3000 + 500 * number end))
Sell('Dog', Prices(9, Pet))
Sell('Cgi', Prices(5, Pet))
Sell('Cat', Prices(14, Pet))
Sell('Bct', Prices(5, Pet))

return animals

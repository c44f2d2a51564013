-- What a field needs, and what comes off it unasked. None of it is worth anything: it is free or endless.
local goods = Include 'goods/Goods'
local supplies = goods.Family()

local function Supply(key, category, kind, more, en, de, enLine, deLine)
	more.category, more.kind, more.model = category, kind, more.model or 'Item_' .. key
	supplies.Write(key, en, de, enLine, deLine, more)
end

Supply('Weed', 'Goods', 'Weed', {}, 'Weed|s', 'Unkraut',
	'Good for fertiliser, compost and feed. There will be more.',
	'Gut für Dünger, Kompost und Futter. Es kommt noch mehr.')
Supply('Herbicide', 'Goods', 'Herbicide', { price = 10 }, 'Herbicide', 'Pflanzenvertilger',
	'Clears a patch of whatever you regret having sown.',
	'Räumt weg, was du lieber nicht gesät hättest.')
Supply('RoomDirt_01', 'Fertilizer', 'RoomDirt', { model = 'Ob_ntt_dt_01_01' }, 'Manure', 'Mist',
	'With the compliments of the barn. It helps a crop for 3 days.',
	'Mit Grüßen aus dem Stall. Hilft einer Pflanze 3 Tage lang.')
Supply('Fertilizer_01', 'Fertilizer', 'Fertilizer', { price = 30 }, 'Fertiliser', 'Dünger',
	'Six days of good meals for one plant. This is how stars are grown.',
	'Sechs Tage gutes Essen für eine Pflanze. So wachsen Sterne.')

-- A mix turns a crop towards one of its forms. Those of the seasons are made at home, from a recipe.
for number, mix in ipairs {
	{ 'Spring', 'Frühlings', 'early', 'frühe' },
	{ 'Summer', 'Sommer', 'golden', 'goldene' },
	{ 'Autumn', 'Herbst', 'russet', 'rostbraune' },
	{ 'Winter', 'Winter', 'frosted', 'bereifte' },
	{ 'Crimson', 'Karmin', 'crimson', 'karminrote' },
	{ 'Violet', 'Violett', 'violet', 'violette' },
	{ 'Ivory', 'Elfenbein', 'ivory', 'elfenbeinweiße' },
} do
	Supply(('Fertilizer_%02d'):format(4 + number), 'Fertilizer', 'Fertilizer',
		number <= 4 and { recipePrice = 1000 } or { price = 150 }, mix[1] .. ' mix', mix[2] .. 'mischung',
		('Coaxes a plant into its %s variety, if it has one.'):format(mix[3]),
		('Entlockt einer Pflanze ihre %s Spielart, falls es die gibt.'):format(mix[4]))
end

for level, compost in ipairs {
	{ 300, 'Light compost', 'Leichter Kompost', 'twice', 'doppelt' },
	{ 1000, 'Rich compost', 'Fetter Kompost', 'three times', 'dreimal' },
	{ 3000, 'Black compost', 'Schwarzer Kompost', 'five times', 'fünfmal' },
} do
	Supply('Compost_0' .. level, 'Compost', 'Compost', { recipePrice = compost[1] }, compost[2], compost[3],
		('For 3 days a tired field recovers %s as fast.'):format(compost[4]),
		('Ein müdes Feld erholt sich 3 Tage lang %s so schnell.'):format(compost[5]))
end

for level, sprinkler in ipairs {
	{
		300, 'Mtl_01_02', 'Small sprinkler|s',
		'Kleiner Sprenger|Kleine Sprenger',
		'Up before you are. It waters the 4 patches beside it.',
		'Immer vor dir wach. Gießt die 4 Stellen neben sich.',
	},
	{
		1500, 'Mtl_01_03', 'Sprinkler|s', 'Sprenger',
		'Four arms water the 8 patches round it every morning.',
		'Vier Arme gießen jeden Morgen die 8 Stellen rundum.',
	},
	{
		8000, 'Mtl_01_04', 'Great sprinkler|s',
		'Großer Sprenger|Große Sprenger',
		'Six arms, and 24 patches. Practically weather.',
		'Sechs Arme für 24 Stellen. Praktisch schon Wetter.',
	},
} do
	local key = 'SP_01_0' .. level
	Supply(key, 'FarmItem', 'Sprinkler', { model = key, fee = sprinkler[1], madeOf = { { sprinkler[2], 1 } } },
		table.unpack(sprinkler, 3))
end

Supply('Mtl_02_09', 'FarmItem', 'Fence', { fee = 10, madeOf = { { 'Mtl_02_00', 1 } } }, 'Fence rail|s', 'Zaunlatte|n',
	'Stands on a field’s edge. With a third of it fenced, storms leave seeds; with three quarters, rare ones.',
	'Steht am Feldrand. Ist ein Drittel eingezäunt, lässt der Sturm Saat da, bei drei Vierteln seltene.')
Supply('Mtl_02_10', 'FarmItem', 'Fence', { fee = 10, madeOf = { { 'Mtl_02_00', 1 } } }, 'Corner post|s', 'Eckpfosten',
	'Stands at a field’s corner, where a fence changes its mind.',
	'Steht an der Ecke eines Felds. Hier überlegt es sich der Zaun anders.')

supplies.Write('Money', 'Coins', 'Münzen', 'It jingles.', 'Es klimpert.', { category = 'Goods', model = 'Item_Money' })

return supplies

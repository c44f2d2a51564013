-- What the craftsman builds and enlarges. Each is bought once and sets its flag; the item only names and pictures it.
--   flag    set by buying it
--   after   flags that must be set before it is on sale
--   craft   Flag, or StorageLV when the storage grows with it
local goods = Include 'goods/Goods'
local works = goods.Family()

local PLANK, BEAM, BRICK = 'Mtl_02_01', 'Mtl_02_02', 'Mtl_01_01'

local function Work(work, en, de, enLine, deLine)
	local number = ('00_%02d'):format(#works + 1)
	work.category, work.model, work.craft, work.madeOf =
		'EventItem', 'Craft_' .. number, work.craft or 'Flag', work.madeOf or {}
	return works.Write('CraftItem_' .. number, en, de, enLine, deLine, work)
end

-- The flags of levels 1 to 3, and the places that levels 0 to 3 hold.
works.house = { flags = { 321, 322, 323 } }
works.barn = { flags = { 324, 325, 326 } }
works.bag = { flags = { 1101, 1102, 1103 }, places = { 12, 18, 24, 30 } }
works.shelves = { flags = { 1104, 1105, 1106 }, places = { 24, 48, 72, 96 } }
works.refrigerator = { flags = { 1107 }, places = { 24, 72 } }

Work(
	{ look = 'House', level = 2, flag = 322, after = { 242 }, fee = 30000, madeOf = { { PLANK, 20 }, { BRICK, 10 } } },
	'House with a parlour', 'Haus mit Stube',
	'A new wing, a second stove and room for three pets.',
	'Ein Anbau, ein zweiter Herd und Platz für drei Haustiere.')
Work({ look = 'House', level = 3, flag = 323, after = { 273, 322 }, fee = 250000, madeOf = { { BEAM, 40 }, { BRICK, 40 } } },
	'Family house', 'Familienhaus',
	'Dormers, a nursery, four stoves and room for five pets.',
	'Gauben, ein Kinderzimmer, vier Herde und Platz für fünf Haustiere.')
Work({ look = 'Barn', level = 2, flag = 325, after = { 252 }, fee = 20000, madeOf = { { PLANK, 30 }, { BRICK, 10 } } },
	'Bigger barn', 'Größerer Stall',
	'Five large animals, five small ones, and no elbowing.',
	'Fünf große Tiere, fünf kleine und kein Gedrängel.')
Work({ look = 'Barn', level = 3, flag = 326, after = { 282, 325 }, fee = 90000, madeOf = { { BEAM, 30 }, { BRICK, 30 } } },
	'Grand barn', 'Prachtstall',
	'Eight large animals and eight small ones. It has an echo.',
	'Acht große Tiere und acht kleine. Es gibt ein Echo.')

local function Enlargements(thing, look, craft, fees, names, enLine, deLine)
	for level, fee in ipairs(fees) do
		local places = thing.places[level + 1]
		Work({
			look = look, level = level, craft = craft, fee = fee,
			flag = thing.flags[level], after = { thing.flags[level - 1] },
		}, names[level][1], names[level][2], enLine:format(places), deLine:format(places))
	end
end

Enlargements(works.bag, 'Bag', 'Flag', { 1000, 4000, 12000 },
	{ { 'Roomy bag', 'Geräumige Tasche' }, { 'Big bag', 'Große Tasche' }, { 'Bottomless bag', 'Tasche ohne Boden' } },
	'%d places each for food, supplies and materials.', 'Je %d Plätze für Essen, Bedarf und Material.')
Enlargements(works.shelves, 'Shelves', 'StorageLV', { 2000, 6000, 15000 },
	{ { 'More shelves', 'Mehr Regalbretter' }, { 'Tall shelves', 'Hohes Regal' }, { 'Wall of shelves', 'Regalwand' } },
	'%d places each for supplies and materials at home.', 'Je %d Plätze für Bedarf und Material zu Hause.')
Enlargements(works.refrigerator, 'Refrigerator', 'StorageLV', { 5000 }, { { 'Big fridge', 'Großer Kühlschrank' } },
	'%d places for food. It hums in a lower key.', '%d Plätze für Essen. Brummt eine Tonlage tiefer.')

-- A colour opens that style of every piece of furniture, by the style's number. The first two come with the house.
works.furnitureFlags = {}
for i, paint in ipairs {
	{ '#7FA47A', 'Furniture in sage', 'Möbel in Salbei' },
	{ '#5F86B8', 'Furniture in sea blue', 'Möbel in Meerblau' },
	{ '#EBA9B4', 'Furniture in rose', 'Möbel in Rosé' },
	{ '#8A6BB0', 'Furniture in plum', 'Möbel in Pflaume' },
	{ '#C4683F', 'Furniture in chalk and rust', 'Möbel in Kreide und Rost' },
} do
	works.furnitureFlags[i + 2] = 1452 + i
	Work({ look = 'Paint', color = paint[1], flag = 1452 + i, fee = 1000 }, paint[2], paint[3],
		'For bed, shelves, table, walls and floor. Choose it at your dresser.',
		'Für Bett, Regal, Tisch, Wand und Boden. Zu wählen an deiner Kommode.')
end

-- The outfits beyond working clothes and Sunday best, by their numbers.
works.outfitFlags = {}
for i, outfit in ipairs {
	{ '#E9CE74', 'Haymaking clothes', 'Heumontur' },
	{ '#C4524A', 'Winter woollens', 'Wintersachen' },
	{ '#F2C230', 'Oilskins', 'Ölzeug' },
	{ '#F6F1E6', 'Kitchen apron', 'Küchenschürze' },
	{ '#4F7F55', 'Riding clothes', 'Reitdress' },
	{ '#3F4A86', 'Stargazer’s coat', 'Sternguckermantel' },
} do
	works.outfitFlags[i + 4] = 1464 + i
	Work({ look = 'Outfit', color = outfit[1], flag = 1464 + i, fee = 2000, madeOf = { { 'Cl_01_01', 1 } } },
		outfit[2], outfit[3],
		'Cut to your measure. It will be waiting in your dresser.',
		'Nach Maß geschneidert. Liegt dann in deiner Kommode.')
end

return works

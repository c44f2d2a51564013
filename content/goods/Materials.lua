-- Wood, stone, ores and gems, raw and as the craftsman refines them.
local goods = Include 'goods/Goods'
local lines = Include 'goods/lines/Refined'
local materials = goods.Family()

local function Wood(number, worth, en, de, enLine, deLine)
	local key = 'Mtl_02_0' .. number
	return materials.Write(key, en, de, enLine, deLine,
		{ category = 'Wood', kind = 'Wood', model = 'Item_' .. key, worth = worth })
end

Wood(0, 5, 'Log|s', 'Holzscheit|e',
	'It warms you twice: once when you fell it.',
	'Wärmt zweimal: das erste Mal beim Fällen.')
local plank = Wood(1, 12, 'Plank|s', 'Brett|er', 'Measured twice, cut once.', 'Zweimal gemessen, einmal gesägt.')
plank.fee, plank.madeOf = 1, { { 'Mtl_02_00', 2 } }
local beam = Wood(2, 30, 'Beam|s', 'Balken',
	'Ready to hold up a roof for three hundred years.',
	'Bereit, dreihundert Jahre lang ein Dach zu tragen.')
beam.fee, beam.madeOf = 2, { { 'Mtl_02_00', 5 } }

local function Mineral(state, number, form, color, en, de, enLine, deLine)
	local key = ('Mtl_0%d_%02d'):format(state, number)
	return materials.Write(key, en, de, enLine, deLine, {
		category = 'Ore', kind = key,
		model = ('Ob_min_or_0%d_%02d'):format(state + 1, number),
		form = form, color = color,
	})
end

local stone = Mineral(0, 1, 'Stone', '#B9B2A6', 'Stone|s', 'Stein|e',
	'The farm’s most reliable crop.',
	'Die zuverlässigste Ernte des Hofs.')
stone.worth = 3
goods.Refine(Mineral(1, 1, 'Brick', '#C9785A', 'Brick|s', 'Ziegel',
	'A stone with a purpose in life.',
	'Ein Stein, der weiß, was er will.'), stone, 3)

-- The tier is the hammer that a vein needs, and how deep it lies.
local ORE_WORTH, GEM_WORTH = { 10, 16, 24, 34, 45 }, { 50, 80, 120, 180, 260 }

local function Refined(number) return table.unpack(lines[('Mtl_01_%02d'):format(number)]) end

local function Metal(number, tier, color, en, de, enLine, deLine)
	local ore = Mineral(0, number, 'Ore', color, en .. ' ore', de .. 'erz', enLine, deLine)
	ore.tier, ore.worth = tier, ORE_WORTH[tier]
	goods.Refine(Mineral(1, number, 'Bar', color, en .. ' bar|s', de .. 'barren', Refined(number)), ore, 3)
end

local function Gem(number, tier, color, en, de, enLine, deLine)
	local gem = Mineral(0, number, 'Rough', color, en, de, enLine, deLine)
	gem.tier, gem.worth = tier, GEM_WORTH[tier]
	local cut = Mineral(1, number, 'Cut', color, '', '', Refined(number))
	for i = 1, 2 do
		cut.en[i], cut.de[i] =
			'Polished ' .. gem.en[i]:lower(), (i == 1 and 'Geschliffener ' or 'Geschliffene ') .. gem.de[i]
	end
	goods.Refine(cut, gem, 1)
end

Metal(2, 1, '#D9824F', 'Copper', 'Kupfer',
	'For pipes, pans and a better hoe.',
	'Für Rohre, Pfannen und eine bessere Hacke.')
Metal(11, 1, '#C3C8C4', 'Tin', 'Zinn',
	'It squeaks when you bend it.',
	'Knirscht, wenn man es biegt.')
Metal(3, 2, '#7E858B', 'Iron', 'Eisen',
	'Heavy, honest and a little rusty.',
	'Schwer, ehrlich und ein wenig rostig.')
Metal(12, 2, '#9FB4C0', 'Zinc', 'Zink',
	'Every bucket’s ambition.',
	'Der Traum jedes Eimers.')
Metal(4, 3, '#E3E9EE', 'Silver', 'Silber',
	'Moonlight that seeped into the hill.',
	'Mondlicht, das in den Berg gesickert ist.')
Metal(13, 3, '#C6C3A4', 'Nickel', 'Nickel',
	'Named after a goblin, and just as useful.',
	'Nach einem Kobold benannt und genauso nützlich.')
Metal(5, 4, '#F0C04F', 'Gold', 'Gold',
	'This time it really is.',
	'Diesmal ist es wirklich welches.')
Metal(14, 5, '#DCE6F4', 'Platinum', 'Platin',
	'Too grand to glitter.',
	'Zu vornehm zum Glitzern.')
Gem(6, 1, '#6C6A70', 'Flint|s', 'Feuerstein|e',
	'There is a spark asleep in it.',
	'Darin schläft ein Funke.')
Gem(7, 1, '#EEF3F4', 'Quartz|es', 'Quarz|e',
	'Ice that forgot how to melt.',
	'Eis, das das Schmelzen verlernt hat.')
Gem(8, 1, '#D59672', 'Agate|s', 'Achat|e',
	'Ringed like a tree. Ground up, it does odd things to crops.',
	'Geringelt wie ein Baum. Gemahlen stellt er mit Pflanzen Seltsames an.')
Gem(9, 2, '#B5503F', 'Jasper|s', 'Jaspis|se',
	'Brick-red, but with breeding.',
	'Ziegelrot, aber aus gutem Hause.')
Gem(10, 2, '#EDA632', 'Amber|s', 'Bernstein|e',
	'One very old, very sunny afternoon.',
	'Ein sehr alter, sehr sonniger Nachmittag.')
Gem(15, 2, '#379A6C', 'Malachite|s', 'Malachit|e',
	'Greener than anything that grows.',
	'Grüner als alles, was wächst.')
Gem(16, 2, '#8FC9C9', 'Fluorite|s', 'Fluorit|e',
	'It glows a little when nobody looks.',
	'Leuchtet ein bisschen, wenn keiner hinsieht.')
Gem(17, 3, '#A277D0', 'Amethyst|s', 'Amethyst|e',
	'Said to keep a clear head at the inn.',
	'Soll im Gasthaus für einen klaren Kopf sorgen.')
Gem(18, 3, '#9C2F45', 'Garnet|s', 'Granat|e',
	'Every grandmother has one.',
	'Jede Großmutter hat einen.')
Gem(19, 3, '#52C1C4', 'Turquoise|s', 'Türkis|e',
	'A piece of fine weather.',
	'Ein Stück schönes Wetter.')
Gem(20, 3, '#86C296', 'Jade|s', 'Jadestein|e',
	'Cool, smooth and very calming.',
	'Kühl, glatt und sehr beruhigend.')
Gem(21, 4, '#F5C56C', 'Topaz|es', 'Topas|e',
	'The colour of tea by a window.',
	'Wie Tee am Fenster.')
Gem(22, 4, '#D6DCF5', 'Moonstone|s', 'Mondstein|e',
	'The Night Office denies all knowledge.',
	'Das Nachtamt weiß von nichts.')
Gem(23, 4, '#8AD3EC', 'Aquamarine|s', 'Aquamarin|e',
	'The sea, for those who get seasick.',
	'Das Meer für alle, die seekrank werden.')
Gem(24, 4, '#F2CFE4', 'Opal|s', 'Opal|e',
	'It can’t decide on a colour.',
	'Kann sich für keine Farbe entscheiden.')
Gem(25, 5, '#2FB574', 'Emerald|s', 'Smaragd|e',
	'Spring, sixty floors down.',
	'Frühling, sechzig Stockwerke tief.')
Gem(26, 5, '#E0304E', 'Ruby|Rubies', 'Rubin|e',
	'An ember that never goes out.',
	'Eine Glut, die nie ausgeht.')
Gem(27, 5, '#E6F8FF', 'Diamond|s', 'Diamant|en',
	'Coal that kept at it.',
	'Kohle, die nicht aufgegeben hat.')

return materials

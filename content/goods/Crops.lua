-- Crops and flowers with their forms, giants and seeds.
--
-- byName['Tnp_03'] is a plant as CropParam names it:
--   name, code, number   'Tnp_03', 'Tnp', 3
--   family               Root, Head, Stalk, Bush, Vine, Flower or Grass
--   seasons, days        { spring, summer, autumn, winter }, and the days until it is ripe
--   regrow, harvests     days between harvests and how many there are in all; none for a plant that bears once
--   seed, worth          prices in G
--   plain                of a form or a giant: the kind's plain plant, whose row it copies
--   form                 of a form: { name, tint }
--   isGiant, giant       whether it is one; of a plain plant: its giant
--   forms                of a plain plant: its forms by their number, 2 to 8
local goods = Include 'goods/Goods'
local lines = Include 'goods/lines/Varieties'
local crops = goods.Family()
crops.plants, crops.byName = {}, {}

local FORMS = {
	[2] = { name = 'Early', de = 'Früh', tint = '#C9E29B' },
	[3] = { name = 'Golden', de = 'Golden', tint = '#F3C64B' },
	[4] = { name = 'Russet', de = 'Rostbraun', tint = '#C0703C' },
	[5] = { name = 'Frosted', de = 'Bereift', tint = '#BFE0EE' },
	[6] = { name = 'Crimson', de = 'Karminrot', tint = '#C5303F' },
	[7] = { name = 'Violet', de = 'Violett', tint = '#8E63B8' },
	[8] = { name = 'Ivory', de = 'Elfenbeinweiß', tint = '#FBF5E2' },
}
local ENDINGS = { m = 'er', f = 'e', n = 'es' }
local FORM_WORTH, GIANT_WORTH = 1.25, 6

local function Lower(name) return name:sub(1, 1):lower() .. name:sub(2) end

local function Add(plant)
	plant.code, plant.number = plant.name:sub(1, 3), tonumber(plant.name:sub(5))
	plant.key, plant.model = 'Crop_' .. plant.name, 'Item_' .. plant.name
	plant.items = plant.family == 'Grass' and { 'CropLv1_' .. plant.name } or goods.Grades('CropLv%d_' .. plant.name)
	plant.category, plant.kind = plant.family == 'Flower' and 'Flower' or 'Crop', 'Crop_' .. plant.code
	plant.subcategory = not plant.isGiant and plant.name or nil
	table.insert(crops.plants, plant)
	crops.byName[plant.name] = plant
	return crops.Add(plant)
end

-- The growth reads 'SpAu 3 20 55': seasons, days (8+3x5 regrows in 3 days, 5 harvests in all), seed price, worth.
-- The German name begins with its gender.
local family
local function Plant(name, growth, color, en, de, enLine, deLine)
	local seasons, days, seed, worth = growth:match '^(%a+) (%S+) (%d+) (%d+)$'
	local regrow, harvests = days:match '%+(%d+)x(%d+)'
	return Add {
		name = name, family = family, color = color,
		seasons = goods.Seasons(seasons), days = tonumber(days:match '^%d+'),
		regrow = regrow and tonumber(regrow), harvests = harvests and tonumber(harvests),
		seed = tonumber(seed), worth = tonumber(worth),
		gender = de:sub(1, 1), en = goods.Words(en, enLine), de = goods.Words(de:sub(3), deLine), forms = {},
	}
end

local function Variation(plain, number, adjective, deAdjective)
	local plant = { plain = plain, name = ('%s_%02d'):format(plain.code, number) }
	for _, field in ipairs { 'family', 'color', 'seasons', 'days', 'regrow', 'harvests', 'seed' } do
		plant[field] = plain[field]
	end
	local enLine, deLine = table.unpack(lines[plant.name])
	local plural = plain.de[2] == plain.de[1] and ENDINGS[plain.gender] or 'e'
	plant.en = { adjective .. ' ' .. Lower(plain.en[1]), adjective .. ' ' .. Lower(plain.en[2]), enLine }
	plant.de = {
		deAdjective .. ENDINGS[plain.gender] .. ' ' .. plain.de[1], deAdjective .. plural .. ' ' .. plain.de[2], deLine,
	}
	return plant
end

-- The other keys of a kind: 'Tnp', '2 3 4 6 8'. A G marks the giant.
local function Forms(code, numbers)
	local plain = crops.byName[code .. '_01']
	for digit, mark in numbers:gmatch '(%d)(G?)' do
		local number = tonumber(digit)
		if mark == 'G' then
			plain.giant = Variation(plain, number, 'Giant', 'Riesig')
			plain.giant.isGiant, plain.giant.worth = true, plain.worth * GIANT_WORTH
			Add(plain.giant)
		else
			local form = FORMS[number]
			local plant = Variation(plain, number, form.name, form.de)
			plant.form, plant.color, plant.worth = form, form.tint, goods.Round(plain.worth * FORM_WORTH)
			plain.forms[number] = Add(plant)
		end
	end
end

family = 'Root'
Plant('Tnp_01', 'SpAu 3 20 55', '#F4E9E4', 'Turnip|s', 'f Rübe|n',
	'Quick, round and never offended. Every farm begins with one.',
	'Flink, rund und nie beleidigt. Mit ihr fängt jeder Hof an.')
Plant('Crt_01', 'SpAu 6 35 100', '#EE8A3E', 'Carrot|s', 'f Möhre|n',
	'It keeps its best side underground.',
	'Ihre beste Seite behält sie unter der Erde.')
Plant('Crt_02', 'Wi 6 35 100', '#F0E2B8', 'Parsnip|s', 'f Pastinake|n',
	'The carrot’s pale cousin. Frost only makes it sweeter.',
	'Die blasse Base der Möhre. Frost macht sie nur süßer.')
Plant('Pto_01', 'Sp 6 40 105', '#D2AE72', 'Potato|es', 'f Kartoffel|n',
	'All eyes, and it has never told a soul.',
	'Hat überall Augen und noch nie etwas verraten.')
Plant('Pto_02', 'Au 9 55 150', '#B5566A', 'Sweet potato|es', 'f Süßkartoffel|n',
	'Baked, it warms two pockets all the way home.',
	'Gebacken wärmt sie den ganzen Heimweg lang die Tasche.')
Plant('Oni_01', 'SpSu 9 45 140', '#DDA552', 'Onion|s', 'f Zwiebel|n',
	'Seven coats, and still it makes others shiver.',
	'Trägt sieben Mäntel und rührt doch jeden zu Tränen.')

family = 'Head'
Plant('Ltc_01', 'SpSu 3 25 60', '#A9D46C', 'Lettuce|s', 'm Kopfsalat|e',
	'Crisp at dawn, tired by noon, like most of us.',
	'Morgens knackig, mittags schlapp. Wer kennt das nicht.')
Plant('Spn_01', 'AuWi 3 20 55', '#4F8A45', 'Spinach', 'm Spinat',
	'An armful in the field, a spoonful in the pot.',
	'Auf dem Feld ein Arm voll, im Topf ein Löffel.')
Plant('Spn_02', 'Wi 6+3x5 110 60', '#3F7359', 'Kale', 'm Grünkohl',
	'Curly, tough, and rather fond of snow.',
	'Kraus, zäh und dem Schnee herzlich zugetan.')
Plant('Cbg_01', 'Sp 9 60 160', '#B8D584', 'Cabbage|s', 'm Weißkohl',
	'A good head on no shoulders.',
	'Ein kluger Kopf, ganz ohne Schultern.')
Plant('Cbg_02', 'Wi 12 75 205', '#8D4F8E', 'Red cabbage|s', 'm Rotkohl',
	'Plainly purple, whatever it is called.',
	'Ist eindeutig lila, egal wie er heißt.')
Plant('Brc_01', 'AuWi 9 55 150', '#5C9A50', 'Broccoli', 'm Brokkoli',
	'A whole small forest for one fork.',
	'Ein ganzer kleiner Wald für eine Gabel.')
Plant('Brc_02', 'Au 12 70 200', '#F7F0D8', 'Cauliflower|s', 'm Blumenkohl',
	'A cloud that settled down.',
	'Eine Wolke, die sesshaft geworden ist.')

family = 'Stalk'
Plant('Ags_01', 'Sp 9+3x5 120 70', '#8DB85A', 'Asparagus', 'm Spargel',
	'Cut one spear, and the next puts its hand up.',
	'Kaum ist eine Stange geschnitten, meldet sich die nächste.')
Plant('Cly_01', 'Au 6 40 105', '#BFDC8C', 'Celery', 'm Sellerie',
	'There is no quiet way to eat it.',
	'Leise essen kann man ihn nicht.')
Plant('Oni_02', 'Wi 9 50 150', '#CFE3A8', 'Leek|s', 'm Lauch',
	'An onion that stood up straight.',
	'Eine Zwiebel, die gerade stehen gelernt hat.')
Plant('Wet_01', 'SpSuAu 6 15 75', '#E6C267', 'Wheat', 'm Weizen',
	'Bread, pies and cakes all start out whispering in the wind.',
	'Brot und Kuchen fangen als Flüstern im Wind an.')
Plant('Crn_01', 'Su 12+4x3 90 105', '#F6CE58', 'Corn', 'm Mais',
	'Sweet, yellow, and wrapped like a present.',
	'Süß, gelb und eingepackt wie ein Geschenk.')
Plant('Crn_02', 'SuAu 8 20 95', '#E3A23F', 'Field corn', 'm Futtermais',
	'Hard on the teeth, unless you are a cow. It makes good feed.',
	'Schlecht für die Zähne, außer bei Kühen. Gibt gutes Futter.')

family = 'Bush'
Plant('Sbr_01', 'Sp 8+3x5 140 75', '#E2484D', 'Strawberry|Strawberries', 'f Erdbeere|n',
	'Two for the basket, one for the picker.',
	'Zwei ins Körbchen, eine für die Mühe.')
Plant('Tmt_01', 'Su 8+3x6 130 65', '#DC4F3C', 'Tomato|es', 'f Tomate|n',
	'Best while it is still warm from the sun.',
	'Am besten, solange sie noch sonnenwarm ist.')
Plant('Ept_01', 'SuAu 8+4x5 110 75', '#5D3F7A', 'Aubergine|s', 'f Aubergine|n',
	'So glossy that you can do your hair in it.',
	'Glänzt so, dass man sich darin kämmen kann.')
Plant('Gpr_01', 'Su 4+4x5 55 50', '#5FA447', 'Pepper|s', 'f Paprika|s',
	'Mostly air, but very well presented.',
	'Größtenteils Luft, aber sehr hübsch verpackt.')
Plant('Soy_01', 'Au 8+4x3 60 80', '#A7C56B', 'Soybean|s', 'f Sojabohne|n',
	'Three to a pod, and they never quarrel.',
	'Zu dritt in einer Hülse, und nie gibt es Streit.')
Plant('Pnp_01', 'Su 12+6x3 200 150', '#EDB73F', 'Pineapple|s', 'f Ananas',
	'It wears armour and a crown, and is all sweetness inside.',
	'Trägt Rüstung und Krone und ist innen ganz süß.')

family = 'Vine'
Plant('Wtm_01', 'Su 12 90 225', '#E8626A', 'Watermelon|s', 'f Wassermelone|n',
	'Knock first. A ripe one answers.',
	'Erst anklopfen. Eine reife antwortet.')
Plant('Wtm_02', 'Su 9 70 170', '#CFDD8A', 'Melon|s', 'f Honigmelone|n',
	'You can smell it from the gate.',
	'Man riecht sie schon am Hoftor.')
Plant('Pmk_01', 'Au 12 80 215', '#E5893B', 'Pumpkin|s', 'm Kürbis|se',
	'It does nothing for twelve days, and does it magnificently.',
	'Tut zwölf Tage lang nichts, und das prächtig.')

family = 'Flower'
Plant('Psy_01', 'WiSp 3 15 45', '#8E7BD0', 'Pansy|Pansies', 'n Stiefmütterchen',
	'A small cross face that doesn’t mind the cold.',
	'Ein kleines Schmollgesicht, dem Kälte nichts ausmacht.')
Plant('Tlp_01', 'Sp 6 30 90', '#E8637A', 'Tulip|s', 'f Tulpe|n',
	'A cup held out for the spring rain.',
	'Ein Becher, der sich dem Frühlingsregen hinhält.')
Plant('Mgt_01', 'SpSu 6 25 85', '#FCF7EC', 'Daisy|Daisies', 'f Margerite|n',
	'It knows who loves you, but the asking is hard on it.',
	'Weiß, wer dich liebt. Das Fragen bekommt ihr nur schlecht.')
Plant('Gbr_01', 'Au 6 30 90', '#F08A4B', 'Gerbera|s', 'f Gerbera|s',
	'The flower that every child draws.',
	'Die Blume, die jedes Kind malt.')
Plant('Lts_01', 'SpSu 9 45 135', '#F4B9C2', 'Lotus|es', 'f Lotosblume|n',
	'Not a speck of mud has ever stuck to it.',
	'An ihr ist noch nie ein Krümel Erde hängen geblieben.')
Plant('Snf_01', 'Su 9 40 130', '#F6CE58', 'Sunflower|s', 'f Sonnenblume|n',
	'It has one interest, and follows it all day.',
	'Hat ein einziges Hobby und geht ihm den ganzen Tag nach.')
Plant('Grl_01', 'SuAu 9 45 135', '#EF8FA8', 'Gladiolus|Gladioli', 'f Gladiole|n',
	'It blooms one storey at a time.',
	'Blüht Stockwerk für Stockwerk.')
Plant('Hbc_01', 'Su 12 70 195', '#E2494B', 'Hibiscus|es', 'f Hibiskusblüte|n',
	'A holiday to wear behind the ear.',
	'Ein Urlaub, den man hinterm Ohr tragen kann.')
Plant('Ros_01', 'SpAu 12 80 205', '#D8435A', 'Rose|s', 'f Rose|n',
	'It says everything, and pricks you for it.',
	'Sagt alles und sticht dich dafür.')
Plant('Qon_01', 'SuAu 9 50 150', '#F7E27A', 'Evening primrose|s', 'f Nachtkerze|n',
	'It opens when the shops shut. Pick it at night.',
	'Öffnet, wenn die Läden schließen. Pflück sie nachts.').bloomsAtNight = true

family = 'Grass'
Plant('Tim_01', 'all 3+3x8 30 0', '#9CC160', 'Hay grass', 'n Heugras',
	'Nobody buys it, but the feed machine makes three meals of it.',
	'Kauft keiner, aber die Futtermaschine macht drei Mahlzeiten daraus.')

for _, kind in ipairs {
	'Ags 2 3 4 6 8', 'Brc 3 4 6 7G', 'Cbg 3 4 6 7G', 'Cly 2 3 4 5 7',
	'Crn 3 4 5 7', 'Crt 3 4 7 8', 'Ept 4 5 6 7 8', 'Gpr 2 3 4 5 7',
	'Ltc 2 3 4 6 8', 'Oni 3 4 7 8G', 'Pmk 2 3 4 5 6G', 'Pnp 2 3 4 5 7',
	'Pto 3 5 6 7G', 'Sbr 2 3 5 6 8', 'Soy 2 3 4 5 6', 'Spn 4 5 6 8',
	'Tmt 2 3 4 5 6', 'Tnp 2 3 4 6 8', 'Wet 2 3 4 5 6', 'Wtm 3 5 6 7G',
	'Gbr 2 3 4 5 7', 'Grl 2 3 4 6 7', 'Hbc 2 3 4 5 7', 'Lts 2 3 4 6 7',
	'Mgt 2 3 4 5 8', 'Psy 2 4 5 7 8', 'Qon 2 3 6 7 8', 'Ros 2 3 4 5 6', 'Snf 2 3 5 6 7', 'Tlp 2 3 5 6 7',
} do
	Forms(kind:sub(1, 3), kind:sub(5))
end

-- Seeds. Each kind has two packets; one of a form is only ever a prize.

local function Sowing(plant)
	local en, de = {}, {}
	for i, names in ipairs {
		{ 'spring', 'Frühling' }, { 'summer', 'Sommer' }, { 'autumn', 'Herbst' }, { 'winter', 'Winter' },
	} do
		if plant.seasons[i] then en[#en + 1], de[#de + 1] = names[1], names[2] end
	end
	local function List(words, last) return (table.concat(words, ', '):gsub(', ([^,]*)$', last .. '%1')) end
	local enLine = ('Sow %s. Ripe in %d days'):format(#en == 4 and 'all year' or 'in ' .. List(en, ' or '), plant.days)
	local deLine = ('Aussaat %s. Reif in %d Tagen'):format(
		#de == 4 and 'das ganze Jahr' or 'im ' .. List(de, ' oder '), plant.days)
	if not plant.regrow then return enLine .. '.', deLine .. '.' end
	return enLine .. (', then every %d: %d harvests in all.'):format(plant.regrow, plant.harvests),
		deLine .. (', dann alle %d Tage: %d Ernten insgesamt.'):format(plant.regrow, plant.harvests)
end

for _, plant in ipairs(crops.plants) do
	if plant.number <= 2 or plant.name == 'Ept_04' then
		local enLine, deLine = Sowing(plant)
		local en, de = plant.en[1] .. ' seeds', 'Saat: ' .. plant.de[1]
		plant.packet = crops.Add {
			key = 'Seed_' .. plant.name, category = 'Seed', kind = 'Seed_' .. plant.code,
			model = 'Item_Seed_' .. plant.name, plant = plant,
			price = plant.seed, worth = plant.seed / 4, seasons = plant.seasons,
			en = { en, en, enLine }, de = { de, de, deLine },
		}
	end
end

return crops

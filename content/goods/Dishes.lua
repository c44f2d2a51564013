-- Dishes. Each is one of everything in its group's base, and one namesake. A group has one vessel; the namesake gives
-- the colour.
local goods = Include 'goods/Goods'
local lines = Include 'goods/lines/Dishes'
local dishes = goods.Family()

local larder = {}
for _, family in ipairs { 'Crops', 'Finds', 'Animals', 'Fish' } do
	for _, good in ipairs(Include('goods/' .. family)) do larder[good.key] = good end
end

-- A crop by its code or name, Mk and Eg for plain milk and egg (any breed will do), anything else by its key.
local function Ingredient(name)
	return larder[name] or larder['Crop_' .. name] or larder['Crop_' .. name .. '_01'] or larder[name .. '_01']
		or larder[name .. '_01_01'] or larder['Fish_' .. name] or error('nothing to cook with is called ' .. name)
end

local function Add(name, vessel, ingredients, en, de, enLine, deLine)
	local worth = 0
	for _, ingredient in ipairs(ingredients) do worth = worth + ingredient.worth end
	local namesake = ingredients[#ingredients]
	return dishes.Write('Dish_' .. name, en, de, enLine, deLine, {
		items = { 'DishLV1_' .. name, 'DishLV2_' .. name, 'DishLV3_' .. name, 'DishLv4_' .. name },
		category = 'Cooking',
		kind = 'Dish_' .. name:sub(1, 2), subcategory = 'DishLV1_' .. name,
		model = 'Item_Dish_' .. name, vessel = vessel,
		ingredients = ingredients, color = namesake and namesake.color,
		worth = 5 * goods.Round((1.25 * worth + 10) / 5),
	})
end

-- An entry of the menu reads: the dish's number, its namesake, its English name within the group's, its German name.
local KNOWN_AT_ONCE = { [1] = true, [5] = true, [6] = true, [10] = true, [15] = true, [19] = true }
local function Group(group, pattern, vessel, base, menu)
	for _, entry in ipairs(menu) do
		local number, namesake, en, de = entry:match '^(%d) (%S+) ([^=]+)=(.+)$'
		local ingredients = {}
		for name in (base .. ' ' .. namesake):gmatch '%S+' do table.insert(ingredients, Ingredient(name)) end
		local name = ('%02d_%02d'):format(group, tonumber(number))
		local dish = Add(name, vessel, ingredients, pattern:format(en), de, table.unpack(lines['Dish_' .. name]))
		dish.recipePrice = not KNOWN_AT_ONCE[group] and 2 * dish.worth or nil
	end
end

Group(1, '%s salad|s', 'Salad', 'Ltc', {
	'1 Tnp Turnip=Rübensalat|e',
	'2 Crt Carrot=Möhrensalat|e',
	'3 Tmt Tomato=Tomatensalat|e',
	'7 Cly Celery=Selleriesalat|e',
	'8 Spn Spinach=Spinatsalat|e',
})
Group(2, '%s soup|s', 'Soup', 'Mk', {
	'1 Pto Potato=Kartoffelsuppe|n',
	'2 Oni Onion=Zwiebelsuppe|n',
	'3 Pmk Pumpkin=Kürbissuppe|n',
	'4 Oni_02 Leek=Lauchsuppe|n',
	'5 Brc Broccoli=Brokkolisuppe|n',
})
Group(3, '%s bread', 'Loaf', 'Wet', {
	'1 Oni Onion=Zwiebelbrot|e',
	'2 Crn Corn=Maisbrot|e',
	'3 Pto Potato=Kartoffelbrot|e',
	'4 Pmk Pumpkin=Kürbisbrot|e',
	'7 Bnn Banana=Bananenbrot|e',
	'8 Tmt Tomato=Tomatenbrot|e',
})
Group(4, '%s porridge', 'Porridge', 'Wet Mk', {
	'1 Apl Apple=Apfelbrei',
	'5 Sbr Strawberry=Erdbeerbrei',
	'6 Cnt Coconut=Kokosbrei',
})
Group(5, 'Pickled %s', 'Pickle', '', {
	'6 Tnp turnip=Saure Rüben',
	'7 Cbg cabbage=Sauerkraut',
	'8 Cbg_02 red cabbage=Eingelegter Rotkohl',
})
Group(6, '%s omelette|s', 'Omelette', 'Eg', {
	'1 Spn Spinach=Spinatomelett|s',
	'2 Tmt Tomato=Tomatenomelett|s',
	'3 Ags Asparagus=Spargelomelett|s',
	'4 Gpr Pepper=Paprikaomelett|s',
	'5 Mr_01_01 Mushroom=Pilzomelett|s',
	'7 Tf_01_01 Truffle=Trüffelomelett|s',
})
Group(7, '%s pasta', 'Pasta', 'Wet Eg', {
	'1 Tmt Tomato=Tomatennudeln',
	'2 Ept Aubergine=Auberginennudeln',
	'3 Spn Spinach=Spinatnudeln',
	'4 Brc Broccoli=Brokkolinudeln',
	'5 Sf_01_01 Clam=Muschelnudeln',
	'7 Mr_04_01 Porcini=Steinpilznudeln',
})
Group(8, '%s gratin|s', 'Gratin', 'Mk', {
	'1 Brc_02 Cauliflower=Blumenkohlgratin|s',
	'3 Ept Aubergine=Auberginengratin|s',
	'6 Cly Celery=Selleriegratin|s',
	'7 Sf_05_01 Scallop=Muschelgratin|s',
})
Group(9, '%s fritters', 'Fritters', 'Wet', {
	'2 Crn Corn=Maispuffer',
	'3 Crt_02 Parsnip=Pastinakenpuffer',
	'5 Pto_02 Sweet potato=Süßkartoffelpuffer',
	'6 Apl Apple=Apfelküchlein',
})
Group(10, 'Grilled %s', 'Grill', '', {
	'1 Sd_01 sardine=Grillsardine|n',
	'2 Rt_01 trout=Grillforelle|n',
	'3 Mf_01 mullet=Grillmeeräsche|n',
	'4 Sb_02 gilthead=Grillgoldbrasse|n',
	'5 We_02 eel=Grillaal|e',
	'6 Tn_02 bonito=Grillbonito|s',
})
Group(11, '%s stew|s', 'Stew', 'Pto Oni', {
	'1 Crt Carrot=Möhreneintopf',
	'2 Cbg Cabbage=Kohleintopf',
	'4 Soy Bean=Bohneneintopf',
	'5 Spn_02 Kale=Grünkohleintopf',
	'6 Crt_02 Parsnip=Pastinakeneintopf',
	'7 Mr_03_01 Morel=Morcheleintopf',
})
Group(12, '%s chowder|s', 'Chowder', 'Mk Pto', {
	'1 Crn Corn=Maisrahmtopf',
	'3 Sf_01_01 Clam=Venusmuscheltopf',
	'4 Sf_02_01 Mussel=Miesmuscheltopf',
	'5 Cd_02 Haddock=Schellfischtopf',
	'6 Pw_01 Shrimp=Krabbentopf',
	'7 Lb_02 Lobster=Hummertopf',
})
Group(13, '%s pie|s', 'Pie', 'Wet Mk', {
	'1 Apl Apple=Apfelpastete|n',
	'2 Pch Peach=Pfirsichpastete|n',
	'3 Pmk Pumpkin=Kürbispastete|n',
	'4 Pto_02 Sweet potato=Süßkartoffelpastete|n',
	'5 Oni_02 Leek=Lauchpastete|n',
	'6 Cd_03 Cod=Kabeljaupastete|n',
	'7 Mr_01_02 Mushroom=Pilzpastete|n',
})
Group(14, '%s cake|s', 'Cake', 'Wet Eg', {
	'1 Crt Carrot=Möhrentorte|n',
	'2 Sbr Strawberry=Erdbeertorte|n',
	'3 Apl Apple=Apfeltorte|n',
	'4 Org Orange=Orangentorte|n',
	'5 Bnn Banana=Bananentorte|n',
	'6 Pnp Pineapple=Ananastorte|n',
	'7 Cnt Coconut=Kokostorte|n',
})
Group(15, 'Roast %s', 'Roast', '', {
	'1 Pto potato=Ofenkartoffel|n',
	'2 Pmk pumpkin=Ofenkürbis',
	'3 Gpr pepper=Ofenpaprika',
	'5 Crt_02 parsnip=Ofenpastinake|n',
	'7 Brc_02 cauliflower=Ofenblumenkohl',
})
Group(16, 'Baked %s', 'Baked', 'Oni', {
	'1 Pc_02 perch=Ofenbarsch|e',
	'2 Cp_01 carp=Ofenkarpfen',
	'4 Pn_02 pike=Ofenhecht|e',
	'5 Bc_01 bream=Ofenbrasse|n',
	'6 Bs_02 salmon=Ofenlachs|e',
	'7 Cc_01 crucian=Ofenkarausche|n',
})
Group(17, '%s stir-fry', 'Pan', 'Soy', {
	'1 Cbg Cabbage=Kohlpfanne|n',
	'3 Gpr Pepper=Paprikapfanne|n',
	'4 Brc Broccoli=Brokkolipfanne|n',
	'5 Bm_01_03 Bamboo=Bambuspfanne|n',
	'6 Pw_02 Prawn=Garnelenpfanne|n',
})
Group(18, '%s custard|s', 'Custard', 'Mk Eg', {
	'1 Pch Peach=Pfirsichpudding|s',
	'2 Org Orange=Orangenpudding|s',
	'3 Cnt Coconut=Kokospudding|s',
	'4 Pmk Pumpkin=Kürbispudding|s',
})
Group(19, '%s juice', 'Glass', '', {
	'1 Apl Apple=Apfelsaft',
	'2 Org Orange=Orangensaft',
	'3 Tmt Tomato=Tomatensaft',
	'4 Crt Carrot=Möhrensaft',
	'5 Pnp Pineapple=Ananassaft',
	'6 Wtm Watermelon=Melonensaft',
})
Group(20, '%s ice cream|s', 'Sundae', 'Mk', {
	'1 Sbr Strawberry=Erdbeereis',
	'2 Pch Peach=Pfirsicheis',
	'3 Bnn Banana=Bananeneis',
	'4 Wtm_02 Melon=Meloneneis',
	'5 Cnt Coconut=Kokoseis',
	'6 Pnp Pineapple=Ananaseis',
})
Group(21, '%s jam', 'Jar', '', {
	'1 Sbr Strawberry=Erdbeermarmelade',
	'4 Apl Apple=Apfelgelee',
	'5 Pch Peach=Pfirsichmarmelade',
	'6 Org Orange=Orangenmarmelade',
	'7 Wtm_02 Melon=Melonenmarmelade',
})
Group(22, '%s quiche|s', 'Quiche', 'Eg Mk', {
	'1 Spn Spinach=Spinatquiche|s',
	'2 Ags Asparagus=Spargelquiche|s',
	'3 Bm_01_01 Wild garlic=Bärlauchquiche|s',
	'5 Mr_02_01 Chanterelle=Pfifferlingquiche|s',
	'7 Bs_02 Salmon=Lachsquiche|s',
})
Group(23, '%s pancakes', 'Pancakes', 'Wet Eg', {
	'1 Sbr Strawberry=Erdbeerpfannkuchen',
	'2 Apl Apple=Apfelpfannkuchen',
	'3 Bnn Banana=Bananenpfannkuchen',
	'4 Pch Peach=Pfirsichpfannkuchen',
})

-- These two have no stars.
local burnt =
	Add('00_01', 'Roast', {}, 'Burnt supper|s', 'Angebranntes', 'It was something, once.', 'Das war mal etwas.')
burnt.worth, burnt.color = 0, '#3F332E'
local baby = Add('24_01', 'Porridge', { Ingredient 'Mk' }, 'Baby porridge', 'Babybrei',
	'Half goes in, half goes on.',
	'Die Hälfte landet im Kind, die Hälfte daneben.')
baby.recipePrice = 2 * baby.worth
for _, dish in ipairs { burnt, baby } do dish.items, dish.subcategory = { dish.items[1] }, nil end

return dishes

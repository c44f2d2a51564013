-- Each shop's goods follow the marker that begins its list.
local goods = Include 'goods/Goods'
local all = Include 'goods/All'
local crops, dishes = Include 'goods/Crops', Include 'goods/Dishes'

local COMPOST_IS_OPEN = 'Flag_358'
local row, last

local function List(name)
	row, last = ShopItemListParam[name .. '_START'], ShopItemListParam[name .. '_END']
end

local function Write(fields)
	assert(row <= last, 'the list has no room for more')
	Row(row)(fields)
	row = row + 1
end

local function SellOne(key, stock)
	Write { item_id = all.byKey[key].items[1], buy_price = goods.ShopPrice(all.byKey[key]), shop_item_stock = stock }
end
local function Sell(...)
	for _, key in ipairs { ... } do SellOne(key) end
end

local function Recipe(good, stock, flag)
	Write {
		item_id = good.items[1], buy_price = good.recipePrice,
		is_recipi = true, shop_item_stock = stock, disp_flag_and = { flag },
	}
end

-- The first season of the year in which it can be sown: 1 to 4.
local function FirstSeason(plant)
	for season = 1, 4 do
		if plant.seasons[season] then return season end
	end
end

List 'GOODS_ITEM_ITEM'
for season = 1, 4 do
	for _, plant in ipairs(crops.plants) do
		if not plant.plain and FirstSeason(plant) == season then Sell(plant.packet.key) end
	end
end
Sell('Fertilizer_01', 'Herbicide', 'Bait_01', 'Bait_02', 'Bait_03')

-- The grocer's list is full, so her recipes stand on a tab of their own.
List 'GOODS_ITEM_RECIPE'
for number = 5, 8 do
	Recipe(all.byKey['Fertilizer_0' .. number], 'stock_Fertilizer_0' .. number)
end
for level = 1, 3 do
	Recipe(all.byKey['Compost_0' .. level], 'Compost_' .. level, COMPOST_IS_OPEN)
end

List 'GOODS_ANIMAL_ITEM'
Sell('Food_01', 'AnimalMedicine', 'MiraclePotion')
-- One of each. The brush comes with the first hen.
SellOne('Milker_01', 'stock_EventItem_00_23')
SellOne('Scissors_01', 'stock_EventItem_00_24')

List 'GOODS_COOKING_FOOD'
Sell('Dish_01_01', 'Dish_02_01', 'Dish_03_01', 'Dish_04_01', 'Dish_24_01', 'Crop_Wet_01', 'Eg_01_01', 'Mk_01_01',
	'Apl_01', 'Org_01', 'Bnn_01', 'Pch_01', 'Cnt_01')

List 'GOODS_COOKING_ITEM'
for _, dish in ipairs(dishes) do
	if dish.recipePrice then Recipe(dish, 'Recipi_' .. ItemParam[dish.items[1]] - ItemParam.DishLV1_00_01) end
end

List 'GOODS_PEDDLLER_ITEM'
Sell('Fertilizer_09', 'Fertilizer_10', 'Fertilizer_11', 'Bait_04', 'Bait_05', 'Mtl_02_00', 'Mtl_00_01', 'Mtl_00_02',
	'Mtl_00_03', 'WL_01_01')

List 'GOODS_TOUNAMENT_FISHING'
Sell('Bait_01', 'Bait_02', 'Bait_03', 'Bait_04', 'Bait_05')

-- For testers: everything, for nothing.
local function Give(list, grade, ...)
	List(list)
	for _, category in ipairs { ... } do
		for _, good in ipairs(all) do
			if good.category == category and good.items[grade] then Write { item_id = good.items[grade] } end
		end
	end
end

for grade = 1, 4 do
	Give('DEBUG_ITEM_LV' .. grade, grade, 'Crop', 'Fish')
end
Give('DEBUG_FLOWER', 1, 'Flower')
Give('DEBUG_ANIMAL', 1, 'Milk', 'Egg', 'Wool', 'Feed', 'FieldPopItem', 'Fruits')
Give('DEBUG_COOK', 1, 'Cooking')
Give('DEBUG_MANUFACT', 1, 'Wood', 'Ore', 'Jorro', 'Hoe', 'Hammer', 'Axe', 'Sickle', 'FishingRod', 'Brush', 'Milker',
	'Scissors', 'Fork')
Give('DEBUG_SP', 1, 'Seed', 'Fertilizer', 'Compost', 'FarmItem', 'Bait')

-- A sale takes a fifth off. Its month counts from 0 and its day from 1; none falls on the keeper's day off.
local function Sale(month, day) return { per = 20, month = month, day = day } end

local function Shop(key, icon, row)
	row.title, row.shop_icon = 'SHOP_NAME_' .. key:gsub('^SHOP_', ''):gsub('_TUT$', ''), 'icon_shop_001_0' .. icon
	Row(key)(row)
end

Shop('SHOP_ITEM', 0,
	{ shop_item = 'SHOPLINEUP_ITEM_ITEM', shop_material = 'SHOPLINEUP_ITEM_RECIPE', sale = { Sale(1, 2), Sale(2, 2) } })
Shop('SHOP_ANIMAL', 1,
	{ shop_item = 'SHOPLINEUP_ANIMAL_ITEM', shop_animal = 'SHOPLINEUP_ANIMAL', sale = { Sale(1, 16), Sale(3, 16) } })
Shop('SHOP_ANIMAL_TUT', 1, { shop_item = 'SHOPLINEUP_ANIMAL_ITEM', shop_animal = 'SHOPLINEUP_ANIMAL' })
Shop('SHOP_COOKING', 2, {
	shop_food = 'SHOPLINEUP_COOKING_FOOD', shop_item = 'SHOPLINEUP_COOKING_ITEM', sale = { Sale(0, 18), Sale(2, 18) },
})
Shop('SHOP_CRAFT', 3, { shop_craft_material = 'SHOPLINEUP_CRAFT' })
Shop('SHOP_PEDDLLER', 4, { shop_item = 'SHOPLINEUP_PEDDLLER_ITEM' })
Shop('SHOP_TOUNAMENT_FISH', 5, { shop_item = 'TOURNAMENT_FISHING_SHOP' })

-- For testers
Row 'TEST_tournament_fishing' { shop_item = 'TOURNAMENT_FISHING_SHOP' }
for _, goods in ipairs { 'ITEM_LV1', 'ITEM_LV2', 'ITEM_LV3', 'ITEM_LV4', 'FLOWER', 'COOK', 'SP' } do
	Row('SHOP_DEBUG_' .. goods) { shop_item = 'SHOPLINEUP_DEBUG_' .. goods }
end
Row 'SHOP_DEBUG_ANIMAL' { shop_item = 'SHOPLINEUP_DEBUG_ANIMAL_item', shop_animal = 'SHOPLINEUP_DEBUG_ANIMAL_animal' }
Row 'SHOP_DEBUG_MANUFACT' { shop_item = 'SHOPLINEUP_DEBUG_MANUFACT', shop_craft_material = 'SHOPLINEUP_DEBUG_CRAFT' }

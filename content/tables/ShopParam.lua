Row 'SHOP_ITEM' { shop_item = 'SHOPLINEUP_ITEM_ITEM' }
Row 'SHOP_ANIMAL' { shop_item = 'SHOPLINEUP_ANIMAL_ITEM', shop_animal = 'SHOPLINEUP_ANIMAL' }
Row 'SHOP_COOKING' { shop_food = 'SHOPLINEUP_COOKING_FOOD', shop_item = 'SHOPLINEUP_COOKING_ITEM' }
Row 'SHOP_CRAFT' { shop_craft_material = 'SHOPLINEUP_CRAFT' }
Row 'SHOP_PEDDLLER' { shop_item = 'SHOPLINEUP_PEDDLLER_ITEM' }
Row 'SHOP_TOUNAMENT_FISH' { shop_item = 'TOURNAMENT_FISHING_SHOP' }
Row 'SHOP_ANIMAL_TUT' { shop_animal = 'SHOPLINEUP_ANIMAL' }

-- For testers
Row 'TEST_tournament_fishing' { shop_item = 'TOURNAMENT_FISHING_SHOP' }
for _, goods in ipairs { 'ITEM_LV1', 'ITEM_LV2', 'ITEM_LV3', 'ITEM_LV4', 'FLOWER', 'COOK', 'SP' } do
	Row('SHOP_DEBUG_' .. goods) { shop_item = 'SHOPLINEUP_DEBUG_' .. goods }
end
Row 'SHOP_DEBUG_ANIMAL' { shop_item = 'SHOPLINEUP_DEBUG_ANIMAL_item', shop_animal = 'SHOPLINEUP_DEBUG_ANIMAL_animal' }
Row 'SHOP_DEBUG_MANUFACT' { shop_item = 'SHOPLINEUP_DEBUG_MANUFACT', shop_craft_material = 'SHOPLINEUP_DEBUG_CRAFT' }

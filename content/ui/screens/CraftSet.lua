-- The fertiliser machine's recipes.
local kit = Include 'ui/Kit'
local items, parts = Include 'ui/items/Parts', Include 'ui/machines/Parts'

parts.Menu('CraftSet', FertilizerController { recipes = 'Recipes' },
	parts.Recipes(FertilizerRecipes, FertilizerBriefControl, 'FERTILIZER_TITlE', 'Sack', 'FERTILIZER_START', {
		items.Label('ListTitle', kit.At('TopLeft', 370, -94, 500, 40), 'FERTILIZER_ITEM_LIST', 'Left'),
		items.Label('ListCost', kit.At('TopLeft', 724, -94, 180, 40), 'CRAFT_TIME', 'Right') }))

-- A tab offers what lies between the markers of its list.
local others = {
	TOURNAMENT_FISHING_SHOP = 'GOODS_TOUNAMENT_FISHING', SHOPLINEUP_DEBUG_ANIMAL_item = 'DEBUG_ANIMAL',
	SHOPLINEUP_DEBUG_ANIMAL_animal = 'GOODS_DEBUG_ANIMAL',
}
local ends = { SHOPLINEUP_CRAFT = CraftParam.DEBUG_CRAFT_START - 1 }  -- the craftsman needs more room

for tab in pairs(ShopGoodsItem) do
	local goods = others[tab] or tab:gsub('^SHOPLINEUP', 'GOODS'):gsub('^GOODS_DEBUG', 'DEBUG')
	for _, list in ipairs { ShopItemListParam, ShopAnimalListParam, CraftParam } do
		local first = rawget(list, goods .. '_START')
		if first then Row(tab) { goods_list_s = first, goods_list_e = ends[tab] or list[goods .. '_END'] } end
	end
end

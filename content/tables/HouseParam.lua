-- A building is named as the map inside it and, nearly always, as its icon.
local icons = { PCRoom = 'PCRoom', PCRanch_Lv1 = 'PCRanch', GeneralShop = 'SeedShop' }

for key, uid in pairs(HouseParam) do
	if uid > 0 then
		local icon = icons[key] or icons[key:match '^PCRoom'] or key
		Row(key) { partmap_id = key, iconId = icon, sub_area_type = 'Default' }
	end
end

-- A building is named as the map inside it and, nearly always, as its icon. The doors of the village are numbered
-- as the houses follow each other, those of the player by level: the house first, then the barn.
local function Door(key, uid)
	local level = key:match '_Lv(%d)$'
	if not level then return ('Ft_house_%02d'):format(uid - HouseParam.VillageHall + 1) end
	return ('Ft_my_house_%02d'):format(key:match '^PCRanch' and level + 3 or level)
end

local icons = { PCRoom = 'PCRoom', PCRanch_Lv1 = 'PCRanch', GeneralShop = 'SeedShop' }

for key, uid in pairs(HouseParam) do
	if uid > 0 then
		local icon = icons[key] or icons[key:match '^PCRoom'] or key
		Row(key) { partmap_id = key, iconId = icon, sub_area_type = 'Default', fastTravel = Door(key, uid) }
	end
end

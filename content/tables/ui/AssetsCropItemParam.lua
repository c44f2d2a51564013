-- Counts the breeds of a crop together, and all that one kind of animal gives. Better grades also count as the
-- ordinary one.
local produce = {
	Egg = { icon = 'Eg_01_01', '^Eg_01_' }, Milk = { icon = 'Mk_01_01', '^Mk_01_' },
	Wool = { icon = 'WL_01_01', '^WL_', '^Cl_' },
}

for key in pairs(AssetsCropItemParam) do
	local kind = produce[key] or { icon = 'Crop_' .. key .. '_01', '^CropLv1_' .. key .. '_' }
	local items = {}
	for item, uid in pairs(ItemParam) do
		for _, beginning in ipairs(kind) do
			if item:match(beginning) then table.insert(items, uid) end
		end
	end
	table.sort(items)
	Row(key) { icon_path = items[1] and 'ITEM_ICON_' .. kind.icon, item_param = items }
end

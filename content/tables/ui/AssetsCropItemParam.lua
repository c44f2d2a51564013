-- Counts all qualities of a crop together, and all that one kind of animal gives.
local beginnings = { Egg = { '^Eg_' }, Milk = { '^Mk_' }, Wool = { '^WL_', '^Cl_' } }

for key in pairs(AssetsCropItemParam) do
	local items = {}
	for item, uid in pairs(ItemParam) do
		for _, beginning in ipairs(beginnings[key] or { '^CropLv%d_' .. key .. '_' }) do
			if item:match(beginning) then
				table.insert(items, uid)
			end
		end
	end
	table.sort(items)
	Row(key) { item_param = items }
end

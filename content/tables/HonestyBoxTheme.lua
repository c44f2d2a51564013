-- The themes that ask for one item: each fish in the order of its table, and each ore but plain stone.
for key, fish in pairs(FishParam) do
	if fish > 0 then Row(('THEME_ITEM_FISH_%02d'):format(fish)) { item_id = key:gsub('^Fish', 'FishLv1') } end
end
for ore = 1, 26 do
	Row(('THEME_ITEM_MINE_%02d'):format(ore)) { item_id = ('Mtl_00_%02d'):format(ore + 1) }
end

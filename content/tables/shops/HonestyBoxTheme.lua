-- A theme asks for a kind of produce with two more features, or for one item.

-- The wishes that the plain goods of a kind can fulfil, each once. Those for fruit name no season, as trees have none here.
local function Wishes(kind)
	local wishes, known = {}, {}
	local function Add(words, first, second)
		if not first or not second or known[first .. second] then return end
		known[first .. second] = true
		table.insert(wishes, { mes_id = words, use_param = { kind, first, second } })
	end
	for _, like in ipairs(Include 'goods/Features') do
		if like.kind == kind and not like.good.plain then
			Add('THEME_SHAPE_COLOR', like.shape, like.color)
			for _, season in ipairs(kind ~= 'Fruit' and like.seasons or {}) do
				Add('THEME_SEASON_COLOR', season, like.color)
				Add('THEME_SEASON_SHAPE', season, like.shape)
			end
		end
	end
	return wishes
end

-- Where there are more rows than wishes, they come round again.
for kind, keys in pairs {
	Vegetable = { 'VEGETABLE_01', 'VEGETABLE_39' },
	Flower = { 'FLOWER_01', 'FLOWER_36' },
	Fruit = { 'FRUIT_01', 'FRUIT_37' },
} do
	local wishes, first, last = Wishes(kind), HonestyBoxTheme['THEME_' .. keys[1]], HonestyBoxTheme['THEME_' .. keys[2]]
	for row = first, last do Row(row)(wishes[(row - first) % #wishes + 1]) end
end

Row 'THEME_FARM_01' { mes_id = 'THEME_PLACE_COLOR', use_param = { 'Milk', 'Field', 'White' } }
Row 'THEME_FARM_02' { mes_id = 'THEME_PLACE_SHAPE', use_param = { 'Egg', 'Field', 'Circle' } }
Row 'THEME_FARM_03' { mes_id = 'THEME_PLACE_SHAPE', use_param = { 'Wool', 'Field', 'Circle' } }
Row 'THEME_FOUND_01' { mes_id = 'THEME_PLACE_SHAPE', use_param = { 'Shellfish', 'Sea', 'Circle' } }
Row 'THEME_FOUND_02' { mes_id = 'THEME_PLACE_SHAPE', use_param = { 'Mushroom', 'Forest', 'Circle' } }

-- Each fish in the order of its table, and each ore but plain stone.
for key, fish in pairs(FishParam) do
	if fish > 0 then Row(('THEME_ITEM_FISH_%02d'):format(fish)) { item_id = key:gsub('^Fish', 'FishLv1') } end
end
for ore = 1, 26 do
	Row(('THEME_ITEM_MINE_%02d'):format(ore)) { item_id = ('Mtl_00_%02d'):format(ore + 1) }
end

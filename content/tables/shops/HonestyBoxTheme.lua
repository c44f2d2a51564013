-- What passers-by would like to find in the honesty box: a kind of produce with two more features, or one good. A theme
-- may be drawn in any season, so each is for what field, barn, shore, woods or easy fishing give in at least two.
local SEASONS = { 'Spring', 'Summer', 'Autumn', 'Winter' }
local wishes, known = {}, {}

-- Goods without a season can be had all year.
local function Add(seasons, id, row)
	if not known[id] then
		known[id] = { id = id, row = row, seasons = {}, count = 0 }
		table.insert(wishes, known[id])
	end
	local wish = known[id]
	for _, season in ipairs(#seasons > 0 and seasons or SEASONS) do
		if not wish.seasons[season] then wish.seasons[season], wish.count = true, wish.count + 1 end
	end
end

for _, like in ipairs(Include 'goods/Features') do
	local function AddFeatures(words, first, second)
		if not first or not second then return end
		Add(like.seasons, like.kind .. first .. second, { mes_id = words, use_param = { like.kind, first, second } })
	end
	if not like.good.plain and not like.good.madeOf then
		Add(like.seasons, like.good.key, { item_id = like.good.items[1] })
		AddFeatures('THEME_SHAPE_COLOR', like.shape, like.color)
		AddFeatures('THEME_PLACE_COLOR', like.place, like.color)
		AddFeatures('THEME_PLACE_SHAPE', like.place, like.shape)
		for _, season in ipairs(#like.seasons < #SEASONS and like.seasons or {}) do
			AddFeatures('THEME_SEASON_COLOR', season, like.color)
			AddFeatures('THEME_SEASON_SHAPE', season, like.shape)
		end
	end
end

-- Fish and ores for the first rod and hammer.
for _, good in ipairs(Include 'goods/All') do
	if good.tier == 1 and good.water ~= 'Mine' and good.items then
		local seasons = {}
		for season, isOwn in ipairs(good.seasons or {}) do
			if isOwn then table.insert(seasons, SEASONS[season]) end
		end
		Add(seasons, good.key, { item_id = good.items[1] })
	end
end

-- Those for most seasons come first, and come round again where there are rows left. The rows' keys only count them.
table.sort(wishes, function(a, b)
	if a.count ~= b.count then return a.count > b.count end
	return a.id < b.id
end)
while wishes[#wishes].count < 2 do table.remove(wishes) end
for row = 1, HonestyBoxTheme.THEME_ITEM_MINE_26 do Row(row)(wishes[(row - 1) % #wishes + 1].row) end

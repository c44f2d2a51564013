-- What an item is follows from its key. Names, prices and tastes come with whoever writes them: a family
-- below is the place for what its items share, `Is` for what one item has of its own.

local FLOWERS = { Gbr = 1, Grl = 1, Hbc = 1, Lts = 1, Mgt = 1, Psy = 1, Qon = 1, Ros = 1, Snf = 1, Tlp = 1 }

-- The first of some names that a table has; 0 when it has none.
local function First(keys, ...)
	for _, name in ipairs { ... } do
		if rawget(keys, name) then return keys[name] end
	end
	return 0
end

local function Is(key, item)
	local plain = key:gsub('^CropL[vV]%d_', 'Crop_'):gsub('^FishLv%d_', 'Fish_'):gsub('^DishL[vV]%d_', 'Dish_')
	item.iconpath = item.iconpath or First(UIAssetPath, 'ITEM_ICON_' .. plain)
	item.model_viewer = First(ModelViewerParam, plain, (plain:gsub('^Crop_', 'Flower_')), (plain:gsub('^(%a+)_%d+_', '%1_01_')))
	Row(key)(item)
end

local function Crop(key, level, code, variety)
	local name = code .. '_' .. variety
	Is(key, {
		category = FLOWERS[code] and 'Flower' or 'Crop', subcategory = name, kind = 'Crop_' .. code, quality = level - 1,
		param = CropParam[name], model = 'Item_' .. name, feature_param = First(ItemsFeature, name),
	})
end

local function Seed(key, code, variety)
	Is(key, {
		category = 'Seed', kind = 'Seed_' .. code, param = CropParam[code .. '_' .. variety],
		model = First(StageObjectModel, 'Item_Seed_' .. code .. '_' .. variety),
	})
end

local function Tool(key, uid)
	local kind = key:match '^%a+'
	Is(key, { category = kind, kind = kind, param = uid - 69999, model = key })
end

local function Fish(key, level, name)
	Is(key, {
		category = 'Fish', subcategory = 'Fish_' .. name, kind = 'Fish_' .. name:sub(1, 2), quality = level - 1,
		param = FishParam['Fish_' .. name], model = 'Ob_fis_' .. name:sub(1, 2):lower() .. '_01_' .. name:sub(4),
		feature_param = 'Fish_' .. name,
	})
end

-- The uids of dishes count like the recipes.
local firstDish = { 150002, 150302, 150602, 150802 }
local function Dish(key, uid, level, name)
	local recipe = uid - firstDish[level]
	Is(key, {
		category = 'Cooking', subcategory = First(ItemSubCategory, 'DishLV1_' .. name), kind = 'Dish_' .. name:sub(1, 2),
		quality = level - 1, param = recipe > 0 and CookingParam['cooking_' .. recipe] or 0,
		feature_param = First(ItemsFeature, 'DishLV1_' .. name),
	})
end

-- Milk, eggs, wool and cloth: the first number is the quality, the second tells the breed.
local function Product(key, kind, quality, breed)
	local categories = { Mk = 'Milk', Eg = 'Egg', WL = 'Wool', Cl = 'Wool' }
	Is(key, {
		category = categories[kind], kind = kind == 'Cl' and 'WL' or kind, quality = tonumber(quality) - 1,
		subcategory = First(ItemSubCategory, kind .. '_' .. breed), param = kind == 'Eg' and EggParam['Egg_' .. breed] or 0,
		feature_param = First(ItemsFeature, kind .. '_' .. breed, kind == 'WL' and 'Wl_' .. breed),
		model = First(StageObjectModel, 'Ob_anl_' .. key:lower(), ('Ob_anl_%s_%s_01'):format(kind:lower(), quality)),
	})
end

local function Plain(key, category, kind, model)
	Is(key, {
		category = category, kind = First(ItemKindParam, kind or key), model = First(StageObjectModel, model or key),
		feature_param = First(ItemsFeature, key),
	})
end

for key, uid in pairs(ItemParam) do
	local level, name = key:match '^%a+L[vV](%d)_(.+)$'
	level = tonumber(level)
	local kind = key:match '^%a+'
	if uid == 0 then
		Row(key) {}
	elseif key:match '^Crop' then
		Crop(key, level, name:match '^(%a+)_(%d+)$')
	elseif kind == 'Seed' then
		Seed(key, key:match '^Seed_(%a+)_(%d+)$')
	elseif key:match '^Fish' and level then
		Fish(key, level, name)
	elseif key:match '^Dish' then
		Dish(key, uid, level, name)
	elseif uid >= 70000 and uid < 80000 then
		Tool(key, uid)
	elseif uid >= 80000 and uid < 90000 then
		Product(key, key:match '^(%a+)_(%d+)_(%d+)$')
	elseif kind == 'Fertilizer' or kind == 'RoomDirt' then
		Is(key, {
			category = 'Fertilizer', kind = kind, param = FertilizerParam[key],
			model = kind == 'RoomDirt' and 'Ob_ntt_dt_01_01' or 'Ob_ntt_fz_01_01',
		})
	elseif kind == 'Compost' then
		Is(key, { category = 'Compost', kind = 'Compost', param = CompostParam[key], model = 'Ob_ntt_cp_01_01' })
	elseif kind == 'Bait' then
		Is(key, { category = 'Bait', kind = 'Bait', param = BaitParam[key] })
	elseif kind == 'SP' then
		Is(key, { category = 'FarmItem', kind = 'Sprinkler', param = FarmItemParam[key], model = key })
	elseif uid >= 160000 and uid < 170000 then
		Plain(key, 'FieldPopItem', key:sub(1, 5), 'Ob_pic_' .. key:lower())
	elseif uid >= 180000 and uid < 190000 then
		Plain(key, 'Ore', key, (key:gsub('^Mtl_0[01]', 'Ob_min_or_01')))
	elseif uid >= 190000 and uid < 200000 then
		Plain(key, 'Fruits', kind, 'Frt_itm_' .. kind:lower():gsub('^cnt$', 'ccn') .. '_01')
	elseif uid >= 200000 and uid < 210000 then
		Plain(key, 'Wood', 'Wood', 'Ob_wod_lg_01_01')
	elseif kind == 'EventItem' then
		Plain(key, 'EventItem')
	elseif kind == 'CraftItem' then
		Plain(key, 'Goods', key, (key:gsub('^CraftItem', 'Craft')))
	elseif kind == 'Food' then
		Plain(key, 'Feed', 'Feed', 'Fn_fod_01_01')
	else
		Plain(key, 'Goods')
	end
end

-- A row for each grade of each good in content/goods/. Keys that no good has stay empty: nothing gives them.
local goods = Include 'goods/Goods'
local all = Include 'goods/All'
local Round = goods.Round

local GIANT = 4

-- The first of some names that a table has; 0 when it has none.
local function First(keys, ...)
	for _, name in ipairs { ... } do
		if rawget(keys, name) then return keys[name] end
	end
	return 0
end

-- Its row in the table for its category.
local function Param(good)
	local category, plant = good.category, good.plant or good
	if category == 'Crop' or category == 'Flower' or category == 'Seed' then return CropParam[plant.name] end
	if category == 'Egg' then return EggParam[('Egg_%02d'):format(good.breed)] end
	if category == 'Cooking' then
		return First(CookingParam, 'cooking_' .. ItemParam[good.items[1]] - ItemParam.DishLV1_00_01)
	end
	local keys = rawget(ToolParam, good.key) and ToolParam or ({
		Fish = FishParam, Fertilizer = FertilizerParam, Compost = CompostParam, Bait = BaitParam, FarmItem = FarmItemParam,
	})[category]
	return keys and First(keys, good.key) or 0
end

-- Eating gives back a share of the price: the row of ItemIntakeParam that comes nearest.
local EATEN = { Cooking = 0.6, Crop = 0.2, Fish = 0.2, FieldPopItem = 0.2, Fruits = 0.2, Egg = 0.2, Milk = 0.2 }
local function Intake(good, price)
	if not EATEN[good.category] or price == 0 then return 0 end
	local best, bestOff
	for key, row in pairs(ItemIntakeParam) do
		local points = key:match '^HP(%d+)$'
		local off = points and math.abs(points - EATEN[good.category] * price)
		if off and (not best or off < bestOff or off == bestOff and row < best) then best, bestOff = row, off end
	end
	return best
end

-- The panels light a picture for each season, from 1.
local function Seasons(good)
	local numbers = {}
	for season, isOwn in ipairs(good.seasons or {}) do
		if isOwn then table.insert(numbers, season) end
	end
	return numbers
end

for _, good in ipairs(all) do
	for grade, key in ipairs(good.items) do
		local price = good.worth * (good.isGiant and 1 or goods.STARS[grade])
		Row(key) {
			name = 'NAME_' .. good.key, name_plural = 'NAMES_' .. good.key, detail = 'DETAIL_' .. good.key,
			iconpath = 'ITEM_ICON_' .. good.key, model = good.model,
			model_viewer = First(ModelViewerParam, good.key, 'Flower_' .. (good.name or ''),
				good.key == 'Cnt_01' and 'Cnt_09' or ''),
			category = good.category, subcategory = good.subcategory, kind = good.kind, param = Param(good),
			quality = good.isGiant and GIANT or grade - 1, IntakeParam = Intake(good, price), area = Seasons(good),
			feature_param = First(ItemsFeature, good.subcategory or good.name or good.key,
				(good.key:gsub('^WL_01', 'Wl'))),
			deliver_money = Round(price), sell_money = Round(0.8 * price), special_request_bonus = Round(0.25 * price),
			bonus = Round(0.3 * price), unsold_rate = 15, bonus_unsold_rate = 0,
			sound = (good.category == 'Ore' or good.category == 'Wood') and 1 or 0,
		}
	end
end

-- What somebody who takes notes holds in a scene.
Row 'EventItem_00_05' {
	name = 'NAME_Notepad', name_plural = 'NAMES_Notepad', detail = 'DETAIL_Notepad',
	iconpath = 'ITEM_ICON_EventItem_00_05', model = 'Tl_pad_01',
}

-- What produce is like, in the words of the honesty box's themes. Each entry has its good, and its kind, shape, color,
-- place and seasons as keys of ItemFeatureParam. What is plainly neither round nor long has no shape, and what is
-- brown or grey no color.
local features = {}

local function Set(words)
	local set = {}
	for word in words:gmatch '%S+' do set[word] = true end
	return set
end

-- By a plant's name or code, or a good's key or kind.
local FRUIT, GRAIN = Set 'Sbr Pnp Wtm', Set 'Wet Tim'
local LONG = Set 'Crt Ags Cly Oni_02 Crn Ept Soy Pto_02 Pnp Grl Tlp Bnn Sf_01_02 Sf_02 Mr_03 Mr_05'
local SHAPELESS = Set 'Spn Mk'
local SEASONS = { 'Spring', 'Summer', 'Autumn', 'Winter' }

local function KindOf(good)
	if good.category == 'Crop' then
		return FRUIT[good.code] and 'Fruit' or not GRAIN[good.code] and 'Vegetable' or nil
	end
	if good.category == 'FieldPopItem' then
		return ({ Sf = 'Shellfish', Mr = 'Mushroom', Tf = 'Mushroom' })[good.key:sub(1, 2)]
	end
	return ({ Flower = 'Flower', Fruits = 'Fruit', Milk = 'Milk', Egg = 'Egg', Wool = 'Wool' })[good.category]
end

local function ShapeOf(good)
	local function In(set) return set[good.name or good.key] or set[good.code or good.kind] end
	return In(LONG) and 'Long' or not In(SHAPELESS) and 'Circle' or nil
end

local function ColorOf(good)
	local function Part(at) return tonumber(good.color:sub(at, at + 1), 16) / 255 end
	local r, g, b = Part(2), Part(4), Part(6)
	local bright = math.max(r, g, b)
	local strength = 1 - math.min(r, g, b) / bright
	local hue = math.deg(math.atan(math.sqrt(3) * (g - b), 2 * r - g - b)) % 360
	if bright < 0.3 then return 'Black' end
	if strength < 0.26 and hue < 180 or strength < 0.1 then return bright > 0.88 and 'White' or nil end
	if hue < 12 or hue >= 325 then return strength < 0.58 and 'Pink' or 'Red' end
	if hue < 40 then return bright > 0.88 and strength > 0.35 and 'Orange' or nil end
	return hue < 60 and 'Yellow' or hue < 170 and 'Green' or hue < 240 and 'Blue' or 'Purple'
end

for _, good in ipairs(Include 'goods/All') do
	local kind = KindOf(good)
	if kind then
		local seasons = {}
		for i, isOwn in ipairs(good.seasons or {}) do
			if isOwn then table.insert(seasons, SEASONS[i]) end
		end
		table.insert(features, {
			good = good, kind = kind, shape = ShapeOf(good), color = ColorOf(good), seasons = seasons,
			place = kind == 'Shellfish' and 'Sea' or kind == 'Mushroom' and 'Forest' or 'Field',
		})
	end
end

return features

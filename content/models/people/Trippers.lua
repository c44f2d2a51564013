-- Visitors off the bus, in holiday clothes. Their looks follow from their number.
local name, age, sex, family, member = ...
local c = Include 'style/Palette'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local Hats = Include 'models/people/kit/Hats'

local isWoman, isChild = sex == 'W', age == 'kid'
local number = (family - 1) * 3 + member + (isWoman and 7 or 0) + (isChild and 16 or 0)
local function Pick(list, step) return list[math.tointeger(number * (step or 1)) % #list + 1] end

local top = Pick { '#E58F7A', '#7FB3C8', '#E8CB78', '#9CBF8A', '#B79BCB', '#F0E2C8', '#D9A0B4' }
local legs = Pick({ '#6C7E98', '#B9A582', '#7A8A6A', '#8A7468', '#D8CDB6' }, 2)
local hat = Pick({
	Hats.Straw(0.36, top),
	Hats.Glasses(c.HairDark),
	Hats.Cap(legs),
	Clothes.Scarf(c.White),
	Hats.Felt(c.ClothCream, top),
	Clothes.Stripes(c.White),
}, 5)

return Figure(name, {
	size = isChild and Pick { 0.66, 0.72, 0.76 } or Pick { 0.96, 1.08, 1.02, 1.12 },
	head = isChild and 1.22 or 0.95,
	girth = Pick({ 0.85, 1.2, 1, 0.92, 1.1 }, 3),
	skin = Pick { c.SkinLight, c.SkinTan, c.Skin, c.SkinDark, c.Skin },
	hair = Pick({ c.HairBrown, c.HairDark, c.HairBlond, c.HairDark, c.HairRed, c.HairBrown, c.HairDark }, 2),
	style = Pick(isWoman and { 'Bob', 'Long', 'Tail', 'Braids', 'Curls' } or { 'Short', 'Crop', 'Curls', 'Short' }),
	lashes = isWoman, top = top, legs = legs, sleeves = 'short', shorts = isChild or number % 2 == 0,
	wears = {
		hat,
		isWoman and Clothes.Skirt(legs) or Clothes.Belt(c.Leather),
		number % 3 == 0 and Clothes.Satchel(c.WoodLight) or nil,
	},
})

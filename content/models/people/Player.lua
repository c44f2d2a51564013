-- The player in one of ten outfits. Skin, hair and eyes are slots, which take the colours that were chosen.
-- With a fourth argument it is a wooden doll in that outfit.
local name, who, number, isDoll = ...
local c = Include 'style/Palette'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local Hats = Include 'models/people/kit/Hats'
local Wedding = Include 'models/people/kit/Wedding'
local With = Include('models/people/kit/Paint').With

local isWoman = who == 'Wmn'
local function Either(his, hers) if isWoman then return hers else return his end end
local player = {
	skin = 'skin', hair = 'hair', eyes = 'eyes', lashes = isWoman, girth = Either(1, 0.94),
	style = Either('Short', 'Tail'), hat = not isDoll and 'Player' or nil,
}
local doll = { still = true, size = 0.27, skin = c.WoodLight, hair = c.WoodDark, eyes = c.HairDark }
if isDoll then player = With(player, doll) end

local outfits = {
	-- Working clothes
	{
		top = c.ClothCream, sleeves = 'short', legs = Either('#4F7FA8', '#3F6E63'), boots = true,
		style = Either('Short', 'Braids'),
		wears = Either({ Clothes.Dungarees '#4F7FA8', Clothes.Scarf(c.Red, 0.07) },
			{ Clothes.Dungarees '#C8693F', Clothes.Skirt('#C8693F', -0.3, 0.06), Clothes.Scarf(c.ClothYellow, 0.07) }),
	},
	-- Sunday best
	{
		top = c.White, legs = Either('#6B5646', c.White), style = Either('Crop', 'Long'),
		wears = Either({ Clothes.Waistcoat '#5C8A5A', Clothes.BowTie(c.Rust), Hats.Felt('#6B5646', '#5C8A5A') },
			{ Clothes.Waistcoat '#5C8A5A', Clothes.Skirt('#5C8A5A', -0.42, 0.09), Clothes.Collar(c.White) }),
	},
	Wedding({ style = Either('Short', 'Bun') }, isWoman, c.Blue),
	-- For the hot spring
	{
		top = Either('skin', c.White), sleeves = 'none', legs = c.White, shorts = true, barefoot = true,
		style = Either('Crop', 'Bun'),
		wears = { Clothes.Skirt(c.White, -0.3, 0.01), Hats.Towel(c.Calm) },
	},
	-- Haymaking
	{
		top = c.ClothYellow, sleeves = 'short', legs = '#8A7A55', shorts = true, style = Either('Short', 'Braids'),
		wears = { Clothes.Belt(c.Leather, c.Brass), Hats.Straw(0.42, c.Red) },
	},
	-- Winter woollens
	{
		top = '#C4553F', legs = '#4D5668', boots = true, gloves = c.ClothCream, style = Either('Short', 'Bob'),
		wears = { Clothes.Stripes(c.ClothCream), Clothes.Scarf(c.ClothGreen, 0.24), Hats.Woolly('#C4553F', c.ClothCream) },
	},
	-- Oilskins
	{
		top = '#F2C230', legs = '#3F5470', boots = true, shoes = '#5FA39A', style = Either('Short', 'Plait'),
		wears = { Clothes.Skirt('#F2C230', -0.3, 0.04), Clothes.Buttons(c.White), Hats.Souwester '#F2C230' },
	},
	-- For the kitchen
	{
		top = c.Pink, sleeves = 'short', legs = '#7A6A8A', style = Either('Curls', 'Bunches'),
		wears = { Clothes.Apron(c.White), Either(Clothes.Scarf(c.Blue), Hats.Kerchief(c.Blue)) },
	},
	-- For riding
	{
		top = '#A8423E', legs = c.ClothCream, boots = true, shoes = c.HairDark, gloves = c.White,
		wears = {
			Clothes.Skirt('#A8423E', -0.17, 0.01),
			Clothes.Buttons(c.Brass, 0.045),
			Clothes.Collar(c.White),
			Hats.Cap '#3C3A46',
		},
	},
	-- Stargazing
	{
		top = '#39467A', legs = '#2C3358', boots = true, style = Either('Quiff', 'Long'),
		wears = { Clothes.Spots({ c.Gold, c.White }, 12), Clothes.Cape('#5C5AA0', -0.2), Clothes.Belt(c.Gold) },
	},
}

return Figure(name, With(player, outfits[tonumber(number)]))

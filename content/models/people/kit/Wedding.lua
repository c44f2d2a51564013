-- Anybody's looks in wedding clothes: a dress and a wreath, or a tail coat with a flower.
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Clothes = Include 'models/people/kit/Clothes'
local Hats = Include 'models/people/kit/Hats'

return function(look, isBride, accent)
	if isBride then
		return Paint.With(look, {
			top = c.White, arms = false, sleeves = 'short', legs = c.White, shoes = c.ClothCream, shorts = false,
			boots = false,
			wears = {
				Clothes.Skirt(c.White, -0.58, 0.17),
				Clothes.Belt(accent),
				Hats.Veil(),
				Hats.Flowers { c.White, accent, c.BlossomLight },
			},
		})
	end
	local coat = '#E9DDC6'
	return Paint.With(look, {
		top = c.White, arms = coat, sleeves = false, legs = coat, shoes = c.WoodDark, shorts = false, boots = false,
		wears = {
			Clothes.Waistcoat(coat),
			Clothes.Skirt(coat, -0.2, 0.01),
			Clothes.BowTie(accent),
			Clothes.Buttons(c.Brass),
			Clothes.OnChest(Paint.In(c.Red, Paint.Ball(0.06, {-0.09, 0.09, 0}))),
		},
	})
end

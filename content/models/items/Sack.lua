-- Fertiliser and compost: a sack with a coloured band, open at the top.
local key = ...
local c = Include 'style/Palette'

-- The sack's cloth, its band and what is in it.
local sacks = {
	Item_Fertilizer_01 = {c.ClothCream, c.Leafy, c.White},
	Item_Fertilizer_05 = {c.ClothCream, c.Pink, c.BlossomLight}, Item_Fertilizer_06 = {c.ClothCream, c.Gold, c.Window},
	Item_Fertilizer_07 = {c.ClothCream, c.Rust, c.Amber}, Item_Fertilizer_08 = {c.ClothCream, c.Blue, c.Sky},
	Item_Fertilizer_09 = {c.PlasterRose, '#A81C38', c.Red}, Item_Fertilizer_10 = {c.PlasterRose, '#643CAA', c.Violet},
	Item_Fertilizer_11 = {c.PlasterRose, c.White, c.Paper},
	Item_Herbicide = {c.Stone, c.HairDark, c.Violet},
	Item_Compost_01 = {c.ClothGreen, c.Sand, c.Soil}, Item_Compost_02 = {c.ClothGreen, c.Amber, c.SoilDark},
	Item_Compost_03 = {c.ClothGreen, c.HairDark, c.HairDark},
}
local cloth, band, filling = table.unpack(sacks[key])

Object(key) {
	MeshRenderer {
		mesh = Shapes {
			Group {
				scale = {1, 1, 0.8},
				Lathe {
					points = {
						{0, 0}, {0.13, 0}, {0.165, 0.05}, {0.165, 0.2}, {0.135, 0.29}, {0.165, 0.32}, {0.155, 0.345},
						{0.12, 0.32},
					},
					sides = 14, stray = 0.006, color = cloth,
				},
				Cylinder { radius = 0.174, height = 0.1, at = {0, 0.08, 0}, sides = 14, color = band },
				Sphere { size = {0.26, 0.14, 0.26}, at = {0, 0.32, 0}, detail = 4, puff = 0.012, puffSize = 0.05, color = filling },
			},
		},
	},
}

-- A post with two, four or six arms that turn: SP_01_01 to SP_01_03, in copper, iron and silver.
local key = ...
local c = Include 'style/Palette'
local p = Include 'models/crops/Parts'

local level = tonumber(key:sub(-1))
local metal = ({'#C9794A', c.Iron, '#DDE3E6'})[level]

Object(key) {
	MeshRenderer {
		mesh = Shapes {
			Cylinder {
				radius = 0.2, top = 0.16, height = 0.09, round = 0.03, sides = 12, color = c.StoneDark,
				topColor = c.Stone,
			},
			p.TouchArea(0.12, 0.7, 0.3),
			Cylinder { radius = 0.05, height = 0.52, sides = 8, color = c.RoofBlueDark, topColor = c.RoofBlue },
		},
	},
	Object 'rotate' {
		position = {0, 0.54, 0},
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				p.Ball({0.17, 0.14, 0.17}, {0, 0, 0}, {metal, metal}),
				p.Ring(level * 2, function()
					return {
						Tube {
							points = {{0, 0, 0}, {0, 0, 0.2}, {0, 0.07, 0.29}},
							radius = 0.022, sides = 6, smooth = 2, shine = 0.6, color = metal,
						},
						p.Ball({0.07, 0.07, 0.07}, {0, 0.07, 0.29}, {c.Brass, c.Gold}, 2),
					}
				end),
			},
		},
		Object 'EffectPoint' { position = {0, 0.08, 0} },
	},
}

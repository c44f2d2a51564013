-- A small house under a blue roof, for one who needs little. Its front looks towards -z.
local c = Include 'style/Palette'
local b = Include 'models/parts/Building'

local walls, width, depth = 2.1, 3.6, 3.2
local front, side = -depth / 2, width / 2

Object 'Cottage' {
	MeshRenderer {
		mesh = Shapes {
			Box {
				size = {width, walls, depth}, at = {0, walls / 2, 0}, color = '#E9BFA4', topColor = c.PlasterRose,
				stray = 0.012,
			},
			Box { size = {width + 0.2, 0.16, depth + 0.2}, at = {0, walls, 0}, color = c.WoodDark },
			Group { at = {0, 0, front - 0.02}, b.Stones { length = width + 0.2, height = 0.3, depth = 0.3, seed = 12 } },
			Group { at = {0, 0, -front + 0.02}, b.Stones { length = width + 0.2, height = 0.3, depth = 0.3, seed = 13 } },
			Group {
				at = {side + 0.02, 0, 0}, turn = {0, 90, 0},
				b.Stones { length = depth, height = 0.3, depth = 0.3, seed = 14 },
			},
			Group {
				at = {-side - 0.02, 0, 0}, turn = {0, 90, 0},
				b.Stones { length = depth, height = 0.3, depth = 0.3, seed = 15 },
			},
			Group {
				at = {0, walls, 0},
				b.Roof {
					width = width, depth = depth, rise = 1.75, color = c.RoofBlue, dark = c.RoofBlueDark,
					gable = c.PlasterRose, beam = c.WoodDark, seed = 4,
				},
			},
			Box {
				size = {0.5, 1.5, 0.5}, at = {-0.95, walls + 1.25, 0.6}, stray = 0.03, color = c.StoneDark,
				topColor = c.StoneWarm,
			},
			Box { size = {0.66, 0.16, 0.66}, at = {-0.95, walls + 2, 0.6}, round = 0.05, color = c.StoneDark },
			Group { at = {-0.85, 1.25, front - 0.04}, b.Window { flowers = {c.Pink, c.White, c.Violet}, seed = 9 } },
			Group {
				at = {0, walls + 0.85, front - 0.06},
				Cylinder { radius = 0.32, height = 0.1, turn = {90, 0, 0}, at = {0, 0, -0.05}, color = c.WindowFrame },
				Cylinder { radius = 0.24, height = 0.06, turn = {90, 0, 0}, at = {0, 0, -0.09}, color = c.Window, glow = 0.18 },
			},
			Group { at = {side + 0.04, 1.25, 0}, turn = {0, -90, 0}, b.Window { shutters = c.Door, shuttersDark = '#587E72' } },
			Group { at = {-side - 0.04, 1.25, 0}, turn = {0, 90, 0}, b.Window { shutters = c.Door, shuttersDark = '#587E72' } },
			Box { size = {1.15, 1.9, 0.16}, at = {0.75, 1.05, front - 0.02}, round = 0.07, color = c.WoodDark },
			Box { size = {1.5, 0.16, 0.7}, at = {0.75, 0.08, front - 0.38}, round = 0.06, stray = 0.02, color = c.StoneWarm },
		},
	},
	Object 'Door' {
		position = {0.32, 0.17, front - 0.1},
		MeshRenderer {
			mesh = Shapes { b.Door { width = 0.86, height = 1.65, color = c.DoorRed, light = '#CF7360', dark = '#98473B' } },
		},
	},
}

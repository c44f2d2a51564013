-- A home with a red roof, two rooms and a chimney. Its front looks towards -z.
local c = Include 'style/Palette'
local b = Include 'models/parts/Building'

local walls, width, depth = 2.3, 4.6, 3.8
local front, side = -depth / 2, width / 2

Object 'House' {
	MeshRenderer { mesh = Shapes {
		Box { size = {width, walls, depth}, at = {0, walls / 2, 0}, color = '#EFDCBD', topColor = c.Plaster, stray = 0.012 },
		-- Timber: corners, a belt and the lean of old beams.
		Box { size = {0.2, walls, 0.2}, at = {-side, walls / 2, front}, color = c.Timber },
		Box { size = {0.2, walls, 0.2}, at = {side, walls / 2, front}, color = c.Timber },
		Box { size = {0.2, walls, 0.2}, at = {-side, walls / 2, -front}, color = c.Timber },
		Box { size = {0.2, walls, 0.2}, at = {side, walls / 2, -front}, color = c.Timber },
		Box { size = {width + 0.24, 0.18, depth + 0.24}, at = {0, walls, 0}, color = c.Timber },
		Box { size = {0.13, 1.9, 0.08}, at = {0.35, 1.25, front}, color = c.Timber },
		Box { size = {0.13, 1.3, 0.08}, at = {0, walls + 0.62, front}, color = c.Timber },
		Box { size = {1.5, 0.13, 0.08}, at = {0, walls + 0.75, front}, color = c.Timber },
		-- Stones below.
		Group { at = {0, 0, front - 0.02}, b.Stones { length = width + 0.2, height = 0.34, depth = 0.3, seed = 2 } },
		Group { at = {0, 0, -front + 0.02}, b.Stones { length = width + 0.2, height = 0.34, depth = 0.3, seed = 3 } },
		Group { at = {side + 0.02, 0, 0}, turn = {0, 90, 0}, b.Stones { length = depth, height = 0.34, depth = 0.3, seed = 4 } },
		Group { at = {-side - 0.02, 0, 0}, turn = {0, 90, 0}, b.Stones { length = depth, height = 0.34, depth = 0.3, seed = 5 } },
		Group { at = {0, walls, 0}, b.Roof { width = width, depth = depth, rise = 2, color = c.RoofRed, dark = c.RoofRedDark, rows = 7 } },
		-- Chimney.
		Box { size = {0.62, 1.9, 0.62}, at = {1.25, walls + 1.5, 0.7}, stray = 0.03, color = c.StoneDark, topColor = c.StoneWarm },
		Box { size = {0.8, 0.18, 0.8}, at = {1.25, walls + 2.45, 0.7}, round = 0.05, color = c.StoneDark },
		-- Windows.
		Group { at = {1.35, 1.35, front - 0.04}, b.Window { shutters = c.RoofBlue, shuttersDark = c.RoofBlueDark, flowers = {c.Red, c.Yellow, c.White} } },
		Group { at = {0, walls + 1.15, front - 0.06}, b.Window { width = 0.5, height = 0.5 } },
		Group { at = {side + 0.04, 1.35, 0}, turn = {0, -90, 0}, b.Window { shutters = c.RoofBlue, shuttersDark = c.RoofBlueDark } },
		Group { at = {-side - 0.04, 1.35, 0}, turn = {0, 90, 0}, b.Window { shutters = c.RoofBlue, shuttersDark = c.RoofBlueDark } },
		-- The way in: frame, step, a small roof.
		Box { size = {1.25, 2.02, 0.16}, at = {-1.0, 1.12, front - 0.02}, round = 0.07, color = c.Timber },
		Box { size = {1.7, 0.16, 0.75}, at = {-1.0, 0.08, front - 0.4}, round = 0.06, stray = 0.02, color = c.StoneWarm },
		Group { at = {-1.0, 2.2, front - 0.3}, turn = {-24, 0, 0},
			Box { size = {1.7, 0.1, 0.9}, round = 0.045, fineness = 0.4, stray = 0.02, color = c.RoofRedDark, topColor = c.RoofRed } },
	} },
	Object 'Door' { position = {-1.47, 0.17, front - 0.1},
		MeshRenderer { mesh = Shapes { b.Door { color = '#5C8679', light = '#7FA999', dark = '#4C7267' } } },
	},
	Object 'Lantern' { position = {-0.2, 1.75, front - 0.22},
		MeshRenderer { mesh = Shapes {
			Box { size = {0.05, 0.05, 0.2}, at = {0, 0.16, 0.1}, color = c.Iron },
			Cylinder { radius = 0.08, height = 0.18, at = {0, -0.06, 0}, sides = 8, color = c.Window, glow = 0.5 },
			Cone { radius = 0.12, height = 0.1, at = {0, 0.11, 0}, sides = 8, color = c.Iron },
		} },
	},
}

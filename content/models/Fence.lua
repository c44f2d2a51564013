-- Two metres of it, along x, from one post to just before the next.
local c = Include 'style/Palette'

Object 'Fence' { MeshRenderer { mesh = Shapes {
	Box { size = {0.17, 0.95, 0.17}, at = {-1, 0.42, 0}, round = 0.05, stray = 0.02, color = c.Wood, topColor = c.WoodLight },
	Box { size = {0.15, 0.85, 0.15}, at = {0, 0.38, 0}, round = 0.05, stray = 0.02, seed = 2, color = c.Wood, topColor = c.WoodLight },
	Box { size = {2.1, 0.13, 0.07}, at = {0, 0.66, -0.08}, turn = {0, 0, 1.5}, stray = 0.015, color = c.WoodLight },
	Box { size = {2.1, 0.13, 0.07}, at = {0, 0.34, -0.08}, turn = {0, 0, -1}, stray = 0.015, seed = 4, color = c.WoodLight },
} } }

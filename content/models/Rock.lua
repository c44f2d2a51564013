-- It was here first.
local c = Include 'style/Palette'

Object 'Rock' { MeshRenderer { mesh = Shapes {
	Sphere { size = {1, 0.75, 0.85}, at = {0, 0.22, 0}, detail = 7, stray = 0.14, strayScale = 0.4, color = c.StoneDark, topColor = c.Stone },
	Sphere { size = {0.5, 0.4, 0.5}, at = {0.55, 0.1, -0.15}, detail = 5, stray = 0.08, strayScale = 0.3, seed = 3, color = c.StoneDark, topColor = c.Stone },
	Sphere { size = {0.62, 0.12, 0.5}, at = {-0.05, 0.58, 0.02}, puff = 0.04, puffSize = 0.12, color = c.GrassDark, topColor = c.Grass },
} } }

-- Lies along the z axis of the hand that holds it.
local c = Include 'style/Palette'

Object 'Hoe' { MeshRenderer { mesh = Shapes { floats = true,
	Tube { points = {{0, -0.04, -0.26}, {0, -0.04, 0.75}}, radius = 0.018, color = c.Wood, topColor = c.WoodLight },
	Tube { points = {{0, -0.04, 0.72}, {0, -0.05, 0.79}, {0, -0.1, 0.8}}, radius = 0.014, sides = 6, color = c.Iron },
	Box { size = {0.15, 0.17, 0.02}, at = {0, -0.15, 0.79}, turn = {12, 0, 0}, round = 0.008, color = c.Iron, shine = 0.4 },
} } }

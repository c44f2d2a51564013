-- A fir in four skirts.
local c = Include 'style/Palette'

local skirts = {}
for i = 0, 3 do
	local r = 1.15 - i * 0.25
	skirts[#skirts + 1] = Lathe { points = {{r * 0.3, 0.12}, {r * 0.95, -0.05}, {r, 0.04}, {r * 0.82, 0.24}, {r * 0.45, 0.72}, {0.04, 1.15}}, sides = 22,
		at = {0, 0.75 + i * 0.62, 0}, puff = 0.09, puffSize = 0.24, seed = i, sway = 0.3, color = c.Pine, topColor = c.PineLight }
end

Object 'Pine' { MeshRenderer { mesh = Shapes {
	Cylinder { radius = 0.2, top = 0.14, height = 1.1, color = c.WoodDark, topColor = c.Bark }, skirts } } }

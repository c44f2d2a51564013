-- Bare, with snow on its shoulders.
local c = Include 'style/Palette'
local Tree = Include 'models/parts/Tree'
local Chance = Include 'models/parts/Chance'

local chance, snow = Chance(8), {}
for i = 1, 6 do
	local a = i / 6 * 6.283
	snow[i] = Sphere { size = {0.7, 0.3, 0.7}, at = {math.cos(a) * 0.55, 2.75 + chance(-0.15, 0.25), math.sin(a) * 0.55}, puff = 0.06,
		puffSize = 0.3, seed = i, color = c.SnowShade, topColor = c.Snow }
end

Object 'Tree' { MeshRenderer { mesh = Shapes { Tree { seed = 6 }, snow,
	Sphere { size = {0.9, 0.14, 0.9}, at = {0.1, 0.02, 0}, color = c.SnowShade, topColor = c.Snow } } } }

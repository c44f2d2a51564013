-- Round and low, with a few berries or buds.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

local chance, buds = Chance(3), {}
for i = 1, 14 do
	local a, y = chance(0, 6.283), chance(0.2, 0.62)
	local r = 0.62 * math.sqrt(1 - ((y - 0.3) / 0.5) ^ 2)
	buds[i] = Sphere { radius = 0.045, detail = 3, at = {math.cos(a) * r * 1.05, y, math.sin(a) * r}, color = c.Pink, topColor = c.White }
end

Object 'Bush' { MeshRenderer { mesh = Shapes {
	Sphere { size = {1.2, 0.95, 1.1}, at = {0, 0.3, 0}, puff = 0.1, puffSize = 0.26, sway = 0.25, color = c.LeafDark, topColor = c.LeafLight },
	Sphere { size = {0.8, 0.65, 0.8}, at = {0.5, 0.2, 0.15}, puff = 0.09, puffSize = 0.24, seed = 2, sway = 0.25, color = c.LeafDark, topColor = c.Leaf },
	buds } } }

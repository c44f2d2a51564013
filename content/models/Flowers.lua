-- A handful that somebody forgot to pick.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

local chance, shapes = Chance(11), {}
local colors = { {c.Red, c.Yellow}, {c.White, c.Yellow}, {c.Pink, c.White}, {c.Violet, c.Yellow} }
for i = 1, 9 do
	local x, z, h, color = chance(-0.4, 0.4), chance(-0.35, 0.35), chance(0.2, 0.36), colors[i % 4 + 1]
	shapes[#shapes + 1] = Tube { points = {{x, -0.02, z}, {x + 0.01, h / 2, z}, {x + chance(-0.03, 0.03), h, z}}, radius = 0.012, sides = 4, smooth = 1, sway = 0.3, color = c.Leaf }
	for petal = 1, 5 do
		local a = petal / 5 * 6.283
		shapes[#shapes + 1] = Sphere { size = {0.075, 0.03, 0.075}, at = {x + math.cos(a) * 0.045, h, z + math.sin(a) * 0.045}, detail = 2, sway = 0.3, color = color[1] }
	end
	shapes[#shapes + 1] = Sphere { size = {0.05, 0.04, 0.05}, at = {x, h + 0.014, z}, detail = 2, sway = 0.3, color = color[2] }
	for leaf = 1, 2 do
		shapes[#shapes + 1] = Sphere { size = {0.13, 0.02, 0.05}, at = {x + 0.05, 0.05, z}, turn = {0, chance(0, 360), 28}, detail = 2, sway = 0.1, color = c.LeafDark, topColor = c.Leaf }
	end
end

Object 'Flowers' { MeshRenderer { mesh = Shapes(shapes) } }

-- Over a small river, along x, four metres long.
local c = Include 'style/Palette'

local shapes = {}
local function Arch(x) return 0.52 - (x / 2.2) ^ 2 * 0.42 end
for i = 1, 13 do
	local x = (i - 7) * 0.34
	shapes[#shapes + 1] = Box { size = {0.31, 0.1, 1.5}, at = {x, Arch(x), 0}, turn = {0, 0, -x * 8.5}, stray = 0.015, seed = i, color = i % 2 == 0 and c.Wood or c.WoodLight }
end
for side = -1, 1, 2 do
	local rail, beam = {}, {}
	for i = -3, 3 do
		rail[i + 4] = {i * 0.72, Arch(i * 0.72) + 0.58, side * 0.7}
		beam[i + 4] = {i * 0.74, Arch(i * 0.74) - 0.1, side * 0.6}
	end
	shapes[#shapes + 1] = Tube { points = rail, radius = 0.055, sides = 10, color = c.WoodDark, topColor = c.Wood }
	shapes[#shapes + 1] = Tube { points = beam, radius = 0.09, sides = 8, color = c.WoodDark }
	for i = -2, 2 do
		local x = i * 1.02
		shapes[#shapes + 1] = Box { size = {0.11, 0.72, 0.11}, at = {x, Arch(x) + 0.28, side * 0.7}, color = c.WoodDark, topColor = c.Wood }
	end
end
Object 'Bridge' { MeshRenderer { mesh = Shapes(shapes) } }

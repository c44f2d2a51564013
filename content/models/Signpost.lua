-- Two boards: one way to the village, one to the river.
local c = Include 'style/Palette'

local function Board(side) -- pointed at one end
	return { {-0.45 * side, -0.13}, {0.42 * side, -0.13}, {0.6 * side, 0}, {0.42 * side, 0.13}, {-0.45 * side, 0.13} }
end
local left = {}
for i, point in ipairs(Board(-1)) do left[6 - i] = point end -- the other way round again

Object 'Signpost' { MeshRenderer { mesh = Shapes {
	Box { size = {0.14, 1.7, 0.14}, at = {0, 0.82, 0}, stray = 0.015, color = c.WoodDark, topColor = c.Wood },
	Cone { radius = 0.13, height = 0.14, at = {0, 1.66, 0}, sides = 8, color = c.RoofRed },
	Extrude { points = Board(1), depth = 0.07, at = {0.15, 1.4, -0.1}, turn = {0, 8, 2}, color = c.WoodLight },
	Extrude { points = left, depth = 0.07, at = {-0.12, 1.07, -0.1}, turn = {0, -6, -2}, color = c.WoodLight },
	Box { size = {0.5, 0.035, 0.02}, round = 0, at = {0.15, 1.4, -0.14}, turn = {0, 8, 2}, color = c.WoodDark },
	Box { size = {0.42, 0.035, 0.02}, round = 0, at = {-0.12, 1.07, -0.14}, turn = {0, -6, -2}, color = c.WoodDark },
	Sphere { size = {0.5, 0.16, 0.5}, at = {0.05, 0.02, 0}, puff = 0.05, puffSize = 0.14, color = c.GrassDark, topColor = c.GrassLight },
} } }

-- What grows in rows, at its best.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'
local Crops = {}

local function Leaves(count, length, width, lean, color, top, seed)
	local chance, leaves = Chance(seed or 1), {}
	for i = 1, count do
		leaves[i] = Group { turn = {0, i / count * 360 + chance(-12, 12), 0},
			Tube { points = {{0, 0, 0}, {length * 0.3, length * 0.6, 0}, {length * (0.35 + lean), length * (1 - lean * 0.5), 0}}, radii = {width * 0.35, width, width * 0.15},
				sides = 4, smooth = 2, sway = 0.25, color = color, topColor = top } }
	end
	return leaves
end

function Crops.Turnip()
	return { Sphere { size = {0.26, 0.24, 0.26}, at = {0, 0.06, 0}, detail = 6, color = c.Turnip, topColor = c.TurnipTop },
		Group { at = {0, 0.16, 0}, Leaves(6, 0.3, 0.035, 0.25, c.LeafDark, c.LeafLight) } }
end
function Crops.Carrot()
	return { Cone { radius = 0.09, height = 0.2, at = {0, 0.1, 0}, turn = {180, 0, 0}, color = c.Carrot },
		Sphere { size = {0.17, 0.08, 0.17}, at = {0, 0.09, 0}, detail = 4, color = c.Carrot },
		Group { at = {0, 0.11, 0}, Leaves(8, 0.34, 0.022, 0.12, c.Leaf, c.GrassLight, 3) } }
end
function Crops.Cabbage()
	local shapes = { Sphere { size = {0.3, 0.26, 0.3}, at = {0, 0.14, 0}, detail = 7, puff = 0.015, puffSize = 0.1, color = c.Cabbage, topColor = '#D9EBB0' } }
	for i = 1, 6 do
		shapes[#shapes + 1] = Group { turn = {0, i * 60, 0}, Sphere { size = {0.22, 0.04, 0.24}, at = {0.17, 0.1, 0}, turn = {0, 0, 38}, detail = 3, color = c.Leaf, topColor = c.Cabbage } }
	end
	return shapes
end
function Crops.Tomato()
	local shapes = { Cylinder { radius = 0.018, height = 0.85, sides = 6, color = c.WoodLight },
		Sphere { size = {0.36, 0.6, 0.36}, at = {0, 0.42, 0}, detail = 6, puff = 0.06, puffSize = 0.13, sway = 0.15, color = c.LeafDark, topColor = c.Leaf } }
	for i = 1, 6 do
		local a = i * 1.25
		shapes[#shapes + 1] = Sphere { radius = 0.055, at = {math.cos(a) * 0.2, 0.2 + i * 0.075, math.sin(a) * 0.2}, detail = 3, shine = 0.5, color = c.Tomato, topColor = '#F07A55' }
	end
	return shapes
end
function Crops.Wheat()
	local chance, shapes = Chance(4), {}
	for i = 1, 9 do
		local x, z, h = chance(-0.16, 0.16), chance(-0.16, 0.16), chance(0.55, 0.72)
		shapes[#shapes + 1] = Tube { points = {{x, 0, z}, {x * 1.3, h, z * 1.3}}, radius = 0.012, sides = 3, smooth = 1, sway = 0.4, color = '#B9A14E', topColor = c.Wheat }
		shapes[#shapes + 1] = Sphere { size = {0.06, 0.17, 0.06}, at = {x * 1.35, h + 0.05, z * 1.35}, detail = 2, sway = 0.4, color = c.Wheat, topColor = '#F6DC90' }
	end
	return shapes
end

return Crops

-- A round tree: a trunk that leans a little, and tufts of leaves around its head.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

return function(tree)
	local chance, height = Chance(tree.seed or 1), tree.height or 2.1
	local lean = chance(-0.15, 0.15)
	local shapes = {
		Tube { points = {{0, -0.1, 0}, {lean * 0.3, height * 0.4, 0}, {lean, height * 0.8, 0}, {lean * 1.3, height * 1.25, 0}},
			radii = {0.27, 0.17, 0.15, 0.07}, sides = 10, stray = 0.02, color = tree.barkDark or c.WoodDark, topColor = tree.bark or c.Bark },
	}
	for i = 1, 5 do -- roots
		local a = i / 5 * 6.283 + chance(0, 0.5)
		shapes[#shapes + 1] = Tube { points = {{0, 0.3, 0}, {math.cos(a) * 0.24, 0.1, math.sin(a) * 0.24}, {math.cos(a) * 0.48, -0.06, math.sin(a) * 0.48}},
			radii = {0.13, 0.09, 0.04}, sides = 7, color = tree.barkDark or c.WoodDark }
	end
	for i = 1, 3 do -- branches
		local a = i / 3 * 6.283 + chance(0, 1)
		shapes[#shapes + 1] = Tube { points = {{lean, height * 0.72, 0}, {lean + math.cos(a) * 0.35, height * 1.02, math.sin(a) * 0.35},
			{lean + math.cos(a) * 0.75, height * 1.28, math.sin(a) * 0.75}}, radii = {0.1, 0.07, 0.03}, sides = 7, color = tree.bark or c.Bark }
	end
	if tree.leaves then
		local size = tree.size or 1
		local function Tuft(x, y, z, r)
			shapes[#shapes + 1] = Sphere { size = {r * 2, r * 1.75, r * 2}, at = {lean + x * size, height * 1.35 + y * size, z * size}, detail = 9,
				puff = 0.2 * size, puffSize = 0.36 * size, seed = #shapes, sway = 0.55, color = tree.leaves[1], topColor = tree.leaves[2] }
		end
		Tuft(0, 0.42, 0, 0.95 * size)
		for i = 1, 5 do
			local a = i / 5 * 6.283 + chance(0, 0.6)
			Tuft(math.cos(a) * 0.72, chance(-0.12, 0.2), math.sin(a) * 0.72, chance(0.58, 0.74) * size)
		end
	end
	return shapes
end

-- What takes over a tile that is left alone: thistles, a withered crop, and a bunch of weeds as it is carried.
local key = ...
local c = Include 'style/Palette'
local p = Include 'models/crops/Parts'

local rank, dead = {'#4E6B3A', '#8FA050'}, {'#7A5A38', '#B99A62'}
local weeds = {
	function()
		return { p.TouchArea(0.15, 0.42, 0.28), p.Rosette(9, 0.36, 0.075, 24, rank), p.Rosette(6, 0.42, 0.05, 62, rank, 2),
			p.Ring(3, function(i)
				local tip = {0, 0.3 + i * 0.05, 0.14}
				return { p.Stem({0, 0, 0}, tip, 0.009, rank), p.Ball({0.07, 0.07, 0.07}, tip, {c.Stone, c.White}, 2) }
			end) }
	end,
	function()
		return {
			p.Rosette(7, 0.32, 0.11, 9, dead),
			p.Ring(4, function(i)
				return Tube {
					points = {{0, 0, 0}, {0, 0.2 + i * 0.03, 0.08}, {0, 0.14, 0.26}},
					radii = {0.02, 0.016, 0.03}, sides = 4, smooth = 2, color = dead[1], topColor = dead[2],
				}
			end),
		}
	end,
	function()
		return {
			p.Rosette(9, 0.34, 0.06, 66, rank),
			Cylinder { radius = 0.045, height = 0.035, at = {0, 0.05, 0}, sides = 8, color = c.Wheat },
		}
	end,
}

Object(key) {
	MeshRenderer { mesh = Shapes { Group { material = 'Assets/materials/Crop.lua', weeds[tonumber(key:sub(-1)) or 3]() } } },
}

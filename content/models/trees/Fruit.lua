-- A tree's fruit, on the tree and in the hand. It hangs from "swing", which the wind moves; "scale" sizes it.
local key = ...
local c = Include 'style/Palette'
local p = Include 'models/crops/Parts'

local function Round(colors, size)
	return { p.Ball(size, {0, 0.13, 0}, colors, 4), p.Stem({0, 0.22, 0}, {0, 0.3, 0}, 0.012, {c.Bark, c.Bark}),
		Group { at = {0, 0.27, 0}, turn = {0, 70, 0}, p.Leaf(0.13, 0.07, 14, {c.Leaf, c.LeafLight}, 0) } }
end

local function Banana(yaw)
	return Group {
		turn = {0, yaw, 0},
		Tube {
			points = {{0, 0.3, 0}, {0.03, 0.17, 0.01}, {0.11, 0.06, 0.03}, {0.23, 0.04, 0.05}},
			radii = {0.016, 0.046, 0.046, 0.012}, sides = 6, smooth = 3, color = c.Gold, topColor = '#FBE470',
		},
	}
end

local fruits = {
	apl = function() return Round({'#C82E30', '#F0604A'}, {0.27, 0.25, 0.27}) end,
	org = function() return Round({'#EE7E1E', '#FDAE3C'}, {0.26, 0.25, 0.26}) end,
	pch = function() return Round({'#FBC888', '#F47C84'}, {0.26, 0.26, 0.25}) end,
	bnn = function() return { Banana(-45), Banana(-10), Banana(25) } end,
	ccn = function()
		return {
			Sphere { size = {0.28, 0.3, 0.28}, at = {0, 0.15, 0}, detail = 4, color = c.WoodDark, topColor = c.Wood },
			Group {
				at = {0, 0.2, 0.115}, turn = {68, 0, 0},
				p.Ring(3, function() return p.Ball({0.04, 0.03, 0.04}, {0, 0.005, 0.035}, {c.HairDark, c.HairDark}, 2) end),
			},
		}
	end,
}

return Object(key) {
	Object 'scale' {
		Object 'swing' {
			position = {0, 0.3, 0},
			MeshRenderer {
				mesh = Shapes { floats = true, Group { at = {0, -0.3, 0}, (fruits[key:match '^Frt_itm_(%a+)'] or fruits.apl)() } },
			},
		},
	},
}

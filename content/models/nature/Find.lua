-- What is picked up on the beach and in the woods: shells (sf), mushrooms (mr), truffles (tf) and shoots (bm).
local key = ...
local c = Include 'style/Palette'
local p = Include 'models/crops/Parts'

local function Fan(colors, length, spread)
	local ribs = {}
	for i = -3, 3 do
		ribs[#ribs + 1] = Group {
			turn = {0, i * spread, 0},
			Sphere {
				size = {0.075, 0.07, length},
				at = {0, 0, length / 2 - math.abs(i) * 0.006},
				detail = 3, shine = 0.4, color = colors[i % 2 + 1],
			},
		}
	end
	return Group { at = {0, 0.04, 0.1}, turn = {-32, 180, 0}, ribs, p.Ball({0.12, 0.05, 0.06}, {0, 0, 0.01}, colors, 2) }
end

local function Spiral(colors, turns, taper)
	local whorls, size, height = {}, 0.22, 0.1
	for i = 1, turns do
		whorls[i] = p.Ball({size, size * 0.72, size}, {0, height, 0}, colors)
		height, size = height + size * 0.4, size * taper
	end
	return Group { turn = {0, 0, -32}, whorls, p.Ball({0.11, 0.12, 0.05}, {0.02, 0.09, 0.095}, {c.Pink, c.BlossomLight}, 2) }
end

local function Long(colors, size)
	return Group { at = {0, size[2] / 2 + 0.03, 0}, turn = {0, 20, 18}, p.Ball(size, {0, 0, 0}, colors, 4) }
end

local function Urchin(colors)
	return Group {
		at = {0, 0.08, 0},
		p.Ball({0.2, 0.16, 0.2}, {0, 0, 0}, colors),
		p.Ring(21, function(i)
			return Cone {
				radius = 0.018, height = 0.19, sides = 4, turn = {20 + i % 3 * 32, 0, 0}, color = colors[1],
				topColor = colors[2],
			}
		end),
	}
end

-- A large one and a small one beside it. `cap` is the outline of the cap.
local function Mushroom(colors, cap, stem, height)
	local one = {
		Cylinder {
			radius = stem, top = stem * 0.8, height = height + 0.02, sides = 8, color = c.PaperEdge, topColor = c.White,
		},
		Group { at = {0, height, 0}, p.Body(cap, colors, 12) },
	}
	return { one, Group { at = {0.15, 0, 0.07}, scale = 0.55, turn = {0, 0, -14}, one } }
end
local dome, flat = {{0, 0}, {0.14, 0}, {0.135, 0.05}, {0.08, 0.105}, {0, 0.12}},
	{{0, 0}, {0.18, 0}, {0.15, 0.035}, {0.04, 0.065}, {0, 0.09}}
local funnel, cone = {{0.03, -0.05}, {0.14, 0.07}, {0.12, 0.085}, {0, 0.05}},
	{{0, 0}, {0.08, 0}, {0.09, 0.07}, {0.05, 0.18}, {0, 0.22}}

local function Truffle(colors)
	return Sphere {
		size = {0.27, 0.22, 0.24}, at = {0, 0.1, 0}, detail = 6, puff = 0.018, puffSize = 0.05, stray = 0.02,
		color = colors[1], topColor = colors[2],
	}
end

local finds = {
	sf_01_01 = function() return Fan({'#D9C2A0', '#F4E8D2'}, 0.22, 13) end,
	sf_01_02 = function() return Long({'#9A7B45', '#E0CB98'}, {0.4, 0.07, 0.1}) end,
	sf_02_01 = function() return Long({'#27304A', '#5E7099'}, {0.29, 0.11, 0.17}) end,
	sf_03_01 = function()
		return { Fan({'#8E918C', '#BFC0B6'}, 0.28, 11), p.Ball({0.06, 0.06, 0.06}, {0, 0.17, 0.03}, {c.White, c.White}, 2) }
	end,
	sf_04_01 = function() return Spiral({'#55504A', '#968C7C'}, 3, 0.6) end,
	sf_04_02 = function() return Spiral({'#C09A68', '#F0DDB8'}, 5, 0.72) end,
	sf_04_03 = function() return Spiral({'#9C6CA4', '#EBD4EC'}, 4, 0.66) end,
	sf_04_04 = function() return Group { scale = 1.25, Spiral({'#EC9A74', '#FFE6D0'}, 5, 0.62) } end,
	sf_05_01 = function() return Fan({'#EE9460', '#FBD2AE'}, 0.27, 17) end,
	sf_05_02 = function() return Fan({'#D85A78', '#FBC4CE'}, 0.27, 17) end,
	sf_06_01 = function() return Urchin {'#452A5E', '#9668B8'} end,
	mr_01_01 = function() return Mushroom({'#E6D8C4', '#FFFDF6'}, dome, 0.05, 0.13) end,
	mr_01_02 = function() return Mushroom({'#9A6238', '#C48E5A'}, dome, 0.05, 0.13) end,
	mr_02_01 = function() return Mushroom({'#E8A228', '#FBCB4C'}, funnel, 0.04, 0.15) end,
	mr_03_01 = function() return Mushroom({'#6E5236', '#AC8A5A'}, cone, 0.045, 0.1) end,
	mr_04_01 = function() return Mushroom({'#7C4426', '#A8642F'}, dome, 0.085, 0.16) end,
	mr_05_01 = function() return Mushroom({'#F0E4CC', '#A98560'}, flat, 0.026, 0.27) end,
	mr_06_01 = function() return Mushroom({'#F2A83C', '#D8601E'}, dome, 0.024, 0.2) end,
	tf_01_01 = function() return Truffle {'#5A3E2A', '#94704A'} end,
	tf_01_02 = function() return Truffle {'#C9AC78', '#F4E4BC'} end,
	tf_01_03 = function() return Truffle {'#221C1E', '#544A4C'} end,
	bm_01_01 = function()
		return { p.Rosette(6, 0.3, 0.11, 52, {c.LeafDark, c.Leaf}), p.Stem({0, 0, 0}, {0, 0.33, 0}, 0.01, {c.Leaf, c.Leaf}),
			Sphere { radius = 0.07, at = {0, 0.35, 0}, detail = 4, puff = 0.02, puffSize = 0.04, color = c.White } }
	end,
	bm_01_02 = function()
		return p.Ring(3, function(i)
			return Group {
				scale = 0.7 + i * 0.12,
				Tube {
					radius = 0.024, sides = 6, smooth = 3, color = c.LeafDark, topColor = c.GrassLight,
					points = {{0, 0, 0.02}, {0, 0.26, 0.04}, {0, 0.35, 0.11}, {0, 0.28, 0.17}, {0, 0.23, 0.12}, {0, 0.28, 0.1}},
				},
			}
		end)
	end,
	bm_01_03 = function()
		return {
			p.Body({{0, 0}, {0.11, 0}, {0.1, 0.14}, {0.05, 0.3}, {0, 0.4}}, {c.WoodDark, '#C9C270'}),
			p.Rosette(5, 0.26, 0.11, 66, {c.Bark, c.WoodLight}),
		}
	end,
}

-- The keys that nothing uses yet look like the first mushroom.
local shapes = (finds[key:sub(#'Ob_pic_' + 1)] or finds.mr_01_01)()
return Object(key) {
	MeshRenderer { mesh = Shapes { Group { scale = 1.25, material = 'Assets/materials/RipeCrop.lua', shapes } } },
}

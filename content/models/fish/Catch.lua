-- A fish out of the water, as goods/Fish.lua describes it. It stands on its belly and looks along +z.
-- The shapes are a metre long, from z -0.5 to 0.5, and scaled to the fish.
local name, family, number = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local In, Ball, Rod, Both = Paint.In, Paint.Ball, Paint.Rod, Paint.Both

local all = Include('goods/Fish').byKey
local fish = all[('Fish_%s_%s'):format(family:gsub('^%l', string.upper), number)] or all.Fish_Cc_01
local depth = fish.depth
local finColor = fish.fins or Paint.Darker(fish.color, 0.2)

local function Skin(shapes) return Group { color = fish.belly, topColor = fish.color, shine = 0.5, shapes } end

-- A fin that stands upright, drawn as {z, y}.
local function Fin(points, color)
	return In(color or finColor, Extrude { points = points, depth = 0.022, turn = {0, -90, 0}, round = 0.007 }, 0.2)
end

local function Eyes(x, y, z, size)
	return Both {
		In(c.White, Ball({size * 0.6, size, size}, {x, y, z}), 0),
		In(c.Ink, Ball({size * 0.45, size * 0.62, size * 0.62}, {x + size * 0.16, y, z + size * 0.06}), 0),
	}
end

local shapes = {}

function shapes.Spindle()
	local half, width = depth / 2 * 1.12, 0.06 + depth * 0.14
	-- The body is half as wide as this at z, on its middle line.
	local function Flank(z, y) return width * math.sqrt(math.max(0.02, 1 - ((z - 0.1) / 0.4) ^ 2 - (y / half) ^ 2)) end
	local marks = {}
	for i = 1, fish.spots and 7 or 0 do
		local z, y = 0.26 - i * 0.062, half * (i % 2 == 0 and 0.42 or 0.08)
		marks[i] = fish.striped and Ball({0.03, half * 0.95, 0.03}, {Flank(z, half * 0.25) - 0.012, half * 0.25, z}, 2)
			or Ball({0.03, 0.04 + depth * 0.05, 0.05 + depth * 0.05}, {Flank(z, y) - 0.008, y, z}, 2)
	end
	local tail = 0.1 + depth * 0.22
	return half, {
		Skin { Ball({width * 2, half * 2, 0.8}, {0, 0, 0.1}, 5) },
		Skin { Ball({width, half * 0.9, 0.36}, {0, 0, -0.2}) },
		Fin {{-0.3, 0}, {-0.42, tail * 0.8}, {-0.54, tail}, {-0.46, 0}, {-0.54, -tail}, {-0.42, -tail * 0.8}},
		Fin {{-0.14, half * 0.6}, {0.2, half * 0.8}, {0.1, half + 0.1}, {-0.12, half + 0.04}},
		Fin {{-0.18, -half * 0.55}, {-0.19, -half - 0.03}, {-0.02, -half * 0.8}},
		Both {
			In(finColor, Ball({0.02, 0.07, 0.15}, {width * 0.95, -half * 0.35, 0.15}, 2, {-25, -18, 0}), 0),
			In(fish.spots or fish.color, marks, 0),
			fish.whiskers and In(finColor,
				Rod({{0.03, -0.02, 0.47}, {0.1, -0.06, 0.46}, {0.13, -0.15, 0.38}}, {0.011, 0.008, 0.004}), 0) or {},
		},
		Eyes(Flank(0.36, half * 0.2) - 0.006, half * 0.2, 0.36, 0.085),
		In(Paint.Darker(fish.belly, 0.3), Ball({0.06, 0.035, 0.04}, {0, -half * 0.08, 0.49}, 2), 0),
	}
end

function shapes.Ribbon()
	local radius, points, radii, crest = depth / 2 + 0.015, {}, {}, {}
	for i = 0, 8 do
		local z, y = 0.6 - i * 0.15, 0.08 * math.sin(i * 1.15)
		points[i + 1], radii[i + 1] = {0, y, z}, radius * math.min(1, 0.15 + (8 - i) * 0.24)
		if i > 0 then crest[i] = {0, y + radii[i + 1] * 0.85, z} end
	end
	return radius + 0.08, {
		Skin { Tube { points = points, radii = radii, sides = 8, smooth = 3, scale = {0.7, 1, 1} } },
		Skin { Ball({radius * 1.6, radius * 2.1, 0.24}, {0, 0.005, 0.6}) },
		In(fish.spots or finColor,
			Tube { points = crest, radius = radius * 0.55, sides = 6, smooth = 3, scale = {0.3, 1, 1} }, 0),
		fish.spots and Fin({{0.5, radius}, {0.64, radius * 0.6}, {0.6, 0.24}, {0.44, 0.27}}, fish.spots) or {},
		Eyes(radius * 0.68, radius * 0.3, 0.64, 0.065),
	}
end

function shapes.Shell()
	local rings, legs = {}, {}
	for i = 0, 4 do
		local size = depth * (1 - i * 0.11)
		rings[i + 1] = Skin { Ball({size, size, 0.17}, {0, 0.03 - i * i * 0.009, 0.02 - i * 0.095}, 3, {-i * 10, 0, 0}) }
		if i < 4 then
			legs[i + 1] = Rod({
				{0.05, -0.04, 0.26 - i * 0.07}, {0.13, -0.1, 0.28 - i * 0.08}, {0.14, -0.2, 0.3 - i * 0.09},
			}, 0.012, 4)
		end
	end
	local claw = fish.claws and In(fish.color, {
		Rod({{0.07, -0.04, 0.3}, {0.18, -0.08, 0.38}, {0.17, -0.03, 0.5}}, 0.028),
		Ball({0.09, 0.11, 0.26}, {0.16, 0.02, 0.6}, 3, {-18, 0, 0}),
		Ball({0.05, 0.05, 0.19}, {0.16, -0.06, 0.6}, 3, {12, 0, 0}),
	}) or {}
	return 0.2, {
		Skin { Ball({depth * 1.05, depth * 1.1, 0.42}, {0, 0.03, 0.22}, 4) },
		rings,
		Both {
			In(finColor, {
				legs,
				Ball({0.1, 0.04, 0.18}, {0.04, -0.16, -0.46}, 2, {-35, -20, 0}),
				Rod({{0.02, 0.07, 0.4}, {0.06, 0.22, 0.5}, {0.1, 0.3, 0.3}, {0.12, 0.27, 0}}, {0.011, 0.009, 0.007, 0.004}, 4),
			}, 0),
			claw,
		},
		Eyes(depth * 0.33, 0.1, 0.35, 0.07),
	}
end

local height, body = shapes[fish.shape]()
return Object(name) {
	Object 'Root' {
		MeshRenderer {
			mesh = Shapes { floats = true, Group { scale = fish.length, at = {0, height * fish.length, 0}, body } },
		},
	},
}

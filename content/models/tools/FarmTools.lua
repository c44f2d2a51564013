-- The player's tools. Each is gripped at its origin and points along +z; its working edge faces -y.
-- The metal of the head tells its level.
local name, kind, level = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local In, Ball, Rod, Slab, Ring = Paint.In, Paint.Ball, Paint.Rod, Paint.Slab, Paint.Ring

level = tonumber(level)
local hasTwoLevels = { Fork = true, Brush = true, Milker = true, Scissors = true }
local metals = Include 'models/tools/Metals'
local metal = metals[hasTwoLevels[kind] and level == 2 and 4 or level]

local function Metal(shapes) return Group { shine = 0.25 + 0.1 * level, In(metal, shapes) } end
local function Edge(shapes) return Group { shine = 0.7, In(Paint.Lighter(metal, 0.55), shapes, 0) } end
local function Handle(from, to)
	return {
		In(c.WoodLight, Rod({{0, 0, from}, {0, 0, to}}, 0.022, 8)),
		In(c.Leather, Rod({{0, 0, from}, {0, 0, from + 0.08}}, 0.027, 8)),
	}
end
-- A flat head, drawn as {z, y} and so thick.
local function Blade(points, depth)
	return Extrude { points = points, depth = depth, turn = {0, -90, 0}, round = depth * 0.3 }
end

local tools = {}

function tools.Hoe()
	return {
		Handle(-0.24, 0.74),
		Metal { Ball({0.07, 0.07, 0.08}, {0, 0, 0.72}), Slab({0.2, 0.2, 0.03}, {0, -0.12, 0.705}, {14, 0, 0}) },
		Edge(Slab({0.21, 0.05, 0.022}, {0, -0.225, 0.68}, {14, 0, 0})),
	}
end

function tools.Hammer()
	return { Handle(-0.22, 0.66), Metal(Cylinder { radius = 0.1, height = 0.3, at = {0, -0.15, 0.58}, sides = 10 }),
		Edge { Ring(0.095, 0.04, {0, -0.14, 0.58}), Ring(0.095, 0.04, {0, 0.14, 0.58}) } }
end

function tools.Axe()
	return {
		Handle(-0.22, 0.66),
		Metal(Blade({{0.44, -0.17}, {0.68, -0.17}, {0.62, -0.04}, {0.62, 0.06}, {0.5, 0.06}, {0.5, -0.04}}, 0.055)),
		Edge(Blade({{0.42, -0.2}, {0.56, -0.23}, {0.7, -0.2}, {0.68, -0.16}, {0.44, -0.16}}, 0.03)),
	}
end

function tools.Pickaxe()
	return {
		Handle(-0.22, 0.66),
		Metal(Rod({{0, -0.28, 0.52}, {0, -0.14, 0.6}, {0, 0, 0.62}, {0, 0.14, 0.6}, {0, 0.26, 0.53}},
			{0.008, 0.035, 0.05, 0.035, 0.012})),
	}
end

function tools.Sickle()
	local crescent = {
		{0.02, 0.15}, {0.09, 0.28}, {0.07, 0.43}, {-0.06, 0.52}, {-0.24, 0.49}, {-0.08, 0.44}, {0, 0.38}, {0.01, 0.28},
		{-0.025, 0.17},
	}
	return { Handle(-0.08, 0.18), Metal(Extrude { points = crescent, depth = 0.02, turn = {90, 0, 0} }) }
end

function tools.Fork()
	local prongs = { Rod({{-0.1, 0, 0.62}, {0.1, 0, 0.62}}, 0.018) }
	for i = -1, 1 do
		prongs[i + 3] = Rod({{i * 0.09, 0, 0.62}, {i * 0.1, -0.02, 0.78}, {i * 0.1, 0.02, 0.92}}, {0.016, 0.013, 0.004}, 5)
	end
	return { Handle(-0.24, 0.62), Metal(prongs) }
end

function tools.Jorro()
	return Group {
		shine = 0.3,
		In(level == 1 and '#6FA8A0' or metal, {
			Cylinder { radius = 0.135, top = 0.12, height = 0.22, at = {0, -0.3, 0.04}, sides = 14 },
			Rod({{0, -0.25, 0.14}, {0, -0.1, 0.37}}, {0.034, 0.02}, 8),
			Rod({{0, -0.1, 0.14}, {0, 0, 0.08}, {0, 0, -0.07}, {0, -0.12, -0.15}, {0, -0.24, -0.09}}, 0.017),
		}),
		In(c.WaterDeep, Disc { radius = 0.09, at = {0, -0.078, 0.04} }),
		In(c.Brass, {
			Cylinder { radius = 0.02, top = 0.062, height = 0.06, at = {0, -0.11, 0.355}, turn = {62, 0, 0}, sides = 10 },
			Ring(0.133, 0.02, {0, -0.285, 0.04}),
		}),
	}
end

function tools.Brush()
	return {
		In(level == 1 and c.Wood or metal, Slab({0.13, 0.05, 0.24}, {0, -0.02, 0.05})),
		In(c.Wheat, Slab({0.11, 0.07, 0.21}, {0, -0.07, 0.05})),
		In(c.Leather, Ring(0.055, 0.022, {0, 0, 0.05}, {90, 0, 0})),
	}
end

function tools.Milker()
	return {
		Metal {
			Cylinder { radius = 0.1, top = 0.14, height = 0.22, at = {0, -0.35, 0}, sides = 12 },
			Rod({{-0.135, -0.15, 0}, {-0.09, -0.03, 0}, {0, 0, 0}, {0.09, -0.03, 0}, {0.135, -0.15, 0}}, 0.01, 4),
		},
		In(c.White, Disc { radius = 0.115, at = {0, -0.128, 0} }),
	}
end

function tools.Scissors()
	return Paint.Both {
		Metal(Ball({0.05, 0.016, 0.3}, {0.012, 0, 0.2}, 3, {0, 13, 0})),
		In(c.Red, Ring(0.04, 0.022, {-0.04, 0, 0.01})),
	}
end

-- Where the hammer strikes chips, and where the can pours.
local effectPoint = ({ Hammer = {0, 0, 0.58}, Jorro = {0, -0.11, 0.36} })[kind]

return Object(name) {
	MeshRenderer { mesh = Shapes { floats = true, tools[kind]() } },
	effectPoint and Object 'EffectPoint' { position = effectPoint } or {},
}

-- A seed's first days, on a hill of its own: it grows, blossoms and begins anew.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

local chance, grass = Chance(5), {}
for i = 1, 90 do
	local a, r = i * 2.399, 0.78 + i * 0.017
	local x, z, h, y = math.cos(a) * r, math.sin(a) * r, chance(0.08, 0.2), 0.09 - r * r * 0.085
	grass[i] = Tube {
		points = {{x, y, z}, {x + 0.01, y + h * 0.6, z}, {x + chance(-0.06, 0.06), y + h, z}},
		radii = {0.026, 0.02, 0.004}, sides = 4, smooth = 1, sway = 0.3, color = c.GrassSummer, topColor = c.Grass,
	}
end
local pebbles = {}
for i, place in ipairs { {0.62, -0.34}, {0.75, -0.2}, {-0.66, -0.42}, {-0.5, 0.5} } do
	pebbles[i] = Sphere {
		radius = 0.05 + i % 2 * 0.025, scale = {1.2, 0.8, 1}, at = {place[1], 0.09, place[2]}, detail = 4,
		color = c.StoneWarm, topColor = c.Plaster,
	}
end

-- Grows along x, as its stalk does.
local function Leaf(name, at, turn, length)
	return Object(name) {
		position = at, rotation = turn,
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				Sphere {
					size = {length, 0.05, length * 0.78}, at = {length * 0.5, 0, 0}, detail = 8, color = c.Leaf,
					topColor = c.GrassLight,
				},
				Tube { points = {{0, 0, 0}, {length * 0.9, 0.022, 0}}, radii = {0.016, 0.006}, sides = 5, color = c.GrassLight },
			},
		},
	}
end

local petals = {}
for i = 1, 6 do
	petals[i] = Group {
		turn = {0, i * 60, 0},
		Sphere {
			size = {0.2, 0.05, 0.14}, at = {0.125, 0.02, 0}, turn = {0, 0, 16}, detail = 5, color = c.Blossom,
			topColor = c.BlossomLight,
		},
	}
end

Object 'Sprout' {
	Animator { graph = 'Assets/animations/ui/Sprout.lua', unscaled = true },
	MeshRenderer {
		mesh = Shapes {
			Sphere { size = {11.6, 11.6, 11.6}, at = {0, -5.71, 0}, detail = 24, color = c.GrassSummer, topColor = c.Grass },
			Sphere {
				size = {1.12, 0.3, 1.12}, at = {0, 0.09, 0}, detail = 10, puff = 0.035, puffSize = 0.12,
				color = c.SoilDark, topColor = '#A2764F',
			},
			grass, pebbles,
		},
	},
	Object 'Stalk' {
		position = {0, 0.2, 0},
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				Tube {
					points = {{0, 0, 0}, {0.02, 0.3, 0}, {0, 0.62, 0}},
					radii = {0.055, 0.045, 0.034}, sides = 8, smooth = 4, color = c.Leaf, topColor = c.LeafLight,
				},
			},
		},
		Leaf('LeafLow', {0.01, 0.2, 0}, {0, 150, 26}, 0.34),
		Leaf('LeafLeft', {0, 0.5, 0}, {0, 190, 30}, 0.54),
		Leaf('LeafRight', {0, 0.5, 0}, {0, -10, 30}, 0.54),
		Object 'Flower' {
			position = {0, 0.63, 0}, rotation = {-38, 0, 0},
			MeshRenderer {
				mesh = Shapes {
					floats = true, petals,
					Sphere { size = {0.13, 0.09, 0.13}, at = {0, 0.035, 0}, detail = 5, color = c.Amber, topColor = c.Gold },
				},
			},
		},
	},
}

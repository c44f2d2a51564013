-- A cottage on its cart.
local c = Include 'style/Palette'

local function Wheels(name, x)
	local spokes = {}
	for i = 1, 3 do spokes[i] = Box { size = {0.86, 0.09, 0.06}, turn = {0, 0, i * 60}, color = c.WoodLight } end
	local function Wheel(z)
		return Group {
			at = {0, 0, z}, spokes,
			Group {
				turn = {90, 0, 0},
				Lathe {
					points = {{0.4, -0.08}, {0.52, -0.08}, {0.52, 0.08}, {0.4, 0.08}, {0.4, -0.08}},
					sides = 28, color = c.WoodDark,
				},
				Sphere { size = {0.2, 0.26, 0.2}, detail = 5, color = c.Iron },
			},
		}
	end
	return Object(name) {
		position = {x, 0.52, 0},
		MeshRenderer { mesh = Shapes { floats = true, Wheel(-1.45), Wheel(1.45) } },
	}
end

Object 'MovingHouse' {
	Animator { graph = 'Assets/animations/ui/Move.lua', unscaled = true },
	Object 'House' {
		position = {0, 0.75, 0},
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				Box { size = {4.4, 0.22, 2.7}, round = 0.06, fineness = 0.5, color = c.Wood, topColor = c.WoodLight },
				Tube {
					points = {{2.2, 0, 0}, {3.3, -0.1, 0}, {3.7, 0.25, 0}},
					radius = 0.07, sides = 8, smooth = 3, color = c.WoodDark,
				},
			},
		},
		Copy 'Assets/models/Cottage.lua' { position = {0, 0.1, 0}, rotation = {0, -20, 0}, scale = {0.62, 0.62, 0.62} },
	},
	Wheels('Front', 1.35),
	Wheels('Back', -1.35),
}

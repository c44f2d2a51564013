-- The fishing rod, which is gripped at its origin, points along +z and bends at two joints; and its float.
local name, kind, level = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local In, Ball, Rod = Paint.In, Paint.Ball, Paint.Rod

level = tonumber(level)
local metal = Include('models/tools/Metals')[level]

local function Drawn(shapes) return MeshRenderer { mesh = Shapes { floats = true, shapes } } end
local function Metal(shapes) return Group { shine = 0.25 + 0.1 * level, In(metal, shapes) } end
local function Length(from, to, thick, thin)
	return {
		In(c.Wheat, Rod({{0, 0, from}, {0, 0, to}}, {thick, thin})),
		Metal(Ball({thin * 3.4, thin * 3.4, 0.05}, {0, 0, to}, 2)),
	}
end

if kind == 'Bobber' then
	return Object(name) {
		Object 'Float' {
			Drawn {
				In(c.White, Ball(0.15)),
				In(level == 1 and c.Red or metal, {
					Ball({0.145, 0.12, 0.145}, {0, 0.035, 0}),
					Rod({{0, 0, 0}, {0, 0.19, 0}}, 0.013),
				}),
			},
		},
	}
end

-- The game stretches the line to the float.
local line = Object 'Line' {
	position = {0, 0, 0.45}, active = false,
	MeshRenderer {
		castsShadow = false,
		mesh = Shapes { floats = true, Group { color = c.White, glow = 0.3, Rod({{0, 0, 0}, {0, 0, 1}}, 0.005, 4) } },
	},
}

return Object(name) {
	Drawn {
		In(c.Leather, Rod({{0, 0, -0.22}, {0, 0, 0.14}}, 0.028, 8)),
		Length(0.14, 0.65, 0.023, 0.019),
		Metal(Ball({0.08, 0.14, 0.14}, {0, -0.07, 0.16})),
	},
	Object 'Middle' {
		position = {0, 0, 0.65},
		Drawn(Length(0, 0.5, 0.019, 0.014)),
		Object 'Tip' { position = {0, 0, 0.5}, Drawn(Length(0, 0.45, 0.014, 0.009)), line },
	},
}

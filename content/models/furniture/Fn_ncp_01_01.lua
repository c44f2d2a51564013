-- A spotted pot, whose lid won't keep still while it cooks.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'

local function Drawn(shapes) return MeshRenderer { mesh = Shapes { floats = true, shapes } } end

Object 'Fn_ncp_01_01' {
	Animator { graph = 'Assets/animations/machines/Pot.lua' },
	Object 'Body' {
		Drawn {
			s.Turned({{0, 0}, {0.16, 0}, {0.2, 0.05}, {0.2, 0.24}, {0.215, 0.26}, {0.18, 0.26}, {0, 0.22}}, {0, 0, 0},
				c.RoofRedDark, { topColor = c.RoofRed, shine = 0.6, sides = 16 }),
			s.Times(8, function(i)
				return s.At({0, 0, 0}, i * 45, s.Plate(0.022, 0.01, {0, 0.11 + i % 2 * 0.06, 0.194}, c.White))
			end),
			s.Pair(function(side)
				return s.Rod({{side * 0.19, 0.2, -0.05}, {side * 0.26, 0.21, 0}, {side * 0.19, 0.2, 0.05}}, 0.014, c.Iron)
			end),
		},
		Object 'Lid' {
			position = {0, 0.26, 0},
			Drawn {
				s.Turned({{0, 0}, {0.205, 0}, {0.15, 0.05}, {0, 0.075}}, {0, 0, 0}, c.ClothCream, { shine = 0.6, sides = 16 }),
				s.Ball(0.035, {0, 0.095, 0}, c.WoodDark),
			},
		},
	},
	Object 'EffectPoint' { position = {0, 0.34, 0} },
}

-- The ladder to the daylight, a little of which comes down with it.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'

Object 'UpStair' {
	layer = 'StageObject',
	MineTouchableObject { type = 'Upstair' },
	-- The hand that shows the way points at the top of the first collider. The second is as large as what one sees.
	BoxCollider { trigger = true, center = {0, 0.5, 0}, size = {0.6, 1, 0.1} },
	MeshCollider { trigger = true },
	MeshRenderer {
		mesh = Shapes {
			floats = true,
			s.Times(4, function(i)
				return s.Box({1.2, 0.05, 0.27}, {0, 0, i * 0.3 - 0.75}, s.Shade(c.Wood, 0.8 + i % 2 * 0.1), { solid = true })
			end),
			Group {
				at = {0, 0, 0.1}, turn = {-9, 0, 0},
				s.Block({0.69, 2.7, 0.09}, {0, 0, 0}),
				s.Pair(function(side)
					return s.Soft({0.09, 2.7, 0.09}, {side * 0.3, 0, 0}, c.Wood, { topColor = '#FFF0C8', glow = 0.12 })
				end),
				s.Times(7, function(i) return s.Box({0.6, 0.06, 0.06}, {0, i * 0.35, 0}, c.WoodLight, { glow = 0.03 * i }) end),
			},
		},
	},
	Object 'Daylight' {
		position = {0, 2.4, 0.5},
		Light { color = '#E4F0FF', intensity = 0.9, range = 5 },
		ParticleSystem {
			rate = 4, life = {2, 3.5}, speed = 0.03, size = {0.03, 0.06}, shape = 'Box', box = {1.1, 1.6, 1.1},
			drift = {0, -0.3, 0}, color = '#FFF6D8', endColor = '#FFF6D800', material = 'Assets/materials/Glint.lua',
		},
	},
}

-- A shaft in a frame of beams, with the top of a ladder and a lantern beside it.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local kit = Include 'models/mine/Kit'

Object 'DownStair' {
	layer = 'StageObject',
	MineTouchableObject { type = 'DownStair' },
	BoxCollider { trigger = true, center = {0, 0.15, 0}, size = {1.3, 0.3, 1.3} },
	MeshRenderer {
		mesh = Shapes {
			floats = true,
			s.Box({1.1, 0.02, 1.1}, {0, 0, 0}, '#07050A'),
			s.Times(4, function(i)
				return s.At({0, 0, 0}, i * 90, s.Soft({1.36, 0.13 + i % 2 * 0.03, 0.17}, {0, 0, 0.6}, c.WoodDark,
					{ topColor = c.Wood }))
			end),
			s.Pair(function(side)
				return s.Box({0.08, 0.75, 0.08}, {side * 0.26, 0, -0.38}, '#2A1C14', { topColor = c.WoodLight })
			end),
			s.Times(2, function(i)
				return s.Box({0.52, 0.055, 0.055}, {0, i * 0.3 - 0.08, -0.38}, s.Shade(c.WoodLight, 0.4 + i * 0.3))
			end),
			kit.Lantern {0.6, 0.16, -0.6},
		},
	},
	kit.Lamplight {0.5, 1.2, -0.3},
}

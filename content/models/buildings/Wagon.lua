-- Otto's darkroom, on wheels that haven't turned in years.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Ways = Include 'land/Ways'
local Yard = Include 'models/scenery/Yard'

Object 'DocRoom' {
	layer = 'StageObject', MeshCollider {},
	Ways.Fading(4, 2.7, 2.2, 0, -1.5),
	MeshRenderer {
		mesh = Shapes {
			outdoors = true,
			s.Block({4, 2, 2.6}, {0, 0, -1.4}),
			s.Times(12, function(i)
				return s.Box({0.3, 1.6, 2.2}, {i * 0.305 - 1.98, 0.6, -1.5}, s.Shade(c.Violet, 0.78 + i % 2 * 0.07),
					{ topColor = c.Violet })
			end),
			s.Post(1.3, 4.1, {-2.05, 2.15, -1.5}, '#4A4468', { turn = {0, 0, -90}, scale = {0.45, 1, 1} }),
			s.Box({3.8, 0.1, 2.3}, {0, 0.55, -1.5}, c.Gold),
			s.Box({3.8, 0.07, 2.3}, {0, 2.08, -1.5}, c.Gold),
			s.Pair(function(x)
				return s.Pair(function(z) return s.At({x * 1.25, 0.52, z * 1.2 - 1.5}, 0, Yard.Wheel(0.52)) end)
			end),
			s.At({0, 0.6, -0.38}, 0, b.Leaf('#4A4468'), 0.75),
			s.Times(2, function(i) return s.Box({0.8, 0.06, 0.26}, {0, 0.6 - i * 0.2, i * 0.24 - 0.45}, c.Wood) end),
			s.Ball(0.08, {0.6, 1.85, -0.32}, c.Red, { glow = 0.7 }),
			s.Times(4, function(i)
				return Group {
					at = {(i > 2 and 0.1 or -2.3) + (i - 1) % 2 * 0.5 + 0.85, 1.35, -0.38},
					turn = {0, 0, i * 9 - 20},
					s.Box({0.34, 0.42, 0.02}, {0, 0, 0}, c.Paper),
					s.Box({0.26, 0.27, 0.03}, {0, 0.11, 0}, '#8C7B68'),
				}
			end),
		},
	},
}

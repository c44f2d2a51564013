-- The Dellby Murmur leans towards whatever is going on.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

local function Page(at, lean)
	return Group {
		at = at, turn = {lean, 0, 0},
		s.Box({0.3, 0.38, 0.02}, {0, 0, 0}, c.Paper),
		s.Box({0.24, 0.06, 0.03}, {0, 0.28, 0}, c.Ink),
		s.Times(3, function(i) return s.Box({0.22, 0.015, 0.03}, {0, i * 0.06, 0}, c.InkSoft) end),
	}
end

b.Building('NewspaperShop', {
	door = '#46524E', smoke = {-2.4, 5.2, -3},
	s.Block({6, 2, 5}, {0, 0, -2.5}),
	Group {
		turn = {0, 0, 3.5}, at = {0, -0.16, 0},
		b.Walls { width = 5.8, depth = 5, height = 2.8, color = '#D9DEC8', face = 'clapboard', trim = '#46524E' },
		b.Roof {
			width = 5.8, depth = 5, y = 2.8, rise = 1.4, color = '#5F7F62', cover = 'slate', gable = '#D9DEC8',
			trim = '#46524E',
		},
		b.Chimney({-2.1, 3.2, -3}, 1.7),
		b.Window { at = {-1.8, 1.6}, width = 1.3, height = 0.95, frame = '#46524E' },
		s.Box({2.4, 0.42, 0.08}, {0, 2.72, 0.45}, c.Paper),
		s.Times(6, function(i) return s.Box({0.22, 0.2 + i // 6 * 0.08, 0.1}, {i * 0.33 - 1.16, 2.81, 0.45}, c.HairDark) end),
	},
	s.Rod({{-4, 0, -0.6}, {-3, 2.2, -0.6}}, 0.08, c.Wood), -- the prop
	b.Sign(2.55, 1.85, c.Paper, s.Cut({{-0.2, -0.05}, {0.2, -0.18}, {0.2, 0.18}, {-0.2, 0.05}}, 0.02, {0, 0, 0}, c.Red)),
	Group {
		at = {1.55, 0, 0.3},
		s.Block({1.2, 1, 0.4}, {0, 0, 0}),
		s.Pair(function(side) return s.Box({0.05, 1.3, 0.3}, {side * 0.56, 0, 0}, c.WoodDark) end),
		s.Times(2, function(row)
			return {
				s.Box({1.1, 0.05, 0.2}, {0, row * 0.5 - 0.2, 0.2 - row * 0.1}, c.Wood),
				s.Times(3, function(i) return Page({i * 0.35 - 0.7, row * 0.5 - 0.15, 0.22 - row * 0.1}, -14) end),
			}
		end),
	},
	s.Times(3,
		function(i)
			return {
				s.Box({0.5, 0.2, 0.38}, {-2.2 + i % 2 * 0.55, i // 3 * 0.2, 0.45}, c.Paper,
					{ turn = {0, i * 14, 0}, solid = true }),
				s.Box({0.02, 0.21, 0.39}, {-2.2 + i % 2 * 0.55, i // 3 * 0.2, 0.45}, c.Leather, { turn = {0, i * 14, 0} }),
			}
		end),
})

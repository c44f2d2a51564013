-- Inside the Murmur: the press, and tomorrow's news drying on lines.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

local function Line(z)
	return {
		s.Rod({{-4, 2.45, z}, {0, 2.3, z}, {4, 2.45, z}}, 0.01, c.Sand),
		s.Times(12, function(i)
			local at = {i * 0.6 - 3.9, 1.87 + (i - 6.5) ^ 2 * 0.003, z}
			return Group {
				at = at, sway = 0.3,
				s.Box({0.36, 0.44, 0.01}, {0, 0, 0}, c.Paper),
				s.Box({0.28, 0.07, 0.02}, {0, 0.31, 0}, c.Ink),
				s.Box({0.12, 0.16, 0.02}, {i % 2 * 0.16 - 0.08, 0.08, 0}, c.InkSoft),
			}
		end),
	}
end

Room('NewspaperShop', {
	floor = 'planks', floorColor = '#9C7B5A', wall = '#E2E4CF', wainscot = '#5F7F62', trim = '#46524E', windows = {0},
	doors = {3}, lamps = { {-2, -4}, {2, -4} },
	Line(-6.4),
	Group {
		at = {-2.2, 0, -5},
		s.Box({1.7, 0.6, 1}, {0, 0, 0}, '#3E4A48', { solid = true }),
		s.Box({2.1, 0.06, 0.7}, {0, 0.6, 0.1}, c.Steel),
		s.At({0.7, 0.66, 0.1}, 0, f.Sheet(90)),
		s.Pair(function(side) return s.Box({0.14, 1.15, 0.3}, {side * 0.45, 0.6, 0}, '#3E4A48') end),
		s.Soft({1.2, 0.2, 0.36}, {0, 1.65, 0}, '#3E4A48'),
		s.Post(0.07, 1.1, {0, 0.9, 0}, c.Brass, { shine = 0.7 }),
		s.Box({0.7, 0.1, 0.55}, {0, 0.85, 0}, c.Iron),
		s.Rod({{-0.7, 1.3, 0.35}, {0.7, 1.3, -0.2}}, 0.03, c.WoodLight),
		s.At({-0.9, 0.8, 0.55}, 0, Yard.Wheel(0.4)),
	},
	s.At({-2.5, 0, -7}, 0, f.Drawers(6, 4)),
	s.At({2.3, 0, -4.3}, 0, f.Table(1.8, 0.9)),
	s.At({2.3, 0, -5.1}, 0, Street.Chair()),
	s.Times(4, function(i) return s.At({1.4 + i * 0.3, 0.68 + i * 0.004, -4.3 + i % 2 * 0.15}, 0, f.Sheet(i * 35)) end),
	s.Post(0.025, 0.35, {3, 0.68, -4.5}, c.Brass),
	s.Post(0.17, 0.12, {3, 1, -4.5}, c.Leaf, { top = 0.06, glow = 0.3 }),
	s.At({0, 0, -2.8}, 0, Street.Rug(3)),
	s.At({3.4, 0, -3.3}, 0, Yard.Bucket()),
	s.Times(5, function(i)
		return s.Box({0.5, 0.2 + i * 7 % 4 * 0.17, 0.4}, {-3.55 + i // 4 * 0.55, 0, -0.7 - i % 4 * 0.5}, c.PaperEdge,
			{ topColor = c.Paper, turn = {0, i * 9, 0}, solid = true })
	end),
	s.Times(5, function(i)
		return s.Ball(0.06, {2.4 + i * 7 % 5 * 0.25, 0.05, -3 + i % 3 * 0.3}, c.Paper, { stray = 0.02, strayScale = 0.04 })
	end),
})

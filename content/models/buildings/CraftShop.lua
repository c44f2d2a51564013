-- Plumb & Daughter. Their own porch will be finished on Thursday.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Yard = Include 'models/scenery/Yard'

local function Tooth(i)
	return Group {
		at = {(i - 2) * 2.667, 2.6, -3},
		s.Cut({{-1.333, 0}, {1.333, 0}, {1.333, 1.4}}, 6, {0, 0, 0}, c.WoodLight),
		s.Box({0.04, 0.9, 5}, {1.34, 0.3, 0}, c.Window, { material = b.Glass }),
		b.Porthole({0.65, 0.48, 3}, 0.22),
		Group {
			at = {0, 0.74, 0}, turn = {0, 0, 27.7},
			s.Box({3.25, 0.08, 6.5}, {0, 0, 0}, '#B5683F', { fineness = 2 }),
			s.Times(13, function(k) return s.Box({3.25, 0.05, 0.07}, {0, 0.07, k * 0.52 - 3.64}, c.Rust, { fineness = 4 }) end),
		},
	}
end

b.Building('CraftShop', {
	door = c.Amber, smoke = {3.2, 5.6, -4.5},
	b.Walls { width = 8, depth = 6, height = 2.6, color = c.WoodLight, face = 'boards', trim = c.WoodDark },
	s.Times(3, Tooth),
	b.Chimney({3.2, 3, -4.5}, 2.2),
	b.Window { at = {2.5, 1.5}, width = 1.8, frame = c.WoodDark },
	b.Window { at = {-2.9, 1.5}, frame = c.WoodDark },
	b.Sign(-1.75, 2, c.WoodDark, {
		s.Box({0.05, 0.42, 0.03}, {0, -0.24, 0}, c.WoodLight),
		s.Box({0.3, 0.13, 0.04}, {0, 0.1, 0}, c.Steel),
	}),
	-- The porch: two posts, one of them short, and the first two planks of its roof.
	s.Box({0.14, 2.3, 0.14}, {-1.05, 0, 1.1}, '#E6C494', { solid = true }),
	s.Box({0.14, 1.3, 0.14}, {1.05, 0, 1.1}, '#E6C494', { solid = true }),
	s.Post(0.09, 0.14, {1.05, 1.3, 1.1}, c.ClothBlue),
	s.Times(2, function(i)
		return s.Box({0.26, 0.05, 1.35}, {-1.35 + i * 0.28, 2.4, 0.62}, '#E6C494', { turn = {12, 0, 0} })
	end),
	s.At({2.8, 0, 0.6}, 0, Yard.Planks()),
	Group {
		at = {-3.7, 0, 0.6}, turn = {-13, 0, 0},
		s.Pair(function(side) return s.Box({0.05, 2.6, 0.05}, {side * 0.22, 0, 0}, c.Wood) end),
		s.Times(7, function(i) return s.Box({0.44, 0.04, 0.04}, {0, i * 0.33, 0}, c.Wood) end),
	},
})

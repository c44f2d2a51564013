-- Inside the Long Simmer: four tables, and the pot that has been on since before you were born.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local b = Include 'models/buildings/Kit'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

Room('Restaurant', {
	music = 'BGM_002', floor = 'tiles', floorColor = '#CE8464', wall = c.PlasterWarm, wainscot = c.ClothRed,
	curtain = c.ClothYellow, windows = {-3.6}, doors = {4}, lamps = { {0, -6}, {-3, -3}, {3, -3} },
	s.At({0, 0, -4}, 0, f.Counter(2.8, c.ClothRed)),
	s.Times(3, function(i)
		return s.Turned({{0.06, 0}, {0.13, 0.08}, {0.11, 0.08}, {0, 0.06}}, {i * 0.3 - 1.4, 0.8, -4}, c.Blue)
	end),
	s.Ball({0.4, 0.16, 0.2}, {0.9, 0.87, -4}, c.Amber),
	Group {
		at = {0, 0, -6.8},
		s.Post(1, 0.2, {0, 0, 0}, c.StoneDark, { solid = true }),
		s.Turned({{0.4, 0.28}, {0.85, 0.5}, {0.95, 0.9}, {0.82, 1.25}, {0.92, 1.32}, {0.8, 1.34}, {0.78, 1.2}}, {0, 0, 0},
			'#8C4A2E', { topColor = c.Rust, sides = 20, shine = 0.6, solid = true }),
		s.Post(0.8, 0.02, {0, 1.2, 0}, c.Amber),
		s.Times(7, function(i)
			return s.At({0, 1.22, 0}, i * 137, s.Ball(0.06, {0, 0, i * 0.09}, s.Nth({c.Carrot, c.Cabbage, c.Turnip}, i)))
		end),
		s.Rod({{0.3, 1.1, 0}, {0.8, 2, -0.2}}, 0.035, c.WoodLight),
	},
	s.At({2.2, 0, -8}, 0, f.Shelves(1.8, 5, f.Jar)),
	s.At({-2, 0, -8}, 0, f.Shelves(1.4, 5, f.Dish)),
	s.At({0, 2, -8}, 0, f.Tools(5)),
	s.Pair(function(side)
		return s.Times(2, function(i) return s.At({side * 3.5, 0, 0.6 - i * 2.4}, 0, Street.Table(i + (side + 1) // 2)) end)
	end),
	s.At({-4.4, 0, -7.3}, 0, Yard.Sack(3)),
	s.At({-3.6, 0, -7.3}, 0, Yard.Crate(3)),
	objects = {
		b.Sometimes('SoupOnStar', s.Post(0.55, 0.1, {0, 0.2, -6.8}, c.Gold, { glow = 0.9 })),
		b.Sometimes('SoupOnFire', s.Times(12, function(i)
			return s.At({0, 0, -6.8}, i * 30, {
				s.Rod({{0, 0.24, 0.1}, {0, 0.22, 0.8}}, 0.05, s.Nth({c.Bark, c.WoodDark}, i)),
				s.Post(0.1, 0.26 + i % 3 * 0.06, {0, 0.22, 0.5}, c.Orange, { top = 0.01, topColor = c.Yellow, glow = 1 }),
			})
		end)),
		Object 'Steam' {
			position = {0, 1.3, -6.8},
			ParticleSystem {
				rate = 3, life = {2, 3}, speed = 0.35, size = {0.3, 0.5}, angle = 8, radius = 0.5, color = '#FFFFFF44',
				endColor = '#FFFFFF00', sizeOverLife = {{0, 0.6}, {1, 2}},
			},
		},
	},
})

-- Inside Plumb & Daughter: bench, anvil, and a shelf of Hedda's useless, lovely birds.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local Room = Include 'land/Room'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

local function Bird(i)
	return {
		s.Ball({0.18, 0.12, 0.1}, {0, 0.07, 0}, s.Nth({c.WoodLight, c.Blue, c.Rust}, i)),
		s.Ball(0.04, {0.07, 0.15, 0}, c.WoodLight),
	}
end

Room('CraftShop', {
	music = 'BGM_002', floor = 'flags', floorColor = c.Stone, wall = '#E3C79C', wainscot = c.Wood, trim = c.WoodDark,
	curtain = c.Amber, windows = {-0.6}, doors = {4}, lamps = { {-3, -5.5}, {2, -6} },
	s.At({0, 0, -4}, 0, f.Counter(2.8, c.Amber)),
	s.At({-0.6, 0.8, -4}, 0, f.Sheet(80), 2),
	s.Box({0.6, 0.02, 0.06}, {0.7, 0.8, -3.9}, c.Yellow, { turn = {0, 20, 0} }),
	s.At({-3.3, 0, -7.3}, 0, f.Table(2.8, 1)),
	s.At({-3.3, 1.7, -8}, 0, f.Tools(8)),
	s.Box({1.8, 0.06, 0.25}, {-3.4, 0.68, -7.1}, '#E6C494'),
	s.Soft({0.3, 0.1, 0.1}, {-3, 0.74, -7.1}, c.WoodDark),
	s.Box({0.2, 0.22, 0.25}, {-2.1, 0.62, -6.8}, c.Iron),
	s.At({2, 0, -8}, 0, f.Hearth()),
	Group {
		at = {3.4, 0, -5.2},
		s.Post(0.36, 0.4, {0, 0, 0}, c.Bark, { solid = true }),
		s.Cut({{-0.22, 0}, {0.22, 0}, {0.1, 0.14}, {0.55, 0.34}, {-0.32, 0.34}, {-0.32, 0.22}, {-0.1, 0.14}}, 0.22,
			{0, 0.4, 0}, '#565B62', { topColor = c.Steel, shine = 0.6, round = 0.02 }),
	},
	s.At({4.4, 0, -4.2}, 0, Yard.Barrel(2)),
	s.At({-4.4, 0, -2.2}, 90, Yard.Planks()),
	s.At({-5, 0, -5}, 90, f.Shelves(1.5, 4, Bird)),
	s.At({3.9, 0, -0.8}, 0, Yard.Woodpile(3)),
	s.At({3.8, 0, -2.6}, 200, Street.Chair()),
	s.Times(14, function(i)
		return Leaf {
			length = 0.16, width = 0.05, bend = 200, fold = 0,
			at = {-4.4 + i * 37 % 26 * 0.1, 0.02, -6.5 + i * 13 % 9 * 0.1},
			turn = {40, i * 80, 0}, color = '#EED7AC',
		}
	end),
	s.At({0, 0, -2.5}, 0, Street.Rug(1)),
	s.At({-2.6, 0, -0.9}, 0, {
		s.Block({1.3, 1, 0.5}, {0, 0, 0}),
		s.Soft({1.3, 0.1, 0.1}, {0, 0.55, 0}, c.WoodLight),
		s.Pair(function(x)
			return s.Pair(function(z) return s.Rod({{x * 0.5, 0.6, 0}, {x * 0.55, 0, z * 0.25}}, 0.035, c.Wood) end)
		end),
	}),
	s.At({2.4, 0, -0.7}, 15, Yard.Crate(1)),
})

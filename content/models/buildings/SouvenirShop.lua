-- The Glasshouse, with its kiln in the shape of a bottle. It is boarded up until Paloma comes home.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Stones = Include 'models/scenery/Stones'
local Street = Include 'models/scenery/Street'

local glass = {'#58B5A8', c.Amber, c.Violet, c.Blue, c.Red, c.LeafLight}

b.Building('SouvenirShop', {
	door = '#3F8F8A', fades = {'Glasshouse_Boarded', 'Glasshouse_Open'},
	b.Walls { width = 4.2, depth = 5, height = 2.5, x = -0.9, color = c.Plaster, face = 'brick', trim = '#3F6F6C' },
	b.Roof { width = 4.2, depth = 5, x = -0.9, y = 2.5, rise = 1.3, color = '#5FA39A', cover = 'slate', trim = '#3F6F6C' },
	b.Window { at = {-1.85, 1.45}, width = 1.4, height = 1.05, frame = '#3F6F6C' },
	s.Times(6, function(i)
		return s.Box({0.43, 0.26, 0.02}, {-2.32 + i % 3 * 0.47, i > 3 and 1.68 or 0.95, 0.125}, glass[i],
			{ glow = 0.15, shine = 0.8 })
	end),
	Group {
		at = {2.2, 0, -1.2},
		s.Pillar(1.3, 2),
		s.Turned({
			{1.25, 0}, {1.38, 0.8}, {1.3, 1.6}, {0.85, 2.4}, {0.45, 3}, {0.38, 4.1}, {0.5, 4.15}, {0.5, 4.35},
			{0.3, 4.35},
		}, {0, 0, 0}, '#A85E46', { topColor = '#D9976F', sides = 20, stray = 0.02 }),
		s.Times(3, function(i)
			local r = ({1.37, 1.33, 0.87})[i]
			return s.Turned({{r + 0.02, 0}, {r + 0.01 - i * 0.01, 0.08}}, {0, ({0.6, 1.5, 2.38})[i], 0}, c.HairDark,
				{ sides = 20 })
		end),
		s.Plate(0.34, 0.2, {0, 0.5, 1.2}, c.StoneDark),
		s.Plate(0.25, 0.215, {0, 0.5, 1.2}, c.HairDark),
	},
	objects = {
		b.Sometimes('Glasshouse_Boarded',
			{
				s.Times(7, function(i)
					return s.Box({1.9, 0.2, 0.05}, {-1.85, 0.1 + i * 0.24, 0.16 + i % 2 * 0.03}, s.Nth({c.BarkPale, c.Bark}, i),
						{ turn = {0, 0, i * 5 % 11 - 5} })
				end),
				s.Pair(function(side)
					return s.Box({1.6, 0.2, 0.05}, {0, 0.95, 0.28 + side * 0.02}, c.BarkPale, { turn = {0, 0, side * 35} })
				end),
				s.Block({1.6, 2, 1}, {0, 0, 0.2}),
				b.Ivy(-2.9, 2.3, 3),
			}, { MeshCollider {}, NavMeshObstacle { form = 'Box', center = {0, 1, 0}, size = {1, 2, 0.2} } }),
		b.Sometimes('Glasshouse_Open', {
			s.Plate(0.2, 0.225, {2.2, 0.5, 0}, c.Orange, { glow = 0.9 }),
			b.Sign(1, 1.85, '#3F6F6C', s.At({0, -0.22, 0}, 0, Street.Bottle(c.Amber), 1.3)),
			s.Box({1.5, 0.05, 0.25}, {-1.85, 0.72, 0.25}, c.Wood),
			s.Times(6, function(i)
				return s.At({-2.7 + i * 0.24, 0.77, 0.27}, 0, Street.Bottle(glass[i], 0.2), 0.8 + i % 3 * 0.2)
			end),
		}, b.Smoke {2.2, 4.4, -1.2}),
	},
})

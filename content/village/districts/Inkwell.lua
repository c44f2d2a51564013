-- The Inkwell: a ring of birches round black water, and the Night Office's branch in Dellby. It is reached over the
-- gorge, with the waterfall to one side.
local land = Include 'village/Kit'
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Shore = Include 'models/scenery/Shore'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'
local f = Include 'models/rooms/Furnishings'

local function Sag(x) return math.abs(x) < 4 and 0.04 - 0.3 * (1 - (x / 4) ^ 2) or 0.04 end

local function RopeBridge()
	local function Rope(z, up, radius)
		return s.Rod(s.Times(9, function(i) return {(i - 5) * 1.3, up + Sag((i - 5)) * 1.3, z} end), radius, '#C9B07A')
	end
	local function Planks() return s.Times(37, function(i)
		local x = (i - 19) * 0.3
		return Group {
			at = {x, Sag(x), 0},
			turn = {0, i * 7 % 5 - 2, math.abs(x) < 4 and x * 2.1 or 0},
			s.Box({0.26, 0.06, 1.9}, {0, -0.06, 0}, s.Nth({c.WoodLight, '#E0BA85', c.Wood}, i * i)),
			s.Block({0.34, 0.2, 2}, {0, -0.2, 0}),
		}
	end) end
	local function Barrier(x)
		return land.Built('Barrier', {x, 0, 0}, { s.Pair(function(side)
			return s.Box({0.06, 0.2, 2.3}, {side * 0.03, 0.5, 0}, c.BarkPale, { turn = {side * 20, 0, 0} })
		end) }, land.Barring('RopeBridge_Closed', {0.4, 2, 6}))
	end
	return Object 'RopeBridge' {
		position = {12, 7, -52},
		MeshRenderer { mesh = Shapes {
			outdoors = true, floats = true,
			s.Pair(function(z)
				return {
					Rope(z * 0.85, -0.1, 0.035),
					Rope(z * 1.05, 0.95, 0.03),
					s.Pair(function(x)
						return s.Post(0.13, 1.5, {x * 5.2, -0.2, z * 1.1}, c.WoodDark, { topColor = c.Wood })
					end),
					s.Times(11, function(i)
						local x = (i - 6) * 0.85
						return s.Rod({
							{x, Sag(x / 1.3) * 1.3 - 0.1, z * 0.85}, {x, Sag(x / 1.3) * 1.3 + 0.95, z * 1.05},
						}, 0.014, '#C9B07A')
					end),
				}
			end),
		} },
		Object 'Planks' {
			layer = 'Stage',
			Placement { id = 'RopeBridge_Planks' },
			MeshCollider {},
			MeshRenderer { mesh = Shapes { outdoors = true, floats = true, Planks() } },
			land.Sounds('Wood', {0, -0.4, 0}, {11, 0.2, 2}),
		},
		Barrier(-4.6),
	}
end

local function Waterfall()
	return Object 'Waterfall' {
		position = {12, 1.2, -62.4},
		MeshRenderer {
			castsShadow = false,
			mesh = Shapes {
				floats = true,
				s.Cut({{-0.3, 0}, {0.3, 0}, {0, 7}, {-0.5, 9.4}, {-1.2, 10.2}, {-3, 10.25}, {-3, 9.8}, {-1.2, 9.4}},
					2.8, {0, 0, 0}, c.White,
					{ turn = {0, -90, 0}, round = 0.25, material = 'Assets/materials/Waterfall.lua' }),
			},
		},
		Object 'Spray' {
			position = {0, 0.2, 0.5},
			ParticleSystem {
				rate = 14, life = {1.5, 2.5}, speed = {0.6, 1.2}, size = {0.7, 1.3}, angle = 45,
				radius = 1.3, color = '#FFFFFFAA', endColor = '#FFFFFF00', sizeOverLife = {{0, 0.6}, {1, 2}},
			},
		},
	}
end

local function Sometimes(row, x, z, shapes, size)
	return land.Built(row, land.On(x, z), shapes, land.Barring(row, size))
end

local birches = {}
for i, place in ipairs {
	{35.6, -55.6}, {37, -59}, {35.8, -62.4}, {32.6, -64.4}, {28, -64.4},
	{19.6, -63.4}, {18.6, -59.5}, {18.8, -55.6}, {39.6, -53},
} do
	birches[i] = land.Put('Birch_' .. i % 2 + 1, place[1], place[2], i * 80, 1 + i % 3 * 0.1)
end

return {
	RopeBridge(), Waterfall(), birches,
	land.Lantern('Ft_Area_001_04', 28.8, -53.4),
	land.Line('Fence', {{16.6, -41}, {41.6, -41}}),
	land.Put('Cairn', 21, -49.4),
	land.Put('Boulder', 30, -46),
	land.Put('Stump', 34.6, -51),
	land.Built('Desk', land.On(24, -56), {
		f.Counter(1.8, c.WoodLight),
		s.At({-0.2, 0.8, 0}, 0, f.Sheet(10), 1.3),
		s.At({0.65, 0.8, -0.1}, 0, Street.Lantern()),
		s.Post(0.06, 0.08, {0.25, 0.8, 0}, c.HairDark),
		Leaf { length = 0.35, width = 0.08, at = {0.25, 0.86, 0}, turn = {0, 60, 0}, color = c.White },
		s.Box({0.28, 0.45, 0.36}, {-0.65, 0.8, 0}, c.PaperEdge, { topColor = c.Paper }),
		s.At({0, 0, 1.2}, 0, Street.Rug(3)),
	}, { MeshCollider {}, Street.Glow({0.4, 0.06, 0.6}, 2.2) }),
	Sometimes('GodLake_Switch_01', 21.2, -57, {
		Yard.Crate(1),
		s.At({0.1, 0.55, 0}, 15, Yard.Crate(1)),
		s.At({-0.1, 0, 0.7}, -10, Yard.Crate(1)),
		s.At({-0.1, 0.55, 0.7}, 0, Street.Bottle(c.Violet, 0.3)),
	}, {1, 1.5, 1.6}),
	Sometimes('GodLake_Switch_02', 21, -60.6, {
		f.Shelves(1.6, 4, f.Letters, '#4A4468'),
		s.Pair(function(side) return s.At({side * 0.6, 1.94, 0.2}, 0, Street.Lantern()) end),
	}, {1.6, 2, 0.8}),
	Sometimes('GodLake_Switch_03', 34, -53.6, s.At({0, 0, 0}, -20, Shore.Deckchair(2)), {0.7, 1, 1}),
}

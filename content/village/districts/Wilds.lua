-- What nobody planted: the woods and rocks that shut the village in, and the small things all over it.
local land = Include 'village/Kit'
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Plants = Include 'models/scenery/Plants'
local Shore = Include 'models/scenery/Shore'
local Stones = Include 'models/scenery/Stones'

-- Crags stand at the foot of a cliff that faces south, at that height and z.
local function Crags(from, to, y, z)
	return s.Times((to - from) // 2.6, function(i)
		return Copy('Assets/models/scenery/Crag_' .. i * i % 3 + 1 .. '.lua') {
			position = {from + i * 2.6 - 1.3, y, z - i % 2 * 0.25}, rotation = {0, i * 37 % 24 - 12, 0},
		}
	end)
end

local dell, tops = {-86, -39, 96, 38}, {-86, -66, 42, -41}
local broadleaves, pines = {'Oak', 'Oak_2', 'Birch', 'Oak', 'Pine'}, {'Pine', 'Pine_2'}

return {
	Crags(-86, -10.5, 2, -39.5),
	Crags(-3, 7.6, 2, -39.5),
	Crags(16.4, 43, 2, -39.5),
	Crags(-87, -57, 7, -66.9),
	Crags(-43, 6, 7, -66.9),
	Crags(18, 43, 7, -66.9),
	Crags(-57, -53, 7, -64.6),
	Crags(-47, -43, 7, -64.6),

	land.Scatter(broadleaves, {
		box = {96, -44, 116, 46}, where = 'Wild', margin = 1.2, count = 70, spacing = 3.2, seed = 1, sizes = {1, 1.5},
	}),
	land.Scatter(broadleaves, {
		box = {-106, -38, -86, 46}, where = 'Wild', margin = 1.4, count = 70, spacing = 3.2, seed = 2, sizes = {1, 1.5},
	}),
	land.Scatter(pines, {
		box = {-106, -82, 116, -68.5}, where = 'Wild', margin = 1,
		count = 130, spacing = 3.2, seed = 3, sizes = {1.1, 1.8},
	}),
	land.Scatter(pines, {
		box = {-106, -68, -86, -42}, where = 'Wild', margin = 1, count = 26, spacing = 3, seed = 4, sizes = {1.1, 1.7},
	}),
	land.Scatter(broadleaves,
		{ box = {46, -68, 116, -47}, where = 'Wild', margin = 1, count = 44, spacing = 4, seed = 5, sizes = {1, 1.5} }),
	land.Scatter({'Bramble', 'Bramble_2'},
		{ box = {44, -48, 98, -40}, where = 'Wild', margin = 0.7, count = 76, spacing = 1.8, seed = 6 }),
	land.Scatter({'Bramble', 'Bramble_2'},
		{ box = {42.5, 36, 98, 44}, where = 'Wild', margin = 0.7, count = 64, spacing = 1.8, seed = 7 }),
	land.Scatter({'Bramble', 'Bush'},
		{ box = {42, -66, 47, -46}, where = 'Wild', margin = 0.7, count = 14, spacing = 1.6, seed = 8 }),
	land.Scatter({'Bush', 'Bush_2', 'Boulder'}, {
		box = {96, -40, 98.5, 36}, where = 'Wild', margin = 0.5, count = 32, spacing = 1.6, seed = 9, sizes = {1, 1.5},
	}),
	land.Scatter({'Bush', 'Bush_2', 'Boulder'}, {
		box = {-88.5, -66, -86, 38}, where = 'Wild', margin = 0.5,
		count = 38, spacing = 1.6, seed = 10, sizes = {1, 1.5},
	}),

	land.Strew('Daisies', Plants.Flowers(1),
		{ { box = dell, count = 1500, drift = 3, seed = 21 }, { box = tops, count = 220, drift = 3, seed = 22 } }),
	land.Strew('Campions', Plants.Flowers(2), {
		{ box = dell, count = 700, drift = 2.2, seed = 23 },
		{ box = {16, -38, 42, 36}, count = 500, drift = 3, seed = 24 },
	}),
	land.Strew('Buttercups', Plants.Flowers(3), {
		{ box = dell, count = 900, drift = 2.6, seed = 25 },
		{ box = dell, count = 300, where = 'Verge', drift = 2, seed = 26 },
		{ box = {16, -66, 42, -42}, count = 200, drift = 2, seed = 27 },
	}),
	land.Strew('Clover', Plants.Clover(1),
		{ { box = {-86, -66, 96, 38}, count = 2400, drift = 2, seed = 28, sizes = {0.9, 1.6} } }),
	land.Strew('Ferns', Plants.Fern(1), {
		{ box = tops, count = 320, drift = 3, seed = 29 },
		{ box = {-86, -38.6, 42, -37.6}, count = 90, seed = 30, margin = 0 },
		{ box = {-100, -70, 104, 46}, count = 600, where = 'Wild', seed = 31, sizes = {1, 1.8} },
	}),
	land.Strew('Reeds', Plants.Reeds(1), {
		{ box = {-82, -38, 40, 36}, count = 330, where = 'Bank', margin = 0.05, drift = 1.6, seed = 32 },
		{ box = {-82, -65, -70, -53}, count = 20, where = 'Bank', margin = 0.05, seed = 33 },
	}),
	land.Strew('Pebbles', Stones.Pebbles(1), {
		{ box = {-86, -66, 96, 38}, count = 520, where = 'Verge', margin = 0, seed = 34, sizes = {0.5, 1.1} },
		{ box = {-82, -64, 40, 52}, count = 300, where = 'Bank', margin = 0, seed = 35, sizes = {0.7, 1.8} },
	}),
	land.Strew('Marram', Plants.Marram(1), {
		{ box = {-86, 37, 42, 44.6}, count = 700, where = 'Sand', margin = 0.1, drift = 2.2, seed = 36 },
		{ box = {15, 40, 42, 49}, count = 140, where = 'Sand', drift = 2, seed = 39 },
	}),
	land.Strew('Shingle', Stones.Pebbles(2),
		{ { box = {-86, 38, 42, 52}, count = 620, where = 'Sand', drift = 2.5, seed = 38, sizes = {0.4, 1.2} } }),
	land.Strew('Wrack', Shore.Wrack(1),
		{ { box = {-86, 49.5, 42, 52}, count = 110, where = 'Sand', drift = 2, seed = 37 } }),
}

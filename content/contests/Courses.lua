-- The three race courses. Each runs straight from x 0 to its length, and is watched from its side at -z.
-- `times` are the seconds that the three rivals aim for. Ridden with care, a borrowed horse needs about 24, a fond
-- one 21 and a devoted one 19.
return {
	LENGTH = 160, LEVEL = 2, LANES = {-3, -1, 1, 3},
	{
		land = 'Meadow', times = {26.5, 28, 27.3},
		trees = { 'Oak', 'Cherry', 'Birch', 'Oak_2', 'Bush' },
		small = { 'Lupins', 'Bale', 'Flowers', 'Roses' },
	},
	{
		land = 'Sands', times = {22.8, 24, 23.4},
		small = { 'Driftwood', 'Parasol_2', 'Gull', 'Hut_1', 'Boat', 'Deckchair', 'Hut_3', 'Marram' },
	},
	{
		land = 'Pinewood', times = {20.4, 21.2, 20.2},
		trees = { 'Pine', 'Pine_2', 'Pine_3', 'Boulder' },
		small = { 'Fern', 'Stump', 'Log', 'Fern' },
	},
}

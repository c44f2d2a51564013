-- The grass of the village. Every save holds a number for each tuft: these counts add up to 22,000 for good.
local Center, Spring, Summer, Autumn, Winter = 0, 1, 2, 3, 4

-- Nothing else grows near the patches of requests, so that their tufts can be told from the others.
local apart = {}
for i, patch in ipairs(Include 'GrassData/Patches') do apart[i] = {patch[1], patch[2], 5} end
apart[#apart + 1] = {30, 16, 6} -- the Green is kept mown
for _, clearing in ipairs((Include 'village/farm/Places').clearings) do apart[#apart + 1] = clearing end

Grass {
	land = 'Assets/village/Land.lua',
	{ box = {80, -28, 95, -4}, count = 1500, seed = 1, area = Summer }, -- the pasture
	{ box = {43, -40, 96, 36}, count = 3300, seed = 2, drift = 4, apart = apart, area = Center }, -- the farm
	{ box = {14, -39, 42, 38}, count = 4200, seed = 3, drift = 4.5, apart = apart, area = Spring }, -- the Meadows
	{ box = {-86, -39, 10, -20}, count = 2000, seed = 4, drift = 3.5, apart = apart, area = Autumn },
	{ box = {-86, -20, 12, 38}, count = 5000, seed = 5, drift = 3.5, apart = apart, area = Center },
	{ box = {-86, -66, 42, -41}, count = 3000, seed = 6, drift = 3.5, apart = apart, area = Winter },
	{
		box = {-86, -66, 96, 38}, count = 3000, seed = 7, drift = 1.8, margin = 0.15, where = 'Verge', apart = apart,
		area = Center,
	},
}

-- The low grass that covers the village. It is only looked at: nothing mows or saves it.
local apart = { {30, 16, 6} } -- the Green is kept mown
for _, patches in pairs(Include 'GrassData/Patches') do
	for _, patch in ipairs(patches) do apart[#apart + 1] = {patch[1], patch[2], 4} end
end
for _, clearing in ipairs((Include 'village/farm/Places').clearings) do apart[#apart + 1] = clearing end

Grass {
	land = 'Assets/village/Land.lua',
	{ box = {80, -28, 95, -4}, count = 1500, seed = 1 }, -- the pasture
	{ box = {43, -40, 96, 36}, count = 3300, seed = 2, drift = 4, apart = apart }, -- the farm
	{ box = {14, -39, 42, 38}, count = 4200, seed = 3, drift = 4.5, apart = apart }, -- the Meadows
	{ box = {-86, -39, 10, -20}, count = 2000, seed = 4, drift = 3.5, apart = apart },
	{ box = {-86, -20, 12, 38}, count = 5000, seed = 5, drift = 3.5, apart = apart },
	{ box = {-86, -66, 42, -41}, count = 3000, seed = 6, drift = 3.5, apart = apart },
	{ box = {-86, -66, 96, 38}, count = 3000, seed = 7, drift = 1.8, margin = 0.15, where = 'Verge', apart = apart },
}

-- A patch that a request wants mown: fifteen tufts in plain sight, darker than the rest.
local _, number = ...
local middle = (Include 'GrassData/Patches').requests[tonumber(number)]

Grass {
	land = 'Assets/village/Land.lua',
	{ circle = {middle[1], middle[2], 2.6}, count = 15, spacing = 0.8, seed = tonumber(number), area = 5 },
}

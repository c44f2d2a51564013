-- The tall grass that the sickle mows. Every save holds a number for each of its tufts, and of the requests' patches:
-- their number is settled.
local Center, Spring, Autumn, Winter = 0, 1, 3, 4

local grass = { land = 'Assets/village/Land.lua' }
local function Patches(area, middles)
	for _, middle in ipairs(middles) do
		grass[#grass + 1] = {
			circle = {middle[1], middle[2], 2.4}, count = 25, spacing = 0.55, margin = 2.3, seed = #grass, area = area,
		}
	end
end
local patches = Include 'GrassData/Patches'
Patches(Center, patches.farm)
Patches(Spring, patches.meadows)
Patches(Autumn, patches.village)
Patches(Winter, patches.tops)

Grass(grass)

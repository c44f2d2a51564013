-- Where the player draws water, fetches compost, fells trees and breaks rocks: x and z in the village.
local places = { well = {61, -4}, pump = {73, 24.5}, heap = {44.5, 13.5} }

local TRIANGLE = { {-1.9, -1.1}, {1.9, -0.9}, {0.1, 2} }
local ROW = { {0, -3.4}, {0, 0}, {0, 3.4} }
local LINE = { {-2.3, 0}, {0, -0.2}, {2.3, 0} }
local COPSE = { {-3.6, -1.7}, {0, -2.2}, {3.7, -1.5}, {-3.2, 1.9}, {0.3, 1.6}, {3.8, 2.2} }

-- The order of a group's members is saved with the game.
local function Group(key, x, z, pattern)
	local group = { key = key }
	for i, step in ipairs(pattern or TRIANGLE) do group[i] = {x + step[1], z + step[2]} end
	return group
end

places.trees = {
	Group('Area_001_Tree_Group_01', 54, -24, COPSE),
	Group('Area_002_Tree_Group_01', 34, -30),
	Group('Area_002_Tree_Group_02', -78, 30),
	Group('Area_002_Tree_Group_03', -68, -31, ROW),
	Group('Area_002_Tree_Group_04', -75, -31, ROW),
	Group('Area_002_Tree_Group_05', -82, -31, ROW),
	Group('Area_002_Tree_Group_06', -80, -20),
	Group('Area_002_Tree_Group_07', -66, 41),
	Group('Area_003_Tree_Group_01', 0, -58.5),
	Group('Area_003_Tree_Group_02', -28, -60.2, LINE),
	Group('Area_003_Tree_Group_01_ForestArea_Switch_01', -67, -59),
	Group('Area_003_Tree_Group_01_ForestArea_Switch_02', -83.4, -57.6, { {0.6, -2.6}, {-0.6, 0}, {0.4, 2.8} }),
}
places.rocks = {
	Group('Area_001_Stone_Group_01', 70, -24),
	Group('Area_001_Stone_Group_02', 91, 16),
	Group('Area_002_Stone_Group_01', 0, -12),
	Group('Area_002_Stone_Group_02', -32, 30),
	Group('Area_002_Stone_Group_03', -80, 41),
	Group('Area_003_Stone_Group_01', -44, -46),
	Group('Area_003_Stone_Group_02', -57, -60),
	Group('Area_003_Stone_Group_03', 37, -46),
	Group('Area_003_Stone_Group_01_Switch_01', -50, -59),
}
places.rocks[#places.rocks].comesAndGoes = true -- the rockfall before the mine

places.pasture = {{82.6, -4}, {80, -4}, {80, -28}, {95.8, -28}, {95.8, -4}, {85.4, -4}} -- its fence

-- Circles {x, z, radius} that stay free of grass, so that one sees what there is to do.
places.clearings = {}
local function Clear(place, radius) table.insert(places.clearings, {place[1], place[2], radius}) end
for _, place in ipairs { places.well, places.pump, places.heap } do Clear(place, 3.4) end
for _, box in ipairs { {46, -3}, {50, -3}, {38, -3} } do Clear(box, 3) end -- for shipping, for letters, and the stall
for _, groups in ipairs { places.trees, places.rocks } do
	for _, group in ipairs(groups) do
		for _, place in ipairs(group) do Clear(place, 2.4) end
	end
end
for _, colony in ipairs(Include 'tables/shared/Colonies') do Clear({colony.position[1], colony.position[3]}, 2) end

return places

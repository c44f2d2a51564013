-- The trees that can be felled and the rocks that can be broken. A group's children only mark places; their order
-- is saved with the game.
local land = Include 'village/Kit'
local s = Include 'models/parts/Simple'

local TRIANGLE = { {-1.9, -1.1}, {1.9, -0.9}, {0.1, 2} }
local ROW = { {0, -3.4}, {0, 0}, {0, 3.4} }
local COPSE = { {-3.6, -1.7}, {0, -2.2}, {3.7, -1.5}, {-3.2, 1.9}, {0.3, 1.6}, {3.8, 2.2} }

local function Group(Controller, key, x, z, places, spread, more)
	return Object(key) { Controller { group = key }, more or {}, s.Times(#places, function(i)
		return Object 'Place' { position = land.On(x + places[i][1] * spread, z + places[i][2] * spread), rotation = {0, (x + i * 137) % 360, 0} }
	end) }
end
local function Trees(key, x, z, places) return Group(TreeGroupController, key, x, z, places or TRIANGLE, 1) end
local function Rocks(key, x, z, more) return Group(StoneGroupController, key, x, z, TRIANGLE, 0.85, more) end

return {
	Trees('Area_001_Tree_Group_01', 54, -24, COPSE),
	Trees('Area_002_Tree_Group_01', 34, -30), Trees('Area_002_Tree_Group_02', -78, 30),
	Trees('Area_002_Tree_Group_03', -68, -31, ROW), Trees('Area_002_Tree_Group_04', -75, -31, ROW), Trees('Area_002_Tree_Group_05', -82, -31, ROW),
	Trees('Area_002_Tree_Group_06', -80, -20), Trees('Area_002_Tree_Group_07', -66, 41),
	Trees('Area_003_Tree_Group_01', 0, -61), Trees('Area_003_Tree_Group_02', -28, -62),
	Trees('Area_003_Tree_Group_01_ForestArea_Switch_01', -67, -59), Trees('Area_003_Tree_Group_01_ForestArea_Switch_02', -83, -60),

	Rocks('Area_001_Stone_Group_01', 70, -24), Rocks('Area_001_Stone_Group_02', 91, 16),
	Rocks('Area_002_Stone_Group_01', 0, -12), Rocks('Area_002_Stone_Group_02', -32, 30), Rocks('Area_002_Stone_Group_03', -80, 41),
	Rocks('Area_003_Stone_Group_01', -44, -46), Rocks('Area_003_Stone_Group_02', -57, -60), Rocks('Area_003_Stone_Group_03', 37, -46),
	Rocks('Area_003_Stone_Group_01_Switch_01', -50, -59, Placement { id = 'Area_003_Stone_Group_01_Switch_01' }),
}

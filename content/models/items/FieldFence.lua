-- The player's fences, a tile long. Item_Mtl_02_09 is a rail along x and Item_Mtl_02_10 a lone corner post.
-- FC_0n_01 is a post with stubs towards its neighbours: none, one, two at an angle, three, four, two opposite.
local key = ...
local c = Include 'style/Palette'

local function Timber(size, at)
	return Box {
		size = size, at = at, round = 0.025, color = c.Wood, topColor = c.WoodLight,
		material = 'Assets/materials/Fence.lua',
	}
end

-- Rails from the middle of the tile to its edge at -x, turned by `yaw`.
local function Stub(yaw)
	return Group {
		turn = {0, yaw, 0},
		Timber({0.52, 0.1, 0.06}, {-0.25, 0.26, 0}),
		Timber({0.52, 0.1, 0.06}, {-0.25, 0.52, 0}),
	}
end

local stubs = { {}, {0}, {0, 90}, {0, 90, 180}, {0, 90, 180, 270}, {0, 180} }
local isRail = key == 'Item_Mtl_02_09'
local shapes = isRail and { Timber({0.11, 0.68, 0.11}, {-0.27, 0.32, 0}), Timber({0.11, 0.68, 0.11}, {0.27, 0.32, 0}) }
	or { Timber({0.2, 0.86, 0.2}, {0, 0.41, 0}) }
for _, yaw in ipairs(stubs[isRail and 6 or tonumber(key:match '^FC_0(%d)' or 1)]) do shapes[#shapes + 1] = Stub(yaw) end

-- Deep enough that whoever stands against it with a pad means this tile, a metre ahead, and not the one behind.
local size = {isRail and 1 or 0.5, 0.8, 0.5}
Object(key) {
	layer = 'StageObject',
	MeshRenderer { mesh = Shapes(shapes) },
	BoxCollider { size = size, center = {0, 0.4, 0} },
	NavMeshObstacle { form = 'Box', size = size, center = {0, 0.4, 0} },
}

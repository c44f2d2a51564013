-- Each scene is a file named as its key. A navigation mesh of the same name belongs to it.
local unlisted = { Dummy = true, Boot = true, PlayerScene = true, BackgroundArea = true, Title_BackGround = true }
local meshes = { MineRoot = 'Mine' }

for key in pairs(Scene) do
	Row(key) {
		fileName = key, ApproveChange = not unlisted[key],
		navmesh_data = rawget(NavMeshData, meshes[key] or key) or 0,
	}
end

-- Each scene is a file named as its key. A navigation mesh of the same name belongs to it; the mine makes its own.
local unlisted = {
	TestField_CropModel = true, GrassTester = true, Dummy = true, Boot = true,
	PlayerScene = true, BackgroundArea = true, Title_BackGround = true,
}

for key in pairs(Scene) do
	Row(key) {
		fileName = key, ApproveChange = not unlisted[key],
		navmesh_data = rawget(NavMeshData, key) or 0,
	}
end

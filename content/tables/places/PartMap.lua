local FIELD, ROOM, MINE = 1, 2, 3

-- The only cell of the field's grid. All others stand alone.
Row 'Area_001' {
	sceneID = 'Area_001', partMapType = FIELD, isSingle = false,
	PartMapSettings = 'Settings_Default', grassDataSet = 'Area_001',
}
Row 'BackGroundArea' { sceneID = 'BackgroundArea', partMapType = FIELD }
Row 'MineRoot' { sceneID = 'MineRoot', partMapType = MINE }
for i = 1, 3 do
	local key = 'Tournament_0' .. i
	Row(key) { sceneID = key, partMapType = FIELD }
end
Row 'TestField_CropModel' { sceneID = 'TestField_CropModel', partMapType = FIELD }
Row 'TestGrass' { sceneID = 'GrassTester', partMapType = FIELD }

-- The rooms bear their scenes' names.
for key, uid in pairs(PartMap) do
	if uid >= 5000 and uid < 6000 then
		Row(key) { sceneID = key, partMapType = ROOM }
	end
end

local FIELD, ROOM, MINE = 1, 2, 3

Row 'Area_001' {
	sceneID = 'Area_001', partMapType = FIELD, PartMapSettings = 'Settings_Common', grassDataSet = 'Area_001',
}
Row 'MineRoot' { sceneID = 'MineRoot', partMapType = MINE, isSingle = true, PartMapSettings = 'Settings_Room' }
for i = 1, 3 do
	local key = 'Tournament_0' .. i
	Row(key) { sceneID = key, partMapType = FIELD, isSingle = true, PartMapSettings = 'Settings_Room' }
end

-- The rooms bear their scenes' names.
for key, uid in pairs(PartMap) do
	if uid >= 5000 and uid < 6000 then
		Row(key) { sceneID = key, partMapType = ROOM, isSingle = true, PartMapSettings = 'Settings_Room' }
	end
end

for key, row in pairs(MineAssetPath) do
	if row > 0 then
		Row(key) { assetName = 'Assets/models/mine/' .. key .. '.prefab' }
	end
end

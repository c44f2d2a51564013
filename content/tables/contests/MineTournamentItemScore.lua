for key in pairs(MineTournamentItemScore) do
	local item = key:match '^Score_(.+)'
	Row(key) {
		itemId = item == 'Stone' and 'Mtl_00_01' or item, score = item == 'Stone' and 1 or 4 * tonumber(item:sub(-2)),
	}
end

for ore = 1, 8 do
	Row('Score_Mtl_00_0' .. ore) { itemId = 'Mtl_00_0' .. ore }
end

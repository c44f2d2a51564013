for level = 1, 3 do
	local key = 'SP_01_0' .. level
	Row(key) { item = key, category = 'Sprinkler', range = 'Lv' .. level, effect = 'EF_SPRINKLER_0' .. level }
end

Row 'Mtl_02_09' { item = 'Mtl_02_09', category = 'Fence', fence_type = 'Rail' }
Row 'Mtl_02_10' { item = 'Mtl_02_10', category = 'Fence', fence_type = 'CornerPost', fence_model = 'FC_02_01' }

for level = 1, 3 do
	local key = 'SP_01_0' .. level
	Row(key) { item = key, category = 'Sprinkler', range = 'Lv' .. level, effect = 'EF_SPRINKLER_0' .. level }
end

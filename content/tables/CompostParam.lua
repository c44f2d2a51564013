for level = 1, 3 do
	local key = 'Compost_0' .. level
	Row(key) { item = key, lv = level }
end

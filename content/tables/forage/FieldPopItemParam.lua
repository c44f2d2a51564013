for key, row in pairs(FieldPopItemParam) do
	if row > 0 then
		Row(key) { item_id = key, popInterval = 2, popMaxDays = 5 }
	end
end

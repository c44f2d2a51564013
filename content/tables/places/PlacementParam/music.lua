-- The volumes of the field's music come and go with the seasons.
for season, name in ipairs { 'Spring', 'Summer', 'Autumn', 'Winter' } do
	for _, place in ipairs { '', 'Mt_', 'God_fountain_' } do
		Row('LocalAreaWall_' .. place .. name) { condition = { {
			type = 'Season', param0 = season - 1, param1 = -1, param2 = -1,
		} } }
	end
end

for key in pairs(ScheduleInfo) do
	local icon = key == 'Child' and 'Kid_01' or 'None'
	for _, name in ipairs { key .. '_01', key .. '_01_01', 'Ch_' .. key .. '_01_01' } do
		if rawget(MapIconNpc, name) then icon = name end
	end
	Row(key) { iconId = icon }
end

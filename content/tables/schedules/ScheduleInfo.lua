local people, days = Include 'people/All', Include 'people/village/Days'

for key in pairs(ScheduleInfo) do
	local icon = key == 'Child' and 'Kid_01' or 'None'
	for _, name in ipairs { key .. '_01', key .. '_01_01', 'Ch_' .. key .. '_01_01' } do
		if rawget(MapIconNpc, name) then icon = name end
	end
	local person, candidates = people[key], {}
	for i, day in ipairs(person and person.home and days.Of(person).days or {}) do candidates[i] = day.uid end
	Row(key) { iconId = icon, schedule_condition_list = candidates }
end

local days = Include 'people/village/Days'

Row 'None' {}
for _, person in ipairs(Include('people/All').Scheduled) do
	for _, day in ipairs(days.Of(person).days) do
		local steps = {}
		for i, step in ipairs(day.steps) do
			steps[i] = {
				hour_s = step.from, hour_e = step.till, idx_s = step.first, idx_e = step.last, speed = days.SPEED,
				house_id_exit = step.leaves, house_id = step.place.house,
			}
		end
		Row(day.uid) { light_off_s = days.NIGHT, light_off_e = days.MORNING, Schedule = steps }
	end
end

local days = Include 'people/village/Days'

Row 'None' {}
for _, person in ipairs(Include('people/All').Scheduled) do
	for _, day in ipairs(days.Of(person).days) do
		Row(day.uid) { schedule = day.uid, condition = day.conditions, debug_comment = person.id }
	end
end

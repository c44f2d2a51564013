local days = Include 'people/village/Days'

Row 'None' {}
for _, person in ipairs(Include 'people/All') do
	for _, day in ipairs(person.home and days.Of(person).days or {}) do
		Row(day.uid) { schedule = day.uid, condition = day.conditions, debug_comment = person.id }
	end
end

local days = Include 'people/village/Days'

local function Resolved(conditions)
	local resolved = {}
	for i, condition in ipairs(conditions) do
		resolved[i] = not condition.contest and condition or {
			type = 'ValidCalenderSchedule', param0 = CalenderScheduleParam[condition.contest], param1 = -1, param2 = -1,
		}
	end
	return resolved
end

Row 'None' {}
for _, person in ipairs(Include('people/All').Scheduled) do
	for _, day in ipairs(days.Of(person).days) do
		Row(day.uid) { schedule = day.uid, condition = Resolved(day.conditions), debug_comment = person.id }
	end
end

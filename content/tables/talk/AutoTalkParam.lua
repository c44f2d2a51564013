-- Everybody's balloons, in the row of their number.
local people = Include 'people/All'

Row 'None' {}
for _, person in ipairs(people) do
	local lines = {}
	for i in ipairs(person.balloons) do lines[i] = people.Label(person, 'BALLOON' .. i) end
	Row(person.number) { auto_talk_type = 'AlwaysRandom', disp_distance = 2.8, mes_id = lines, offset_y = 0.3 }
end

local people = Include 'people/All'

for _, person in ipairs(people) do
	for i, balloon in ipairs(person.balloons) do Text(people.Label(person, 'BALLOON' .. i))(balloon) end
end

Row 'None' {}
for _, person in ipairs(Include 'people/All') do
	local rows, always = {}, 10 * person.number
	for row = 1, #person.balloons - 3 do rows[row] = always + row end
	table.insert(rows, always)
	Row(person.number) { auto_talk = rows }
end

Row 'None' {}
for _, person in ipairs(Include 'people/All') do Row(person.number) { auto_talk = { person.number } } end

local people = Include 'people/All'

for _, person in ipairs(people) do Text(people.Label(person, 'NAME'))(person.name) end
Text(people.Label(people.Child, 'NAME'))(people.Child.name)
Text 'NAME_Tripper' { 'Tripper', 'Ausflugsgast' }

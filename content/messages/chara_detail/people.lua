-- People's pages in the notes, and their answers to presents.
local people = Include 'people/All'

local function Texts(person)
	local function Write(what, text) Text(people.Label(person, what))(text) end
	Write('ABOUT', person.about)
	if person.aboutLater then Write('ABOUT_LATER', { person.aboutLater[1], person.aboutLater[2] }) end
	Write('THANKS', person.thanks)
	Write('DELIGHT1', person.delight[1])
	Write('DELIGHT2', person.delight[2])
	Write('TWICE', person.twice)
end

for _, person in ipairs(people) do
	if person.about then Texts(person) end
end
Texts(people.Child)

Text 'NOTES_NOBODY' { 'You haven’t met anybody yet.', 'Du hast noch niemanden kennengelernt.' }
Text 'NOTES_BORN' { 'Birthday', 'Geburtstag' }
Text 'NOTES_LIKES' { 'Likes', 'Mag' }

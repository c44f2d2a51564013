-- Where the story leads from its third chapter on.
local v, beats, people = require 'shared/Village', require 'shared/Beats', Include 'people/All'

local BALLOON_HEIGHT = 2.4 -- metres

for _, spot in ipairs(beats.Spots) do
	if spot.person then
		local person = people[spot.person]
		local x, z = table.unpack(person.stands or {})
		Row(spot.key) { character_ID = person.character, chara_name = spot.person, x = x, z = z }
	else
		local x, z = table.unpack(spot.at)
		Row(spot.key) { x = x, z = z, balloon_x = x, balloon_y = v.LevelAt(x, z) + BALLOON_HEIGHT, balloon_z = z }
	end
end
for _, asked in ipairs(beats.Asked) do
	Row(('Todo_Ch10_01_%02d'):format(asked.number)) {
		character_ID = people[asked.name].character, chara_name = asked.name, link_request = 1,
	}
end

-- The events with which villagers begin requests. The map marks whoever could begin one now.
local requests, tags, characters = Include 'requests/All', {}, {}

for tag in pairs(requests.clients) do table.insert(tags, tag) end
table.sort(tags)
for _, tag in ipairs(tags) do
	table.insert(characters, { character = requests.clients[tag].character, events = requests.OffersOf(tag) })
end
table.insert(characters, { character = 'ChildhoodFriend_Male', events = requests.OffersOf 'Chf' })

NpcQuestStartEventListData { characters = characters }

-- The gates of the festivals' guests. Their figures are called GuestPell and so on.
local festivals, people, v = Include 'festivals/All', Include 'people/All', Include 'tables/shared/Village'
local PASTIMES = { 'Idoling_W', 'Think', 'Idoling_M' }

local function Guest(festival, name, number)
	local x, z, yaw = table.unpack(festival.guests[name])
	local events = { { event = festival.events.Talk, distance = 2.1 } }
	if name == festival.host then table.insert(events, { event = festival.ceremony, distance = 2.1, priority = 1 }) end
	return Object 'Gate' {
		position = {x, v.LevelAt(x, z), z},
		rotation = {0, yaw, 0},
		CharacterGate {
			character = people[name].character, objectName = 'Guest' .. name,
			tree = PASTIMES[number % #PASTIMES + 1], events = events,
			receiptNPC = true,
			placement = festival.uid + festivals.Placements[name == 'Paloma' and 'WithPaloma' or 'UnderWay'],
		},
		NavMeshObstacle { form = 'Box', center = {0, 0.5, 0}, size = {0.4, 1, 0.4} },
	}
end

local guests = {}
for _, festival in ipairs(festivals) do
	for number, name in ipairs(festivals.Guests(festival)) do table.insert(guests, Guest(festival, name, number)) end
end
return Object 'FestivalGuests' { guests }

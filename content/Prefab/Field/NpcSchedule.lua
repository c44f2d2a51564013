-- Everybody out of doors. Those with a house have a controller, a track of their own and a gate.
local people, days = Include 'people/All', Include 'people/village/Days'

-- Where the land lies lower than its level, one walks on a bridge or the jetty.
local function OnGround(x, z)
	local ground, level = GroundAt('Assets/village/Land.lua', x, z), Include('tables/shared/Village').LevelAt(x, z)
	return { x, ground < 0.5 and level or ground, z }
end

local function Track(person)
	local points = {}
	for i, point in ipairs(days.Of(person).track) do
		points[i] = { at = OnGround(point[1], point[2]) }
	end
	return Object 'Track' { PathTrack { points = points } }
end

local villagers = {}
for _, person in ipairs(people) do
	if person.home then
		table.insert(villagers, Object(person.id .. 'Schedule') {
			CharaScheduleController { schedule = person.key, track = 'Track', gate = 'Gate' },
			Track(person), people.Carried(person),
			Object 'Gate' { CharacterGate { character = person.character, schedule = person.key, objectName = person.id,
				tree = 'ScheduleAI_' .. person.numbered, autoTalkGroup = person.number } },
		})
	end
end

-- The player's child joins them when it has grown.
local child = Object 'Family' {
	FamilyManagerField { schedule = 'ChildSchedule' },
	Object 'ChildSchedule' {
		active = false,
		CharaScheduleController { schedule = 'Child', track = 'Track', gate = 'Gate' },
		Track(people.Child),
		Object 'Gate' {
			CharacterGate { character = 'Kid_M_03_01', schedule = 'Child', objectName = 'Child', tree = 'ScheduleAI_Child_01' },
		},
	},
}

local seats = {}
for name, place in pairs(Include 'people/village/Places') do
	local seat = place.seat
	if seat then
		table.insert(seats, Object(name .. 'Seat') { position = OnGround(seat[1], seat[2]), rotation = {0, seat[3], 0} })
	end
end

Object 'NpcSchedule' { villagers, child, seats, Include 'people/village/Visitors', Include 'festivals/Guests' }

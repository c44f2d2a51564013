-- What sets the story's scenes off in the village, where it isn't a talk. Their conditions stand in their rows.
local v, beats = Include 'tables/shared/Village', Include 'tables/shared/Beats'

local function Events(uids, collider)
	local events = {}
	for i, uid in ipairs(uids) do events[i] = { event = uid, collider = collider } end
	return EventController { events = events }
end

local function Volume(name, x, z, width, depth, uids)
	return Object(name) { position = {x, v.LevelAt(x, z), z}, layer = 'IgnoreRaycast',
		BoxCollider { trigger = true, center = {0, 1, 0}, size = {width, 3, depth} }, Events(uids, '.') }
end

local ofBeats = { Object 'Mornings' { Events(beats.Unplaced) } }
for _, beat in ipairs(beats) do
	local place = beat.place
	if place then
		table.insert(ofBeats, Volume('Beat' .. beat.event, place[1], place[2], place[3], place[4], { beat.event }))
	end
end

return Object 'Story' {
	-- On arriving, and after other events.
	Events { 1000, 1002, 1007, 1006, 1003, 1004, 2001, 2101, 10005 },
	Include 'story/Skies',
	Volume('AtTheField', 52, 7, 13, 9, { 1001 }),
	Volume('OnTheSquare', -44, -3, 26, 14, { 1008 }),
	Volume('AtTheGate', 40, 0, 6, 8, { 1005 }),
	Volume('AtTheInkwell', 28, -55, 18, 14, { 2004 }),
	ofBeats,
}

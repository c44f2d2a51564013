-- One Coin, Some Conditions: the first day. Each scene needs the one before, and sets a flag so that it plays once.
local e, story = require 'shared/Events', require 'shared/Story'

local BEGUN, PULLED, WATERED, SHIPPED, STAMPED =
	408, story.Beat(1, 1), story.Beat(1, 2), story.Beat(1, 3), story.Beat(1, 4)
local HAS_FARM, SOWN, SAW_THE_GAP, FOUND_THE_FIELD = 400, 401, 403, 404
local PLANTED, WATERINGS, HARVESTED = 132, 133, 135 -- counted by the game
local ANY_GRADE = 1
local outdoors = e.In(PartMap.Area_001)

local function Scene(uid, Kind, event)
	event[1], event.can_skip = 'Chapter01/' .. event[1], event.can_skip ~= false
	Row(uid) (Kind(event))
end

Scene(1000, e.Arriving, { 'Arrival', when = { e.Off(BEGUN) }, sets = { BEGUN, HAS_FARM } })
Scene(1001, e.Entering, {
	'AtTheField',
	when = { e.On(HAS_FARM), e.Off(FOUND_THE_FIELD, PULLED) },
	sets = { FOUND_THE_FIELD }, can_skip = false,
})
Scene(1002, e.Afterwards,
	{ 'Burgled', when = { e.On(HAS_FARM), e.Off(PULLED), e.AtLeast(HARVESTED, 6), outdoors }, sets = { PULLED } })
Scene(1007, e.Afterwards, {
	'SeedIsGone',
	when = {
		e.On(PULLED), e.Off(SOWN),
		e.Is('FlagLess', PLANTED, 5),
		e.Is('ItemNumLess', ItemParam.Seed_Tnp_01, 0),
		outdoors,
	},
})
Scene(1006, e.Afterwards,
	{ 'DryCan', when = { e.On(PULLED), e.Off(SOWN), e.AtLeast(PLANTED, 6), outdoors }, sets = { SOWN } })
Scene(1003, e.Afterwards,
	{ 'Inspection', when = { e.On(SOWN), e.Off(WATERED), e.AtLeast(WATERINGS, 6), outdoors }, sets = { WATERED } })
Scene(1004, e.Afterwards, {
	'Shipped',
	when = { e.On(WATERED), e.Off(SHIPPED), e.Is('ItemNumLess', ItemParam.CropLv1_Tnp_01, 1, ANY_GRADE), outdoors },
	sets = { SHIPPED },
})
Scene(1008, e.Entering, { 'TheStamp', when = { e.On(SHIPPED), e.Off(STAMPED) }, sets = { STAMPED } })
Scene(1005, e.Entering,
	{ 'TheGap', when = { e.On(STAMPED), e.Off(SAW_THE_GAP, story.Chapter(1)) }, sets = { SAW_THE_GAP } })
Scene(1201, e.Touch, { 'Reminder', name = 'ACTION_TALK', when = { e.On(HAS_FARM), e.Off(STAMPED) }, can_skip = false })

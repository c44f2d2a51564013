-- The Last Line: the debt is read out, and the Night Office moves in.
local e, story = require 'shared/Events', require 'shared/Story'

local FELLED, ASKED_ALL, BRIDGED, UNPACKED = story.Beat(2, 1), story.Beat(2, 2), story.Beat(2, 3), story.Beat(2, 4)
local READ_OUT, ASKING, WOOD_WANTED = 405, 406, 407
local outdoors = e.In(PartMap.Area_001)

local function Scene(uid, Kind, event)
	event[1], event.can_skip = 'Chapter02/' .. event[1], event.can_skip ~= false
	if Kind == e.Touch then event.name, event.ride = 'ACTION_TALK', 2 end
	Row(uid) (Kind(event))
end

Scene(2001, e.Arriving,
	{ 'TheLastLine', when = { e.On(story.Beat(1, 5)), e.Off(READ_OUT), outdoors }, sets = { READ_OUT } })
Scene(2101, e.Afterwards,
	{ 'TheDesk', when = { e.On(READ_OUT), e.Off(FELLED), e.CanFinish 'Que_Ch02_01', outdoors }, sets = { FELLED } })
Scene(2002, e.Touch, { 'TheThumb', when = { e.On(FELLED), e.Off(ASKING) }, sets = { ASKING } })
for _, person in ipairs(story.Asked) do
	Scene(person.event, e.Touch,
		{ 'WhatStars', when = { e.On(ASKING), e.Off(person.heard, ASKED_ALL) }, sets = { person.flag, person.heard }, can_skip = false })
end
Scene(2102, e.Touch, {
	'NobodyKnows',
	when = { e.On(ASKING), e.Off(ASKED_ALL), e.Is('GFlag1', GroupFlag.TodoGroup_CH02_01) },
	sets = { ASKED_ALL },
})
Scene(2003, e.Touch, { 'AnOffice', when = { e.On(ASKED_ALL), e.Off(WOOD_WANTED) }, sets = { WOOD_WANTED } })
Scene(2103, e.Touch, { 'Planks', when = { e.On(WOOD_WANTED), e.CanFinish 'Que_Ch02_03' }, can_skip = false })
Scene(2004, e.Entering, { 'EightBottles', when = { e.On(BRIDGED), e.Off(UNPACKED) } })

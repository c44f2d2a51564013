-- The beats of LuaScript/Modules/Chapters, with what their rows, texts and triggers have in common:
--
--	Requests   every lead and task: key, client, title, text, next (where it leads), and for a task its beat
--	Spots      where they lead, each { key of QuestTodoParam, person or at }
--	Offers     the events that villagers offer, by the key of their pattern
--	Unplaced   the events that come by themselves: in the morning, or as soon as a task is done
--	Asked      those whom a task has the player go round to
local e, story, people = Include 'tables/shared/Events', Include 'tables/shared/Story', Include 'people/All'
local Beats =
	Include 'LuaScript/Modules/Chapters/All' (function(name) return Include('LuaScript/Modules/Chapters/' .. name) end)
Beats.Requests, Beats.Spots, Beats.Offers, Beats.Unplaced, Beats.Asked = {}, {}, {}, {}, {}

local NEW_MORNING, DISMOUNTS = 409, 2
local HOUSE_DOOR, DESK, INKWELL = {54, -4.6}, {24, -56}, {28, -55, 18, 14}
local PATTERNS = {
	Eventide = 'np_god_01', Otto = 'np_dcj_01', Tick = 'cl_aut_01', Cross = 'cl_est_01', Blot = 'cl_vel_01',
}

local usualLeads = {
	morning = {
		at = HOUSE_DOOR, title = { 'See what tomorrow brings', 'Mal sehen, was morgen kommt' },
		text = { 'Nothing more will happen today. News comes to your door in the morning.',
			'Heute passiert nichts mehr. Neuigkeiten kommen morgens an deine Tür.' },
	},
	full = {
		at = DESK, title = { 'Fill a bottle with good days', 'Füll eine Flasche mit guten Tagen' },
		text = {
			'Talk to people, help them and ship your goods. The bottle fills overnight; when it is full, go to the Inkwell.',
			'Rede mit den Leuten, hilf ihnen und verschicke Waren. Die Flasche füllt sich über Nacht. Ist sie voll, geh zum Tintenfass.',
		},
	},
}

local bottleIsFull = {
	title = { 'Bottle full: to the Inkwell', 'Flasche voll: ab zum Tintenfass' },
	text = {
		'Mr Eventide has the cork ready. Climb Hill Road, and cross the rope bridge to the west.',
		'Herr Eventide hält schon den Korken bereit. Geh den Bergweg hoch und nach Westen über die Seilbrücke.',
	},
}

local function Offer(name, event)
	local pattern = 'Ev_Ptn_' .. (PATTERNS[name] or people[name].numbered)
	Beats.Offers[pattern] = Beats.Offers[pattern] or {}
	table.insert(Beats.Offers[pattern], event)
end

-- A chapter has ten rows for its spots; the tenth chapter lacks its sixth.
local spotsUsed = {}
local function Spot(chapter, where)
	local id = chapter .. (type(where) == 'string' and where or table.concat(where, '/'))
	if not Beats.Spots[id] then
		spotsUsed[chapter] = (spotsUsed[chapter] or 0) + 1
		local number = spotsUsed[chapter] + (chapter == 10 and spotsUsed[chapter] > 5 and 1 or 0)
		Beats.Spots[id] = {
			key = ('Todo_Que_Ch%02d_%02d'):format(chapter, number),
			[type(where) == 'string' and 'person' or 'at'] = where,
		}
		table.insert(Beats.Spots, Beats.Spots[id])
	end
	return Beats.Spots[id].key
end

local function AddLead(beat, key, lead)
	table.insert(Beats.Requests, {
		key = key, client = people[lead.client or beat.talk ~= 'Otto' and beat.talk or 'Eventide'],
		title = lead.title, text = lead.text,
		next = Spot(beat.chapter, lead.at or beat.talk or beat.place or usualLeads[beat.by].at),
	})
end

local function AddAsked(beat)
	local number = 0
	for name in beat.task.asks.who:gmatch '%S+' do
		number = number + 1
		local asked = {
			beat = beat, name = name, number = number, flag = beat.task.asks.firstFlag + number - 1,
			event = 1000 * beat.chapter + 200 + number,
		}
		table.insert(Beats.Asked, asked)
		Offer(name, asked.event)
	end
end

local function AddTask(beat)
	local task, receiver = beat.task, beat.task.to or beat.task[1]
	local work, moreWork = task.at and Spot(beat.chapter, task.at), task.alsoAt and Spot(beat.chapter, task.alsoAt)
	table.insert(Beats.Requests, {
		key = beat.taskKey, client = people[task[1]], title = task.title, text = task.text, beat = beat,
		work = work, moreWork = moreWork, next = task.atOnce and work or Spot(beat.chapter, receiver),
	})
	if task.atOnce then table.insert(Beats.Unplaced, beat.handInEvent) else Offer(receiver, beat.handInEvent) end
	if task.asks then AddAsked(beat) end
end

for _, beat in ipairs(Beats) do
	if beat.by == 'full' then beat.place = INKWELL end
	if beat.by == 'morning' then table.insert(Beats.Unplaced, beat.event) end
	if beat.talk then Offer(beat.talk, beat.event) end
	AddLead(beat, beat.leadKey, beat.lead or usualLeads[beat.by])
	if beat.fullKey then AddLead(beat, beat.fullKey, bottleIsFull) end
	if beat.task then AddTask(beat) end
end

-- Event rows

local function Scene(beat, script, Kind, when)
	local event = { ('Chapter%02d/%s'):format(beat.chapter, script), when = when, can_skip = true }
	if Kind == e.Touch then event.name, event.ride = 'ACTION_TALK', DISMOUNTS end
	return Kind(event)
end

local function Opening(beat)
	local isMorning = beat.by == 'morning'
	local when = { e.On(beat.before, isMorning and NEW_MORNING or nil), beat.task and e.CanStart(beat.taskKey) or nil }
	table.insert(when, e.Off(beat.flag))
	if isMorning then table.insert(when, e.In(PartMap.Area_001)) end
	if beat.by == 'full' then table.insert(when, story.BottleIsFull(beat.chapter - 3)) end
	if beat.hours then table.insert(when, e.Hours(table.unpack(beat.hours))) end
	if beat.counter then table.insert(when, e.Is('ElapsedDays', ElapsedDayFlag[beat.counter])) end
	if beat.festival then table.insert(when, e.On(Include('festivals/All')[beat.festival].flag)) end
	local row = Scene(beat, beat[1],
		isMorning and e.Arriving or (beat.talk or beat.festival) and e.Touch or e.Entering, when)
	row.enable_tournament = beat.festival and 'Fes_Start'
	return row
end

local function HandIn(beat)
	local task = beat.task
	return Scene(beat, task.handIn, task.atOnce and e.Afterwards or e.Touch,
		{ e.On(beat.before), e.CanFinish(beat.taskKey), task.atOnce and e.In(PartMap.Area_001) or nil })
end

local function Asking(asked)
	local beat = asked.beat
	local row = Scene(beat, beat.task.asks[1], e.Touch, { e.On(beat.task.asks.since), e.Off(asked.flag, beat.flag) })
	row.change_flag, row.can_skip = { { flag = asked.flag, value = 1 } }, false
	return row
end

-- The rows of a chapter's event list.
function Beats.WriteEvents(chapter)
	for _, beat in ipairs(Beats) do
		if beat.chapter == chapter then
			Row(beat.event) (Opening(beat))
			if beat.task then Row(beat.handInEvent) (HandIn(beat)) end
		end
	end
	for _, asked in ipairs(Beats.Asked) do
		if asked.beat.chapter == chapter then Row(asked.event) (Asking(asked)) end
	end
end

return Beats

-- Every festival has the same events, and one script that plays them all.
local e, story, festivals = require 'shared/Events', require 'shared/Story', Include 'festivals/All'

for _, festival in ipairs(festivals) do
	local from, till = table.unpack(festival.hours)

	local function Event(name, Kind, event)
		event[1], event.enable_tournament = 'Festivals/' .. festival.id, 'Fes_Start'
		Row(festival.events[name]) (Kind(event))
	end
	local function WhileOpen(...)
		return {
			e.On(story.Chapter(1)), e.Hours(from, till), festivals.Unless(festival, ...), festivals.Today(festival),
		}
	end
	local underWay = e.On(festival.flag)

	Event('Announce', e.ByTheClock,
		{ when = { e.In(PartMap.Area_001), table.unpack(WhileOpen(festivals.ANNOUNCED)) }, can_skip = true })
	Event('Join', e.Entering, { when = WhileOpen(), can_skip = true })
	Event('Talk', e.Touch, { when = { underWay }, name = 'ACTION_TALK' })
	Event('Leave', e.Entering, { when = { underWay } })
	Event('Close', e.ByTheClock, { when = { underWay, e.Hours(till, 25) } })
	Event('Travel', e.Arriving, { when = { underWay } })
end

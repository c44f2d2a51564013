-- Short ways to write the rows of the event lists:
--
--	Row 'Sleep' (Events.Touch { 'Daily/Sleep', name = 'ACTION_SLEEP', when = { Events.Off(12) }, sets = { 401 } })
--
-- The first entry is the script, if there is one; `when` holds conditions; `sets` names flags that are set at the
-- event's end. Other fields are the row's own.
local Events = {}

local function Kind(invocation, usual)
	return function(event)
		local row = { invocation_type = invocation, macro_path = event[1], condition = event.when, change_flag = {} }
		for i, flag in ipairs(event.sets or {}) do row.change_flag[i] = { flag = flag, value = 1 } end
		for field, value in pairs(usual) do row[field] = value end
		for field, value in pairs(event) do
			if field ~= 1 and field ~= 'when' and field ~= 'sets' then row[field] = value end
		end
		return row
	end
end

local STAYS_MOUNTED, DISMOUNTS = 1, 2

-- By what sets them off. All hide the HUD unless they say hide_ui = 0.
Events.Touch = Kind('TouchApproach', { hide_ui = 1 })
Events.Entering = Kind('TriggerEnter', { hide_ui = 1, ride = DISMOUNTS })
Events.Arriving = Kind('SceneLoaded', { hide_ui = 1, ride = DISMOUNTS })
Events.Afterwards = Kind('AfterEvent', { hide_ui = 1, ride = DISMOUNTS })
Events.ByTheClock = Kind('TimeChange', { hide_ui = 1, ride = DISMOUNTS })
Events.Getting = Kind('AddItem', { hide_ui = 1, ride = DISMOUNTS }) -- when a script tells that the player has got it
Events.Called = Kind('None', { hide_ui = 1, ride = STAYS_MOUNTED }) -- by code, or by another event

-- Conditions. `Is` stands for any kind; the others take up to three flags or places.
function Events.Is(kind, param0, param1, param2)
	return { type = kind, param0 = param0, param1 = param1, param2 = param2 }
end
function Events.On(...) return Events.Is('Flag1', ...) end
function Events.Off(...) return Events.Is('Flag0', ...) end
function Events.AtLeast(flag, count) return Events.Is('FlagGreater', flag, count) end
function Events.After(event) return Events.Is('AfterEvent', event or EventList.AfterEventAny) end
function Events.In(map, second, third) return Events.Is('Location', map, second or -1, third or -1) end
local function Window(from, till) return ((from - 1) * 100 + 59) * 10000 + till * 100 end -- without its ends
function Events.Hours(from, till) return Events.Is('TimeQuantum', Window(from, till)) end
function Events.OutsideHours(from, till) return Events.Is('TimeQuantum', Window(1, from), Window(till, 24)) end
function Events.CanFinish(request) return Events.Is('Quest', QuestParam[request]) end
function Events.CanStart(request) return Events.Is('QuestStart', QuestParam[request]) end

return Events

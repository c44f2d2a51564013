-- What sets off the remarks on a first egg, ore or fish, on each map where there is something to find.
local events, finds = {}, Include 'LuaScript/Modules/FirstFinds'
for _, find in ipairs(finds) do
	table.insert(events, { event = find.event })
	table.insert(events, { event = find.event + finds.NOTICING })
end
return Object 'FirstFinds' { EventController { events = events } }

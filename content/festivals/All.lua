-- The four festivals, and Ladle Night, which is one too. A festival's file gives:
--
--   season, hours   from 1; the hours of its day between which one can join. Ladle Night has no season.
--   ground          the middle, x and z, then its width and depth: walking in joins the festival, walking out leaves it
--   sign            x and z of its sign on the map: a free place of the ground, to which the map lets one walk
--   decor           pieces of models/scenery, each { name, x, z, yaw }, that stand there all day
--   unspent         more of them, that are gone once the opening scene calls festival.Spend()
--   lit             more of them, that are there only while the player is
--   music, sounds   rows of SoundFile
--   guests          by name: x, z, and the yaw that they face
--
-- The opening scenes and the guests' lines are in LuaScript/Festivals/.
-- Their flags and the uids of their events are in LuaScript/Modules/FestivalEvents, for the script reads those too.
local festivals = Include 'LuaScript/Modules/FestivalEvents'

-- What stands on the ground counts from the festival's uid. Its area of music has that one itself.
festivals.Placements = { Today = 1, UnderWay = 2, WithPaloma = 3, Unspent = 4 }

for _, festival in ipairs(festivals) do
	for field, value in pairs(Include('festivals/' .. festival.id)) do festival[field] = value end
	festivals[festival.id] = festival
end

-- The condition for its day. Ladle Night is on its date or any later one that has no other evening's festival.
function festivals.Today(festival)
	local e, calendar = Include 'tables/shared/Events', CalenderScheduleParam
	if festival.season then
		return e.Is('ValidCalenderSchedule', calendar['Festival_0' .. festival.season - 1], -1, -1)
	end
	return e.Is('ElapsedDays', ElapsedDayFlag[festival.counter]),
		e.Is('InvalidCalenderSchedule', calendar.Festival_01, calendar.Festival_02, calendar.Festival_03)
end

-- A festival's flags, and any more, that keep it from beginning.
function festivals.Unless(festival, ...)
	return Include('tables/shared/Events').Off(festivals.CELEBRATING, festival.over or 0, ...)
end

-- The names of a festival's guests, always in the same order.
function festivals.Guests(festival)
	local names = {}
	for name in pairs(festival.guests) do table.insert(names, name) end
	table.sort(names)
	return names
end

return festivals

-- The four festivals, and Ladle Night, which is one too. A festival's file gives:
--
--   season, hours   from 1; the hours of its day between which one can join. Ladle Night has no season.
--   ground          the middle, x and z, then its width and depth: walking in joins the festival, walking out leaves it
--   decor           pieces of models/scenery, each { name, x, z, yaw }, that stand there all day
--   lit             more of them, that are there only while the player is
--   guests          by name: x, z, and the yaw that they face
--
-- The opening scenes and the guests' lines are in LuaScript/Festivals/.
local festivals = { DAY = 24, CELEBRATING = 630 } -- the flag is set during any of them

for number, file in ipairs { 'HatDay', 'BigBangSupper', 'TheWeighing', 'SnowNeighbours', 'LadleNight' } do
	local festival = Include('festivals/' .. file)
	festival.id, festival.number, festival.flag = file, number, 370 + number
	festivals[number], festivals[file] = festival, festival
end

-- The names of a festival's guests, always in the same order.
function festivals.Guests(festival)
	local names = {}
	for name in pairs(festival.guests) do table.insert(names, name) end
	table.sort(names)
	return names
end

return festivals

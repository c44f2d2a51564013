-- Made from shared/Actions.lua.
for number, way in ipairs((require 'shared/Actions').transitions) do
	Row(number) { next = way[1], conditions = { table.unpack(way, 2) } }
end

-- Made from shared/Actions.lua.
local Actions = require 'shared/Actions'

for number = 1, Actions.count do
	local state, ways = Actions.rows[number] or { 'None' }, {}
	for i = 2, #state do ways[i - 1] = Actions.numberOf[state[i]] end
	Row(number) { action_state = state[1], transition = ways }
end

-- In every house it stands against the wall on the bed's side.
local Plan = Include 'village/rooms/HomePlan'

return function(key)
	local place = Plan(key).mixer
	return Copy 'Assets/models/machines/FertilizerMachine.lua' { position = {place[1], 0, place[2]} }
end

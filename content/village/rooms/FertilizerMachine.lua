-- In every house it stands against the wall on the bed's side.
local Plan = Include 'village/rooms/HomePlan'

return function(key)
	return Copy 'Assets/models/machines/FertilizerMachine.lua' { position = {
		Plan(key).mixer[1], 0, Plan(key).mixer[2],
	} }
end

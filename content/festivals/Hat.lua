-- A garden hat of that number, on the head of a gate's character, or else of the player.
return function(number, gate)
	return Object 'HatWearer' {
		WornHat { hat = 'Hat', gate = gate },
		Object 'Hat' {
			active = false,
			Copy(('Assets/models/scenery/GardenHat_%d.lua'):format(number)) {
				position = {0, 0.42, -0.03}, rotation = {-14, 0, 0},
			},
		},
	}
end

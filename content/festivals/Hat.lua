-- The player's garden hat. Everybody else's belongs to their figure (models/people/kit/GardenHat.lua).
return Object 'HatWearer' {
	WornHat { hat = 'Hat' },
	Object 'Hat' {
		active = false,
		Copy 'Assets/models/scenery/GardenHat_1.lua' { position = {0, 0.42, -0.03}, rotation = {-14, 0, 0} },
	},
}

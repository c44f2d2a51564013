-- The steam that a machine's clips let off at a place. It gives components and a part for the animator's object.
local look = Include 'effects/Looks'

return function(position, color)
	return {
		SteamVent { steam = 'Steam', clouds = 2 },
		Object 'Steam' {
			position = position,
			look.Dust {
				loop = true, bursts = {}, life = {0.9, 1.3}, speed = {0.5, 0.8}, angle = 14, radius = 0.03,
				turbulence = 0.12, color = color .. 'A0', endColor = color .. '00',
			},
		},
	}
end

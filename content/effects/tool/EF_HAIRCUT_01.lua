-- Tufts of wool fly from the shears.
local look = Include 'effects/Looks'
Object 'EF_HAIRCUT_01' {
	Object 'Wool' {
		position = {0, 0.75, 0},
		look.Dust {
			bursts = {{ count = 10 }}, life = {0.7, 1.1}, speed = {1, 1.8}, size = {0.1, 0.17}, angle = 60,
			radius = 0.25, gravity = 0.25, color = '#FFFDF6', endColor = '#F6EEDC',
			sizeOverLife = {{0, 1}, {0.7, 1}, {1, 0}},
		},
	},
}

-- A column of night and stars, for as long as the clerk takes to come or go.
local look = Include 'effects/Looks'
Object 'EF_GODAPPEAR_01' {
	look.Sparkles {
		loop = true, rate = 45, bursts = {}, shape = 'Cone', angle = 2, radius = 0.55, speed = {1.2, 2.4},
		life = {0.9, 1.4}, size = {0.1, 0.24},
	},
	Object 'Night' {
		look.Dust {
			loop = true, rate = 16, bursts = {}, angle = 3, radius = 0.35, speed = {1, 2}, life = {1, 1.4},
			size = {0.5, 0.8}, color = '#4A55A060', endColor = '#7F8FD000',
		},
	},
}

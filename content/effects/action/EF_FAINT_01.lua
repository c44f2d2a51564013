-- Stars about a head that has had a knock.
local look = Include 'effects/Looks'
Object 'EF_FAINT_01' {
	Object 'Stars' {
		position = {0, 1.55, 0},
		look.Sparkles {
			loop = true, rate = 12, bursts = {}, shape = 'Cone', angle = 88, radius = 0.3, speed = {0.1, 0.2},
			size = {0.14, 0.22},
		},
	},
}

-- Sparks gather round the clerk while he sees to a star.
local look = Include 'effects/Looks'
Object 'EF_PRAYER_02' {
	Object 'Sparks' {
		position = {0, 1.3, 0},
		look.Sparkles { loop = true, rate = 26, bursts = {}, radius = 0.85, gravity = -0.08, size = {0.1, 0.24} },
	},
}

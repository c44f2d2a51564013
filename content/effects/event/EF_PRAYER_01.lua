-- Sparks gather round a moth that wishes.
local look = Include 'effects/Looks'
Object 'EF_PRAYER_01' {
	Object 'Sparks' {
		position = {0, 0.4, 0},
		look.Sparkles { loop = true, rate = 12, bursts = {}, radius = 0.4, gravity = -0.08 },
	},
}

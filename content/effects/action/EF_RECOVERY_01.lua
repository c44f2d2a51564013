-- Strength comes back, in green sparks that rise.
local look = Include 'effects/Looks'
Object 'EF_RECOVERY_01' {
	Object 'Sparks' {
		position = {0, 0.8, 0},
		look.Sparkles { radius = 0.45, gravity = -0.15, color = '#E4FFD0', endColor = '#8FD27A' },
	},
}

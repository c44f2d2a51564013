-- A handful of seed leaves the hand.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_SEED_01' {
	look.Crumbs {
		angle = 14, radius = 0.03, bursts = {{ count = 9 }}, size = {0.035, 0.05}, color = c.White, endColor = c.Sand,
	},
}

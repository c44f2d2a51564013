-- Herbicide leaves the hand.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_HERBICIDE_01' {
	look.Crumbs {
		angle = 14, radius = 0.03, bursts = {{ count = 22 }}, size = {0.025, 0.04}, color = c.Violet,
		endColor = c.Violet,
	},
}

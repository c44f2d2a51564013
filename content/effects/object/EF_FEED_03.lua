-- A helping of hay leaves a horn of the feed machine.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FEED_03' {
	look.Crumbs {
		bursts = {{ count = 22 }}, life = {0.45, 0.7}, speed = {4, 5.5}, angle = 9, radius = 0.05, gravity = 0.4,
		color = '#D9DC84', endColor = c.Wheat,
	},
	Object 'Smoke' { look.Dust { bursts = {{ count = 4 }}, angle = 30, color = '#FFFFFFB0' } },
}

-- And comes down in a trough.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FEED_04' {
	look.Dust { bursts = {{ time = 0.55, count = 5 }}, duration = 0.7, color = '#E9E3B0C0' },
	Object 'Hay' {
		position = {0, 1.7, 0},
		look.Crumbs {
			bursts = {{ count = 22 }}, life = {0.5, 0.62}, speed = {0, 0.3}, radius = 0.14, gravity = 1,
			color = '#D9DC84', endColor = c.Wheat,
		},
	},
}

-- Hay falls from the hand towards a trough.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FEED_01' {
	look.Crumbs {
		bursts = {{ count = 9 }, { time = 0.1, count = 9 }, { time = 0.2, count = 6 }},
		life = {0.45, 0.6}, speed = {0.1, 0.5}, size = {0.06, 0.11}, angle = 80, gravity = 0.6, color = '#D9DC84',
		endColor = c.Wheat,
	},
}

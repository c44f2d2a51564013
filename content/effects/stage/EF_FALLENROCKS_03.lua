-- A stone has landed.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FALLENROCKS_03' {
	look.Dust { bursts = {{ count = 16 }}, size = {0.35, 0.6}, speed = {0.8, 1.6}, angle = 85, radius = 0.4 },
	Object 'Shards' {
		look.Crumbs {
			color = c.Stone, endColor = c.StoneDark, bursts = {{ count = 20 }}, size = {0.1, 0.26}, speed = {2, 3.4},
			angle = 55,
		},
	},
}

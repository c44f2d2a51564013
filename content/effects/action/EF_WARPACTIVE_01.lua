-- A lantern is lit: a flash, and sparks that climb.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_WARPACTIVE_01' {
	look.Sparkles {
		bursts = {{ count = 10 }, { time = 0.2, count = 8 }, { time = 0.4, count = 6 }},
		life = {0.8, 1.3}, size = {0.14, 0.28}, gravity = -0.2,
	},
	Object 'Flash' {
		look.Dust {
			bursts = {{ count = 1 }}, speed = {0, 0}, radius = 0, size = {1.2, 1.2}, color = c.Gold,
			endColor = look.Clear(c.Gold), material = 'Assets/materials/Glint.lua',
		},
	},
}

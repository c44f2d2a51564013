-- A small stone falls apart.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_STONECRUSHING_02' {
	look.Crumbs {
		color = c.Stone, endColor = c.StoneDark, bursts = {{ count = 20 }}, size = {0.08, 0.18}, speed = {2, 3.6},
		life = {0.5, 0.8}, radius = 0.2,
	},
	Object 'Dust' { look.Dust { size = {0.3, 0.5}, radius = 0.3 } },
}

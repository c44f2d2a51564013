-- A middling stone falls apart.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_STONECRUSHING_03' {
	look.Crumbs {
		color = c.Stone, endColor = c.StoneDark, bursts = {{ count = 28 }}, size = {0.08, 0.22}, speed = {2, 3.6},
		life = {0.5, 0.8}, radius = 0.3,
	},
	Object 'Dust' { look.Dust { size = {0.3, 0.5}, radius = 0.4 } },
}

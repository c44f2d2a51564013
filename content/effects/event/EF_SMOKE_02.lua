-- The dust of a moth's wings, in which it comes and goes.
local look = Include 'effects/Looks'
Object 'EF_SMOKE_02' {
	look.Dust {
		bursts = {{ count = 14 }}, shape = 'Sphere', radius = 0.2, size = {0.2, 0.34}, color = '#E6DFF6E0',
		endColor = '#CFC6EC00',
	},
	Object 'Glitter' { look.Sparkles {} },
}

-- The dark that rises from a pit.
local look = Include 'effects/Looks'
Object 'EF_PITFALL_SHADOW' {
	look.Dust {
		bursts = {{ count = 14 }}, life = {1, 1.6}, size = {0.8, 1.3}, radius = 1.2, color = '#14101AB0',
		endColor = '#14101A00',
	},
}

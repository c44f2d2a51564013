-- Compost is spread over a field.
local look = Include 'effects/Looks'
Object 'EF_FIELD_IMP_A_01' {
	look.Dust {
		bursts = {{ count = 40 }, { time = 0.2, count = 30 }},
		shape = 'Box', box = {8, 0.1, 6}, size = {0.6, 1}, color = '#6E4B34B0', endColor = '#8A624200',
	},
	Object 'Sparkles' {
		look.Sparkles {
			bursts = {{ count = 30 }, { time = 0.25, count = 30 }},
			shape = 'Box', box = {8, 0.4, 6}, size = {0.25, 0.45},
		},
	},
}

-- A step into water.
local look = Include 'effects/Looks'
Object 'EF_SPLASH_01' {
	look.Drops {},
	Object 'Foam' {
		look.Dust {
			bursts = {{ count = 6 }}, size = {0.08, 0.13}, life = {0.3, 0.5}, color = '#EAF7F4B0',
			endColor = '#EAF7F400',
		},
	},
}

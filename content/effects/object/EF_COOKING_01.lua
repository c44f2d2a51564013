-- Steam above the pots.
local look = Include 'effects/Looks'
Object 'EF_COOKING_01' {
	look.Dust {
		loop = true, rate = 4, bursts = {}, life = {1.2, 1.8}, speed = {0.35, 0.55}, angle = 12, size = {0.1, 0.16},
		turbulence = 0.12, color = '#FFFFFF70', endColor = '#FFFFFF00',
	},
}

-- Compost of level 2 works in a field.
local look = Include 'effects/Looks'
Object 'EF_FIELD_A_02' {
	look.Sparkles {
		loop = true, bursts = {}, rate = 18, shape = 'Box', box = {8, 0.1, 6}, life = {1.2, 2}, speed = {0.05, 0.2},
		color = '#E4F6B0',
	},
}

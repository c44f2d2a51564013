-- Falls around the object's place, from above the trees, and splashes on the ground.
Object 'EF_RAIN_01' {
	ParticleSystem {
		rate = 220, life = {0.15, 0.3}, speed = 0, shape = 'Box', box = {18, 0.04, 18}, size = {0.06, 0.1},
		color = '#EAF7F4B0', endColor = '#EAF7F400', sizeOverLife = {{0, 0.4}, {1, 1.4}},
		material = 'Assets/materials/Puff.lua',
	},
	Object 'Drops' {
		position = {0, 9, 0},
		ParticleSystem {
			rate = 1100, life = {0.7, 0.8}, speed = {-12.5, -11.5}, shape = 'Box', box = {24, 1, 24},
			size = {0.018, 0.026}, stretch = 2, color = '#E6F3F8A0', endColor = '#E6F3F8A0',
			material = 'Assets/materials/Drop.lua',
		},
	},
}

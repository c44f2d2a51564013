-- Flakes that fly almost level, and drifts that blow along the ground.
Object 'SnowStorm' {
	position = {0, 4, -2},
	ParticleSystem {
		speed = {-0.6, 0.6}, shape = 'Box', box = {22, 7, 20}, turbulence = 1.3, size = {0.035, 0.07}, stretch = 0.3,
		maximum = 3000, opacityOverLife = {{0, 0}, {0.1, 1}, {0.85, 1}, {1, 0}},
		material = 'Assets/materials/Falling.lua',
	},
	Object 'Drifts' {
		position = {0, -3.4, 0},
		ParticleSystem {
			rate = 14, life = 2, speed = 0, shape = 'Box', box = {22, 0.8, 20}, drift = {-8, 0, 2.5}, size = {1, 1.8},
			color = '#FFFFFF30', endColor = '#FFFFFF30', opacityOverLife = {{0, 0}, {0.4, 1}, {1, 0}},
			material = 'Assets/materials/Mist.lua',
		},
	},
}

Object 'Snow' {
	position = {0, 5, -3},
	ParticleSystem {
		speed = {-0.25, 0.25}, shape = 'Box', box = {24, 9, 24}, turbulence = 0.35, size = {0.025, 0.06}, maximum = 2000,
		opacityOverLife = {{0, 0}, {0.1, 1}, {0.85, 1}, {1, 0}}, material = 'Assets/materials/Drop.lua',
	},
}

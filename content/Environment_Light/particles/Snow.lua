Object 'Snow' {
	position = {0, 4.5, -2},
	ParticleSystem {
		speed = {-0.25, 0.25}, shape = 'Box', box = {20, 8, 20}, turbulence = 0.35, size = {0.035, 0.075}, maximum = 3000,
		opacityOverLife = {{0, 0}, {0.1, 1}, {0.85, 1}, {1, 0}}, material = 'Assets/materials/Falling.lua',
	},
}

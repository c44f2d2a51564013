Object 'Petals' {
	position = {0, 4, -3},
	ParticleSystem {
		speed = 0, shape = 'Box', box = {24, 6, 22}, turbulence = 0.55, size = {0.08, 0.13}, rotation = {0, 360},
		spin = {-200, 200}, color = '#FFC4D6', endColor = '#FFEAF0',
		opacityOverLife = {{0, 0}, {0.08, 1}, {0.9, 1}, {1, 0}}, material = 'Assets/materials/FallingLeaf.lua',
	},
}

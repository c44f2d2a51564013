Object 'Leaves' {
	position = {0, 4, -3},
	ParticleSystem {
		speed = 0, shape = 'Box', box = {24, 6, 22}, turbulence = 0.75, size = {0.1, 0.16}, rotation = {0, 360},
		spin = {-240, 240}, color = '#F2B33D', endColor = '#C8502A',
		opacityOverLife = {{0, 0}, {0.08, 1}, {0.9, 1}, {1, 0}}, material = 'Assets/materials/FallingLeaf.lua',
	},
}

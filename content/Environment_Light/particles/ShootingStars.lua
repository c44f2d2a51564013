-- Far in the north, where only a camera that looks up sees them.
Object 'ShootingStars' {
	position = {0, 70, -170},
	ParticleSystem {
		life = {0.7, 1.1}, speed = 0, shape = 'Box', box = {220, 50, 10}, drift = {-70, -28, 0}, size = {0.3, 0.45},
		stretch = 0.6, color = '#FFFBE8', endColor = '#BFD4FF', opacityOverLife = {{0, 0}, {0.3, 1}, {1, 0}},
		material = 'Assets/materials/Glint.lua',
	},
}

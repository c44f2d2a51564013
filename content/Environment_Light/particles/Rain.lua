-- Streaks from above the roofs, and splashes on the ground. Like all weather it hangs a little north of the
-- player, where the camera looks.
Object 'Rain' {
	position = {0, 5, -1},
	ParticleSystem {
		life = 0.55, speed = 0, shape = 'Box', box = {19, 6, 19}, size = {0.018, 0.028}, stretch = 1.3, maximum = 2000,
		color = '#F4FAFFC0', endColor = '#F4FAFFC0', material = 'Assets/materials/Falling.lua',
	},
	Object 'Splashes' {
		position = {0, -4.93, 0},
		ParticleSystem {
			rate = 420, life = {0.15, 0.3}, speed = 0, shape = 'Box', box = {20, 0.04, 20}, size = {0.07, 0.12},
			color = '#FFFFFFD0', endColor = '#EAF7F400', sizeOverLife = {{0, 0.4}, {1, 1.4}},
			material = 'Assets/materials/Puff.lua',
		},
	},
}

-- Streaks from above the roofs, and splashes on the ground. Like all weather it hangs a little north of the
-- player, where the camera looks.
Object 'Rain' {
	position = {0, 5, -3},
	ParticleSystem {
		life = 0.6, speed = 0, shape = 'Box', box = {24, 6, 24}, size = {0.012, 0.02}, stretch = 2.4, maximum = 1200,
		color = '#E6F3F890', endColor = '#E6F3F890', material = 'Assets/materials/Drop.lua',
	},
	Object 'Splashes' { position = {0, -4.93, 0}, ParticleSystem {
		rate = 300, life = {0.15, 0.3}, speed = 0, shape = 'Box', box = {20, 0.04, 20}, size = {0.05, 0.09},
		color = '#EAF7F4A0', endColor = '#EAF7F400', sizeOverLife = {{0, 0.4}, {1, 1.4}}, material = 'Assets/materials/Puff.lua',
	} },
}

-- On the evenings of the Refund, spare starlight falls like petals.
-- It begins below the onlooker too, since in a scene that is the camera, some metres above the ground.
Object 'Starbloom' {
	position = {0, 1, -3},
	ParticleSystem {
		speed = 0, shape = 'Box', box = {24, 8, 22}, turbulence = 0.25, size = {0.16, 0.34}, spin = {-60, 60},
		color = '#FFF2B8', endColor = '#C9B2FF', sizeOverLife = {{0, 0}, {0.25, 1, 0, 0}, {1, 0}},
		material = 'Assets/materials/Sparkle.lua',
	},
}

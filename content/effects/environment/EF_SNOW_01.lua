-- Falls around the object's place.
Object 'EF_SNOW_01' {
	Object 'Flakes' {
		position = {0, 4.5, 0},
		ParticleSystem {
			rate = 130, life = {5, 7}, speed = 0, shape = 'Box', box = {24, 7, 24}, drift = {0.25, -0.9, 0},
			turbulence = 0.35, size = {0.03, 0.07}, opacityOverLife = {{0, 0}, {0.12, 1}, {0.85, 1}, {1, 0}},
			material = 'Assets/materials/Drop.lua',
		},
	},
}

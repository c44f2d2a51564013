-- Thin streaks that show the wind.
Object 'AirFlow' {
	position = {0, 1.8, -3},
	ParticleSystem {
		life = {0.9, 1.4}, speed = 0, shape = 'Box', box = {18, 2.6, 18}, turbulence = 0.5, stretch = 4,
		color = '#FFFFFF60', endColor = '#FFFFFF60', opacityOverLife = {{0, 0}, {0.4, 1}, {1, 0}},
		material = 'Assets/materials/Falling.lua',
	},
}

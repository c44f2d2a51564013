-- Slanting sheets of rain, spray along the ground, and leaves that the wind has torn off.
local c = Include 'style/Palette'

Object 'Storm' {
	position = {3, 5, -2},
	ParticleSystem {
		life = 0.55, speed = 0, shape = 'Box', box = {22, 6, 19}, drift = {-9, -14, 2.8}, size = {0.02, 0.032},
		stretch = 1.3,
		maximum = 1600, color = '#F4FAFFD0', endColor = '#F4FAFFD0', material = 'Assets/materials/Falling.lua',
	},
	Object 'Splashes' {
		position = {-3, -4.93, 0},
		ParticleSystem {
			rate = 600, life = {0.15, 0.3}, speed = 0, shape = 'Box', box = {20, 0.04, 20}, size = {0.08, 0.14},
			color = '#FFFFFFD0', endColor = '#EAF7F400', sizeOverLife = {{0, 0.4}, {1, 1.4}},
			material = 'Assets/materials/Puff.lua',
		},
	},
	Object 'Leaves' {
		position = {4, -3.4, 0},
		ParticleSystem {
			rate = 22, life = 2.2, speed = 0, shape = 'Box', box = {18, 3, 20}, drift = {-9, -0.5, 2.8},
			turbulence = 2.2, size = {0.1, 0.16}, rotation = {0, 360}, spin = {-700, 700}, color = c.Leaf,
			endColor = c.LeafDark, opacityOverLife = {{0, 0}, {0.1, 1}, {0.9, 1}, {1, 0}},
			material = 'Assets/materials/FallingLeaf.lua',
		},
	},
}

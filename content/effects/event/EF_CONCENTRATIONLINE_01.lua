-- Streaks fly apart before the camera that carries it, as if it were rushing towards what it looks at.
local look = Include 'effects/Looks'
Object 'EF_CONCENTRATIONLINE_01' {
	Object 'Streaks' {
		position = {0, 0, 3}, rotation = {-90, 0, 0},
		look.Drops {
			loop = true, rate = 160, bursts = {}, life = {0.35, 0.45}, speed = {4, 5}, size = {0.015, 0.025},
			angle = 88, radius = 0.1, gravity = 0, stretch = 4, inWorld = false, color = '#FFFFFFE0',
			endColor = '#FFFFFFE0', opacityOverLife = {{0, 0}, {0.3, 0}, {0.55, 1}, {1, 1}},
		},
	},
}

-- Mist drifts across the portraits. It is played nearly four times as large, close before their camera.
local look = Include 'effects/Looks'
Object 'EF_WHITEHAZE_01' {
	look.Dust {
		loop = true, duration = 60, rate = 5, bursts = {{ count = 12 }}, life = {3, 4.5}, speed = {0, 0.01},
		size = {0.35, 0.5}, shape = 'Box', box = {0.6, 0.3, 0.02}, gravity = 0, inWorld = false, color = '#FFFFFF28',
		endColor = '#FFFFFF28', sizeOverLife = {{0, 1}, {1, 1.3}},
		opacityOverLife = {{0, 0}, {0.25, 1}, {0.7, 1}, {1, 0}}, material = 'Assets/materials/Mist.lua',
	},
}

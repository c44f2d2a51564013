-- Breath that can be seen.
local look = Include 'effects/Looks'
Object 'EF_FACE_COLD_01' {
	Object 'Breath' {
		position = {0, 0.08, 0.24}, rotation = {80, 0, 0},
		look.Dust {
			loop = true, duration = 1.6, bursts = {{ count = 4 }}, angle = 18, radius = 0.02, speed = {0.2, 0.4},
			size = {0.06, 0.1}, color = '#FFFFFFB0', endColor = '#FFFFFF00',
		},
	},
}

-- Stars before the eyes.
local look = Include 'effects/Looks'
Object 'EF_FACE_AMAZED_01' {
	Object 'Stars' {
		position = {0, 0.22, 0.16},
		look.Sparkles { loop = true, rate = 7, bursts = {}, radius = 0.24, size = {0.06, 0.12} },
	},
}

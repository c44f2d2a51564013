-- Beads of sweat fly from the brow.
local look = Include 'effects/Looks'
Object 'EF_FACE_HOT_01' {
	Object 'Sweat' {
		position = {0, 0.36, 0.1},
		look.Drops { loop = true, rate = 5, bursts = {}, speed = {0.9, 1.3}, angle = 70, radius = 0.25, gravity = 0.5 },
	},
}

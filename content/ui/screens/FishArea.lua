-- Where the float will land: a ring that lies on the water.
local kit = Include 'ui/Kit'

Object 'FishArea' {
	kit.At('Center', 0, 0, 10, 10),
	Object 'Ring' {
		kit.At('Center', 0, 0, 130, 130), scale = {1, 0.64, 1},
		kit.Box('#FFF9EC30', { radius = 65, outline = 9, outlineColor = kit.c.Paper }),
		Object 'Middle' {
			kit.At('Center', 0, 0, 30, 30),
			kit.Box(kit.c.Red, { radius = 15, outline = 5, outlineColor = kit.c.Paper }),
		},
	},
	kit.KeyCap('Key', kit.At('Center', -50, -84, 64, 48), 'act_Submit', 'GUIDE_CAST'),
}

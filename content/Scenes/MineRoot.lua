-- The mine. Its floors are built in play, of the pieces in models/mine. The first event of its controller is changed
-- to suit the cell that is touched; the second lets a gamepad find the floor, wherever the player stands.
local CELL, ANYWHERE = (Include 'tables/shared/Mine').CELL, 1000
local CAVE = 'ENV_012'

Object 'MineRoot' {
	PartMapRoot { partMap = 'MineRoot' },
	Object 'Mine' {
		MineController { cellSize = {CELL, CELL}, hole = 'TrapHole', stones = 'Stones', events = '.' },
		EventController {
			events = {
				{ event = 'MineCrashFloor', distance = ANYWHERE },
				{ event = 'MineCrashFloor_Touch', distance = ANYWHERE },
			},
		},
		Object 'TrapHole' { active = false, MineTrapHole {} },
		Object 'Stones' {},
	},
	Object 'Echoes' {
		layer = 'IgnoreRaycast',
		BoxCollider { trigger = true, size = {ANYWHERE, 40, ANYWHERE} },
		SoundTriggerArea { soundFileId = CAVE, soundFileId2 = CAVE, soundFileId3 = CAVE, soundFileId4 = CAVE },
	},
	Object 'Steps' {
		layer = 'SoundCollision', tag = 'Mine',
		BoxCollider { center = {0, -0.25, 0}, size = {ANYWHERE, 0.5, ANYWHERE} },
	},
}

-- What developers see over the game, when they ask for it.
local kit = Include 'ui/Kit'
local c, Fill, Box = kit.c, kit.Fill, kit.Box
local tools = Include 'ui/debug/Tools'

local function Pane(name, alignment)
	return Object(name) {
		Fill(24),
		Label { enabled = false, alignment = alignment, size = 24, color = c.White, material = 'Assets/Font/House_001.asset' },
	}
end

Object 'DebugRoot' {
	DebugRoot {
		debugInfoDisplay = { textL = 'Left', textR = 'Right' }, debugGameParam = 'Prefab/DebugGameParam',
		camera = 'DebugCamera', menu = 'DebugMenu', scenes = '.', log = 'DebugLog',
	},
	DebugSceneManager {},
	tools.Menu(),
	tools.FreeCamera(),
	tools.Log(),
	tools.Testers(),
	Object 'TouchAreas' {
		kit.Screen(20000),
		DebugViewActiveTouchArea { texture = 'Area' },
		Object 'Area' {
			active = false, RectTransform {},
			Box(c.White, { radius = 6 }),
			Object 'Name' {
				Fill(6),
				Label { markup = false, size = 18, color = c.White, material = 'Assets/Font/House_001.asset' },
			},
		},
	},
	Object 'Info' { kit.Screen(20001), Pane('Left', 'TopLeft'), Pane('Right', 'TopRight') },
}

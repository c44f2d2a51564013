-- The game's name, for a scene to show over itself.
local kit = Include 'ui/Kit'
local At = kit.At

Object 'PrologueTitle' {
	kit.Screen(600), BTweenGroup {},
	EventTitleLogo { tweens = '.', canvasGroup = 'Logo', image = 'Leaves' },
	Object 'Logo' {
		At('Center', 0, 120, 1000, 260),
		CanvasGroup { touchable = false },
		kit.InAndOut(0.9),
		Object 'Name' {
			kit.Fill(),
			Label {
				text = 'Dellby', size = 220, color = kit.c.White, alignment = 'Center',
				material = 'Assets/Font/House_001.asset',
			},
		},
		Object 'Leaves' { At('Center', 392, 64, 130, 130), Image {} },
	},
}

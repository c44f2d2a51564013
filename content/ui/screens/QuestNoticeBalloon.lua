-- Floats over whoever the main request points to.
local kit = Include 'ui/Kit'
local c, At = kit.c, kit.At

Object 'QuestNoticeBalloon' { QuestNorticeBalloon { tweens = 'Shown', baseScale = 0.0005 },
	Object 'Shown' { At('Center', 0, 0, 100, 200), Canvas { space = 'World' }, BTweenGroup {},
		Object 'Pop' { kit.Fill(), CanvasGroup {}, kit.InAndOut(0.4),
			Object 'Bubble' { At('Center', 0, 56, 76, 76), kit.Sway('Wait', {0, 56}, {0, 68}, 0.7),
				Object 'Tail' { At('Bottom', 0, 4, 26, 26), rotation = {0, 0, 45}, kit.Box(c.White, { radius = 4 }) },
				Object 'Disc' { kit.Fill(), kit.Box(c.Accent, { radius = 38, outline = 6, outlineColor = c.White }) },
				kit.Text('Mark', kit.Fill(), '!', { size = 56, color = c.White }) } } } }

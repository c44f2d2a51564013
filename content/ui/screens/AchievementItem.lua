-- An achievement in the records' list.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

Object 'AchievementItem' {
	At('Center', 0, 0, 1220, 100),
	kit.Tapped(),
	Image { touchable = true, style = { color = c.White, radius = 30 } },
	AssetsAchievementItem {
		icon = 'Icon', lock = 'Lock', title = 'Title', text = 'Task', date = 'Date', new = 'New', selectBase = 'Chosen',
		cursorParent = 'CursorPlace',
	},
	Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 30, outline = 5, outlineColor = c.Accent }) },
	Object 'Plate' {
		At('Left', 62, 0, 84, 84),
		Box(c.PaperShade, { radius = 42 }),
		Object 'Icon' { Fill(6), Image { keepAspect = true } },
		kit.Icon(Fill(16), 'Lock'),
	},
	Text('Title', Fill(124, 46, 320, 6), '', { size = size.label, align = 'Left', wrap = false, fit = true }),
	Text('Task', Fill(124, 8, 30, 54), '', { size = size.small, color = c.InkSoft, align = 'Left', wrap = false, fit = true }),
	Text('Date', At('TopRight', -170, -30, 280, 40), '', {
		size = size.small, color = c.InkSoft, align = 'Right', wrap = false,
	}),
	kit.Badge('New', At('TopLeft', 26, -20, 28, 28)),
	Object 'CursorPlace' { At('Left', 6, 0, 10, 10) },
}

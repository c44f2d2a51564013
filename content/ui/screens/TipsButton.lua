-- The title of a tip, in the main menu's list.
local kit = Include 'ui/Kit'
local c, At, Fill = kit.c, kit.At, kit.Fill

Object 'TipsButton' {
	At('Center', 0, 0, 480, 76),
	kit.Tapped(),
	Image { touchable = true, style = { color = c.White, radius = 26 } },
	TipsMenuItem { text = 'Title', new = 'New', selectBase = 'Chosen', cursorParent = 'CursorPlace' },
	Object 'Chosen' { Fill(), active = false, kit.Box(c.Window, { radius = 26, outline = 5, outlineColor = c.Accent }) },
	kit.Text('Title', Fill(28, 2, 52, 0), '', { size = kit.size.label, align = 'Left', wrap = false, fit = true }),
	kit.Badge('New', At('Right', -30, 0, 28, 28)),
	Object 'CursorPlace' { At('Left', -4, 0, 10, 10) },
}

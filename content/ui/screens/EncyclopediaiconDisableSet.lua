-- An entry in the encyclopedia's grid that is still to be found.
local kit = Include 'ui/Kit'
local c, At, Fill = kit.c, kit.At, kit.Fill

Object 'Entry' {
	At('Center', 0, 0, 114, 114),
	kit.Tapped(),
	Image { touchable = true, style = { color = '#E9D8B6', radius = 28 } },
	EncyclopediaItem { question = 'Question', selectBase = 'Chosen', cursorParent = 'CursorPlace' },
	Object 'Chosen' { Fill(-3), active = false, kit.Box(c.Window, { radius = 31, outline = 7, outlineColor = c.Accent }) },
	kit.Text('Question', Fill(), '?', { size = kit.size.title, color = '#BFA67C' }),
	Object 'CursorPlace' { At('Left', 14, 0, 10, 10) },
}

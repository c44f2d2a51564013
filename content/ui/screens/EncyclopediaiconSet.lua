-- An entry in the encyclopedia's grid that the player has found.
local kit = Include 'ui/Kit'
local c, At, Fill, Box = kit.c, kit.At, kit.Fill, kit.Box

Object 'Entry' { At('Center', 0, 0, 114, 114), kit.Tapped(),
	Image { touchable = true, style = { color = c.White, radius = 28, outline = 4, outlineColor = c.PaperEdge } },
	EncyclopediaItem { icon = 'Icon', new = 'New', medalRoot = 'MedalPlace', medalEmpty = 'NoMedal', medal = 'Medal',
		selectBase = 'Chosen', cursorParent = 'CursorPlace' },
	Object 'Chosen' { Fill(-3), active = false, Box(c.Window, { radius = 31, outline = 7, outlineColor = c.Accent }) },
	Object 'Icon' { Fill(10), Image { keepAspect = true } },
	Object 'MedalPlace' { At('BottomRight', -20, 22, 40, 40),
		Object 'NoMedal' { Fill(12), Box(c.PaperShade, { radius = 8 }) }, kit.Icon(Fill(), 'Medal') },
	kit.Badge('New', At('TopRight', -18, -18, 28, 28)), Object 'CursorPlace' { At('Left', 14, 0, 10, 10) } }

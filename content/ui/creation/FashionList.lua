-- All outfits there are, with a description of the one under the cursor.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

Object 'FashionList' {
	kit.Screen(600),
	DressUpFashion { item = 'Outfit', grid = 'Grid', cursor = 'GridCursor', decide = 'Decide', detail = 'Detail' },
	kit.Panel('Card', At('Center', 390, -30, 900, 800), {
		Object 'View' {
			RectTransform { anchors = 'Top', pivot = {0.5, 1}, position = {0, -60}, size = {850, 450} },
			ClipArea {},
			Object 'Grid' {
				RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {10, 10} },
				kit.Cursor 'GridCursor',
			},
		},
		Object 'Templates' {
			active = false, RectTransform {},
			Object 'Outfit' {
				At('Center', 0, 0, 134, 134),
				kit.Tapped(),
				DressUpFashionButton { icon = 'Picture', selectBase = 'Chosen', cursorParent = 'CursorPlace' },
				Image { touchable = true, style = { color = c.White, radius = 26 } },
				Object 'Chosen' { Fill(-3), active = false, Box(c.Window, { radius = 29, outline = 6, outlineColor = c.Accent }) },
				Object 'Picture' { Fill(10), Image { keepAspect = true } },
				Object 'CursorPlace' { At('Left', 16, 0, 10, 10) },
			},
		},
		Object 'Detail' {
			At('Top', 0, -600, 740, 130),
			DressUpFashionDetail { name = 'Name', description = 'Words', effects = {'Sun', 'Weather_Snow', 'Weather_Rain'} },
			Text('Name', Fill(28, 80, 200, 8), '', { size = size.label, align = 'Left', fit = true }),
			Text('Words', Fill(28, 4, 28, 50), '', { size = size.small, align = 'TopLeft', color = c.InkSoft, fit = true }),
			kit.Icon(At('TopRight', -150, -34, 48, 48), 'Sun'),
			kit.Icon(At('TopRight', -96, -34, 48, 48), 'Weather_Snow'),
			kit.Icon(At('TopRight', -42, -34, 48, 48), 'Weather_Rain'),
		},
		kit.Button('Decide', At('Bottom', 0, 60, 380, 90), '', { message = 'UI_DECIDE', look = 'Leafy' }),
	}),
}

-- Shows something that the player has got for the first time.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

Object 'ItemGetDialog' {
	kit.Screen(kit.order.window), BTweenGroup {},
	ItemGetDialog { tweens = '.', header = 'Sign/Title', name = 'Name', desc = 'Details', icon = 'Icon' },

	kit.Wall(),
	kit.Window('Window', RectTransform { size = {820, 640} }, '', {
		CanvasGroup { alpha = 0 },
		kit.InAndOut(0.6),
		Object 'Plate' {
			At('Top', 0, -202, 230, 230),
			Box(c.Horizon, { topColor = c.Sky, radius = 70, outline = 6, outlineColor = c.PaperEdge }),
			Object 'Icon' { Fill(24), Image { keepAspect = true } },
		},
		Text('Name', At('Top', 0, -368, 700, 70), '', { size = size.title, fit = true }),
		Text('Details', At('Top', 0, -500, 680, 170), '', { size = size.label, color = c.InkSoft }),
	}),
}

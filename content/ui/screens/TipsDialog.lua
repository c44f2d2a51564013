-- Explains something, page by page.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local dots, counts, currents = kit.PageDots(At('Bottom', 0, 168, 600, 24), 10)

Object 'TipsDialog' {
	kit.Screen(kit.order.window), BTweenGroup {},
	TipsDialog {
		tweens = '.', title = 'Sign/Title', context = 'Context', tipsImage = 'Picture', pageCountMarks = counts,
		pageCurrentMarks = currents, arrowL = 'ArrowL', arrowR = 'ArrowR', flickTarget = 'Window',
		closeButton = 'Close', closeText = 'Close/Face/Label', loadTween = 'Loading', guideL = 'GuideL',
		guideR = 'GuideR',
	},

	kit.Wall(),
	kit.Window('Window', RectTransform { size = {1240, 860} }, '', {
		CanvasGroup {},
		kit.InAndOut(),
		InputOnceFlickTarget { ignoreLayerOrder = true }, -- the buttons cover it
		Object 'Frame' {
			At('Top', 0, -294, 610, 444),
			Box(c.Horizon, { topColor = c.Sky, radius = 40, outline = 5, outlineColor = c.PaperEdge }),
			kit.Icon(At('Center', 0, 0, 150, 150), 'Tip'),
			Object 'Loading' {
				At('Center', 0, -120, 120, 24), BTweenGroup {},
				CanvasGroup { alpha = 0 },
				HorizontalLayout { spacing = 18, alignment = 'Center' },
				kit.Tween(BTweenAlpha, 'In', 0.2, 0, 1, { mode = 'CanvasGroup' }),
				kit.Tween(BTweenAlpha, 'Out', 0.2, 1, 0, { mode = 'CanvasGroup' }),
				Object 'a' { At('Left', 0, 0, 20, 20), Box(c.White, { radius = 10 }) },
				Object 'b' { At('Left', 0, 0, 20, 20), Box(c.White, { radius = 10 }) },
				Object 'c' { At('Left', 0, 0, 20, 20), Box(c.White, { radius = 10 }) },
			},
			Object 'Picture' { Fill(5), active = false, RawImage { radius = 36 } },
		},
		Text('Context', At('Top', 0, -596, 1020, 160), '', { size = size.body }),
		dots,
		-- A click anywhere on the card goes on.
		kit.IconButton('ArrowR', At('TopRight', -104, -290, 104, 104), 'ArrowRight', {
			contents = kit.GuideIcon('GuideR', At('Center', 0, -110, 116, 80)),
			touchPadding = {-1084, -518, -52, -238},
		}),
		kit.Button('Close', At('Bottom', 0, 86, 320, 100), '', { touchPadding = {-460, -36, -460, -724} }),
		kit.IconButton('ArrowL', At('TopLeft', 104, -290, 104, 104), 'ArrowLeft',
			{ contents = kit.GuideIcon('GuideL', At('Center', 0, -110, 116, 80)) }),
	}),
}

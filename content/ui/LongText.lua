-- A window with a text that can be longer than it: see TitleCreditView.
local kit = Include 'ui/Kit'
local At, Fill = kit.At, kit.Fill

-- Style: order, title (a message), height, and size (of the letters).
return function(name, style)
	return Object(name) {
		kit.Screen(style.order), CanvasGroup {}, BTweenGroup {},
		kit.InAndOut(),
		TitleCreditView {
			content = 'Content', scrollBar = 'Bar', dragArea = 'View', fitter = 'Content', message = 'Message',
			tweens = '.', cancelPanel = 'Beside', backButton = 'Close',
		},
		Object 'Beside' { Fill(-400), Image { touchable = true, style = { color = kit.c.Dim } }, InputTouchTarget {} },
		kit.Window('Window', At('Center', 0, 0, 1160, style.height), '', {
			Object 'View' {
				RectTransform { anchors = 'Stretch', pivot = {0.5, 1}, position = {-20, -84}, size = {-180, -240} },
				Image { touchable = true, style = { color = '#FFFFFF00' } },
				InputTouchTarget {}, ClipArea {},
				Object 'Content' {
					RectTransform { anchors = 'StretchTop', size = {0, 100}, pivot = {0.5, 1} },
					VerticalLayout { alignment = 'Top', sizeHeight = true },
					SizeFitter { height = 'Preferred' },
					kit.Text('Message', At('Top', 0, 0, 980, 100), '', { align = 'TopLeft', size = style.size }),
				},
			},
			kit.ScrollBar('Bar', RectTransform { anchors = 'StretchRight', position = {-52, 35}, size = {16, -230} }),
			kit.Button('Close', At('Bottom', 0, 82, 330, 104), '', { message = 'UI_OK' }),
		}, { message = style.title }),
	}
end

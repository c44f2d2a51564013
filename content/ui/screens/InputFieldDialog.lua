-- Asks for a name. With an x, it stands there as a part of another screen.
local with = ... or {}
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

Object 'InputFieldDialog' {
	with.x and Fill() or kit.Screen(kit.order.window),
	BTweenGroup {},
	InputFieldDialog {
		tweens = '.', canvasGroup = 'Window', title = 'Sign/Title', text = 'Name', button = 'OK', inputButton = 'Tap',
		backButton = 'Back', cursor = 'FieldCursor',
	},

	with.x and {} or kit.Wall(),
	kit.Window('Window', RectTransform { size = {920, 420}, position = {with.x or 0, 90} }, '', {
		CanvasGroup {},
		kit.InAndOut(),
		Object 'Name' {
			At('Top', 0, -152, 660, 116),
			Box(c.White, { radius = 36, outline = 6, outlineColor = c.PaperEdge }),
			TextField {
				label = 'Letters', caret = 'Caret', selection = 'Selected',
				onChange = {'InputFieldDialog', 'ValueChanged'}, onEndEdit = {'InputFieldDialog', 'EditEnd'},
			},
			Object 'Selected' { At('Left', 0, 0, 10, 70), Box(c.Window, { radius = 12 }) },
			Text('Letters', Fill(40, 10, 40, 10), '', { size = size.title, wrap = false }),
			Object 'Caret' { At('Left', 0, 0, 5, 66), Box(c.Accent, { radius = 3 }) },
		},
		Object 'Tap' {
			At('Top', 0, -152, 660, 116),
			Image { touchable = true, style = { color = '#FFFFFF00' } },
			CommonUIButton {}, BTweenGroup {},
		},
		Object 'FieldCursorPlace' { At('Top', -336, -152, 10, 10), kit.Cursor('FieldCursor') },
		kit.Button('OK', At('Bottom', 0, 92, 320, 104), 'OK', { message = 'UI_OK' }),
		kit.IconButton('Back', At('TopRight', -14, -14, 84, 84), 'Cross', { look = 'Warning' }),
	}),
}

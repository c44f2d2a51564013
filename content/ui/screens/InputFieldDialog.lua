-- Asks for a name. With an x, it stands there as a part of another screen.
local with = ... or {}
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

-- The other screen asks the question itself.
local function Window(contents)
	local rect = RectTransform { size = {920, 420}, position = {with.x or 0, 90} }
	if not with.x then return kit.Window('Window', rect, '', contents, { signWidth = 800 }) end
	return kit.Panel('Window', rect, { Object 'Sign' { Fill(), active = false, Text('Title', Fill()) }, contents })
end

Object 'InputFieldDialog' {
	with.x and Fill() or kit.Screen(kit.order.window),
	BTweenGroup {},
	InputFieldDialog {
		tweens = '.', canvasGroup = 'Window', title = 'Sign/Title', text = 'Name', button = 'OK', inputButton = 'Tap',
		backButton = 'Back', cursor = 'FieldCursor',
	},

	with.x and {} or kit.Wall(),
	Window {
		CanvasGroup {},
		kit.InAndOut(),
		Object 'Name' {
			At('Top', 0, -152, 660, 116),
			Box(c.White, { radius = 36, outline = 6, outlineColor = c.Accent }),
			kit.Icon(At('Right', -46, 0, 56, 56), 'Pencil'),
			TextField {
				label = 'Letters', caret = 'Caret', selection = 'Selected', placeholder = 'Hint',
				onChange = {'InputFieldDialog', 'ValueChanged'}, onEndEdit = {'InputFieldDialog', 'EditEnd'},
			},
			Object 'Selected' { At('Left', 0, 0, 10, 70), Box(c.Window, { radius = 12 }) },
			Text('Letters', Fill(40, 10, 40, 10), '', { size = size.title, wrap = false }),
			Object 'Caret' { At('Left', 0, 0, 5, 66), Box(c.Accent, { radius = 3 }) },
			-- One can type at once: an empty field looks like it.
			Text('Hint', Fill(40, 10, 40, 10), '', { color = c.InkSoft, message = 'INPUT_HINT', wrap = false }),
		},
		Object 'Tap' {
			At('Top', 0, -152, 660, 116),
			Image { touchable = true, style = { color = '#FFFFFF00' } },
			CommonUIButton {}, BTweenGroup {},
		},
		Text('Keyboard', At('Top', 0, -235, 660, 40), '', { color = c.InkSoft, size = size.small, message = 'INPUT_KEYBOARD' }),
		Object 'FieldCursorPlace' { At('Top', -336, -152, 10, 10), kit.Cursor('FieldCursor') },
		kit.Button('OK', At('Bottom', 0, 92, 320, 104), 'OK', { message = 'UI_OK' }),
		kit.Close('Back', At('TopRight', -14, -14, 84, 84)),
	},
}

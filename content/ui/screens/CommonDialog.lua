-- Tells or asks the player something. The parts hang in Content from its top; the dialog places them.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Text

local function Part(name, width, height, contents)
	return Object(name) { RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {width, height} }, contents }
end

Object 'CommonDialog' {
	kit.Screen(kit.order.window), BTweenGroup {},
	CommonDialog {
		tweens = '.', canvasGroup = 'Window', window = 'Window',
		titlePart = { root = 'TitlePart', margin = 16, padding = 10 },
		imagePart = { root = 'ImagePart', margin = 26 }, textPart = { root = 'TextPart', margin = 30 },
		checkPart = { root = 'CheckPart', margin = 24 },
		buttonPart = { root = 'ButtonPart', margin = 4, padding = 16 },
		title = 'TitlePart/Sign/Title', image = 'ImagePart/Picture', text = 'Message', textParent = 'Moving',
		dragArea = 'DragArea', scrollBar = 'Bar', windowTouchTarget = 'TapAnywhere', buttons = {'Yes', 'No'},
		cancelButton = 'Cancel', checkBox = 'CheckPart/Check', checkMark = 'CheckPart/Check/Box/CheckMark',
		checkBoxCursor = 'CheckPart/Check/Cursor', goOnCursor = 'GoOn',
	},

	kit.Wall(),
	Object 'TapAnywhere' { Fill(), Image { style = { color = '#FFFFFF00' } }, InputTouchTarget {} },

	kit.Panel('Window', RectTransform { size = {1130, 116} }, {
		CanvasGroup {},
		kit.InAndOut(),
		Object 'Content' {
			Fill(0, 0, 0, 60),
			Part('TitlePart', 900, 36, { kit.Sign('Sign', At('Top', 0, 56, 600, 96)) }),
			Part('ImagePart', 420, 260, { Object 'Picture' { Fill(), Image { keepAspect = true } } }),
			Part('TextPart', 900, 112, {
				Object 'DragArea' { Fill(-24), Image { style = { color = '#FFFFFF00' } }, InputTouchTarget {} },
				Object 'View' {
					RectTransform { anchors = 'Stretch', pivot = {0.5, 1}, size = {0, 0} },
					ClipArea {},
					Object 'Moving' {
						RectTransform { anchors = 'StretchTop', pivot = {0.5, 1}, size = {0, 112} },
						Text('Message', Fill(), '', { size = size.body }),
					},
				},
				kit.ScrollBar('Bar', RectTransform { anchors = 'StretchRight', position = {36, 0}, size = {14, 0} }),
			}),
			Part('CheckPart', 460, 72, { kit.CheckBox('Check', Fill(), '', { message = 'UI_DONT_ASK_AGAIN' }) }),
			Part('ButtonPart', 980, 104, {
				HorizontalLayout { spacing = 44, alignment = 'Center' },
				kit.Button('Yes', At('Center', 0, 0, 320, 104), 'Yes'),
				kit.Button('No', At('Center', 0, 0, 320, 104), 'No', { look = 'Calm' }),
			}),
		},
		kit.Close('Cancel', At('TopRight', -14, -14, 84, 84)),
		Object 'GoOn' {
			At('BottomRight', -70, 46, 60, 60), CanvasGroup {},
			Text('Arrow', Fill(), '▼', { size = size.label, color = c.Accent }),
			kit.Sway('Wait', {-70, 46}, {-70, 36}, 0.5),
		},
	}),
}

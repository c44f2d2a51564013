-- The game's name and its buttons, over a picture of the village, which is a scene of its own.
local kit = Include 'ui/Kit'
local LongText = Include 'ui/LongText'
local c, size, At, Fill, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Text

-- Where the Support button leads.
local SUPPORT_URL = 'Assets/Support.html'

local function Button(name, rect, message, look, letters)
	return kit.Button(name, rect, '', { Button = TitleButton, message = message, look = look, size = letters })
end
local function SmallPrint(name, rect, style)
	style.size, style.color, style.material, style.wrap = 24, c.White, 1, false
	return Text(name, rect, '', style)
end
local function Appear(delay)
	return { CanvasGroup { alpha = 0 }, kit.Tween(BTweenAlpha, 'In', 0.5, 0, 1, { mode = 'CanvasGroup', delay = delay }) }
end

Object 'Title' {
	kit.Screen(500), BTweenGroup {},
	TitleUI {
		curtain = 'Curtain', background = 'Village', tweens = '.', front = 'Front', version = 'Version',
		creation = 'CharaMake', support = 'SupportDialog', compare = 'SaveDataCompare',
		buttons = {'NewGame', 'Continue', 'Settings', 'Support', 'Language', 'TestMode'},
	},
	Object 'Village' { Fill(), RawImage {} },
	Object 'Front' {
		Fill(),
		CanvasGroup { touchable = false },
		Object 'Logo' {
			At('Top', 0, -250, 1000, 260),
			Appear(0.1),
			kit.Tween(BTweenPosition, 'In', 0.7, {0, -210, 0}, {0, -250, 0}, { anchored = true }),
			Object 'Name' {
				Fill(),
				Label {
					text = 'Dellby', size = 220, color = c.White, alignment = 'Center',
					material = 'Assets/Font/House_001.asset',
				},
			},
			kit.Icon(At('Center', 392, 64, 130, 130), 'Leaves'),
		},
		kit.Safe {
			Appear(0.3),
			Button('NewGame', At('Bottom', -270, 190, 460, 124), 'TITLE_NEW_GAME', 'Accent', size.title),
			Button('Continue', At('Bottom', 270, 190, 460, 124), 'TITLE_CONTINUE', 'Leafy', size.title),
			Button('Settings', At('TopLeft', 190, -70, 300, 80), 'TITLE_SETTINGS', 'Paper', 32),
			Button('Language', At('TopRight', -470, -70, 240, 80), 'TITLE_LANGUAGE', 'Paper', 32),
			Button('Support', At('TopRight', -160, -70, 240, 80), 'TITLE_SUPPORT', 'Paper', 32),
			Button('TestMode', At('Bottom', 0, 70, 300, 80), 'TITLE_TEST_MODE', 'Calm', 32),
			SmallPrint('Rights', At('BottomLeft', 240, 36, 420, 36), { message = 'TITLE_RIGHTS', align = 'Left' }),
			SmallPrint('Version', At('BottomRight', -240, 36, 420, 36), { align = 'Right' }),
		},
	},
	Object 'Curtain' { Fill(), CanvasGroup { alpha = 0 }, kit.Box(c.Horizon) },

	Object 'SupportDialog' {
		kit.Screen(700), BTweenGroup {},
		TitleUISupportDialog {
			tweens = '.', support = 'Page', credits = 'Credits', back = 'Back', creditView = 'CreditView',
			supportUrl = SUPPORT_URL,
		},
		kit.Window('Card', At('Center', 0, 0, 860, 440), '', {
			CanvasGroup {},
			kit.InAndOut(),
			kit.Button('Page', At('Center', 0, 54, 600, 104), '', { message = 'TITLE_SUPPORT_PAGE' }),
			kit.Button('Credits', At('Center', 0, -86, 600, 104), '', { message = 'TITLE_CREDITS', look = 'Calm' }),
			kit.Close('Back', At('TopRight', -14, -14, 84, 84)),
		}, { message = 'TITLE_SUPPORT' }),
		LongText('CreditView', { order = 710, title = 'TITLE_CREDITS', height = 900, size = 30 }),
	},
}

Copy 'Assets/ui/creation/CharaMake.lua' {}
Copy 'Assets/ui/screens/SaveDataCompare.lua' {}

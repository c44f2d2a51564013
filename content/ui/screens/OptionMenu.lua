-- Saves, settings and languages. In the main menu a column of categories stands beside the page; elsewhere the page
-- has a paper of its own.
local kit = Include 'ui/Kit'
local rows, SaveSlot = Include 'ui/options/Rows', Include 'ui/SaveSlot'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

-- What a page, a question or a notice needs to come and go under that name.
local function Moving(name) return { BTweenGroup {}, CanvasGroup {}, kit.InAndOut(0.97, name .. '_') } end

local function PopUp()
	return Object 'PopUp' {
		At('Center', 0, 0, 900, 150),
		Moving 'Message',
		Box(c.Paper, kit.Raised(30, { radius = 75, outline = 6, outlineColor = c.Leafy })),
		kit.Icon(At('Left', 84, 0, 84, 84), 'Check'),
		Text('Message', Fill(140, 10, 70, 10), '', { fit = true }),
	}
end
local popUp = { tweens = 'PopUp', message = 'PopUp/Message' }

local slots = { Fill() }
for slot = 1, 3 do
	table.insert(slots, SaveSlot('Slot' .. slot, At('Center', 0, 360 - slot * 196, 1040, 172), { touchable = true }))
end
local saves = Object 'Saves' {
	Fill(),
	Moving 'Save_Load',
	OptionSaveLoadMenu {
		tweens = '.', canvasGroup = 'Slots', slots = {'Slot1', 'Slot2', 'Slot3'}, cursor = 'SlotCursor',
		dialog = 'SlotDialog', header = 'Header', popUp = popUp,
	},
	Text('Header', At('Top', 0, -66, 900, 70), '', { size = size.title, color = c.AccentDark }),
	Object 'Slots' { slots, CanvasGroup {}, kit.PadCursor('SlotCursor', 520) },
	Object 'SlotDialog' {
		Fill(), BTweenGroup {},
		OptionSaveSlotDialog {
			tweens = '.', slot = 'Chosen', question = 'Question', warning = 'Warning', yes = 'Yes', no = 'No',
		},
		kit.Panel('Card', At('Center', 0, 10, 1200, 730), {
			CanvasGroup {},
			kit.InAndOut(0.9, 'Popup_'),
			Text('Question', At('Top', 0, -120, 1040, 70), '', { size = size.title, fit = true }),
			SaveSlot('Chosen', At('Center', 0, 60, 1040, 172)),
			Text('Warning', At('Center', 0, -84, 1040, 60), '', { size = size.label, color = c.Warning, fit = true }),
			kit.Button('Yes', At('Bottom', -220, 110, 380, 104), ''),
			kit.Button('No', At('Bottom', 220, 110, 380, 104), '', { look = 'Calm' }),
		}),
	},
	PopUp(),
}

local WIDTH = 1160
local settingRows = {
	rows.Choice('Input', WIDTH, 'OPTION_ROW_INPUT', OptionSettingItemInputSettings),
	rows.Choice('Move', WIDTH, 'OPTION_ROW_MOVE', OptionSettingItemMoveCtrl),
	rows.Speed('Zoom', WIDTH, 'OPTION_ROW_ZOOM', OptionSettingItemZoomCameraSpeed),
	rows.Volume('Music', WIDTH, 'OPTION_ROW_MUSIC', 'Bgm'),
	rows.Volume('Effects', WIDTH, 'OPTION_ROW_EFFECTS', 'Se'),
	rows.Volume('Ambience', WIDTH, 'OPTION_ROW_AMBIENCE', 'Env'),
	Text('Heading', At('Top', 0, -6.6 * 94, WIDTH, 60), '', { color = c.AccentDark, message = 'OPTION_QUESTIONS' }),
}
for type = 1, 4 do table.insert(settingRows, rows.Question('Question' .. type, WIDTH, type)) end

local function Shortcut(name, x, message, look)
	return kit.Button(name, At('Bottom', x, 46, 400, 88), '', { message = message, look = look, guide = true })
end
local settings = Object 'Settings' {
	Fill(),
	Moving 'Settings',
	OptionSettingMenu {
		tweens = '.', canvasGroup = '.', decide = 'Keep', reset = 'Reset', content = 'Content',
		cursor = 'Content/ListCursor', scrollBar = 'Rows/Bar', dragArea = 'View', popUp = popUp,
	},
	kit.List('Rows', At('Top', 0, -344, WIDTH, 660), {}, { buttons = settingRows, cursor = 'ListCursor' }),
	Shortcut('Keep', -240, 'OPTION_KEEP', 'Leafy'),
	Shortcut('Reset', 240, 'OPTION_RESET', 'Calm'),
	PopUp(),
}

local languageButtons, languageNames, marks = { Fill() }, {}, {}
for i, name in ipairs { 'English', 'Deutsch', 'Français', 'Español', 'Chinese', 'TraditionalChinese', 'Japanese' } do
	languageNames[i], marks[i] = name, name .. '/Check'
	table.insert(languageButtons, Object(name) {
		At('Center', i * 540 - 810, 0, 440, 220),
		kit.Tapped(),
		UIButtonBase { selectBase = 'Chosen' },
		Image { touchable = true, style = { color = c.White, radius = 44 } },
		Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 44, outline = 6, outlineColor = c.Accent }) },
		Text('Label', Fill(), name, { size = 60 }),
		kit.Icon(At('TopRight', -30, -26, 92, 92), 'Check'),
	})
end
local languages = Object 'Languages' { languageButtons, Moving 'Language', kit.PadCursor('LanguageCursor', 220),
	OptionLanguageMenu { tweens = '.', canvasGroup = '.', buttons = languageNames, marks = marks, cursor = 'LanguageCursor' } }

local column, categories = { At('Center', 0, 0, 370, 780), CanvasGroup {} }, {}
for i, message in ipairs { 'MENU_SAVE', 'MENU_LOAD', 'MENU_SETTINGS', 'TITLE_LANGUAGE', 'MENU_GO_TITLE', 'MENU_BACK' } do
	categories[i] = 'Category' .. i
	table.insert(column, kit.Category(categories[i], At('TopLeft', 186, 40 - i * 104 - (i > 4 and 40 or 0), 300, 90),
		{ message = message }))
end
table.insert(column, kit.PadCursor('CategoryCursor', 150))

Object 'OptionMenu' {
	kit.Screen(590),
	OptionMenuManager {
		root = 'Root', sheet = 'Sheet', frame = 'Frame', column = 'Column', categories = categories,
		categoryCursor = 'CategoryCursor', caption = 'Frame/Paper/Sign/Title', closeButton = 'CloseOptions',
		settings = 'Settings', saves = 'Saves', languages = 'Languages',
	},
	Object 'Root' {
		Fill(),
		Object 'Sheet' {
			Fill(), CanvasGroup {},
			Object 'Frame' {
				Fill(),
				Image { touchable = true, color = '#2D1E1540' },
				InputTouchTarget {},
				kit.Window('Paper', At('Center', 0, 0, 1440, 900), '', {
					kit.Close('CloseOptions', At('TopRight', -20, -20, 92, 92)),
				}),
			},
			Object 'Parts' {
				At('Center', 0, -20, 1700, 780),
				HorizontalLayout { alignment = 'Center' },
				Object 'Column' (column),
				Object 'Pages' { At('Center', 0, 0, 1330, 780), saves, settings, languages },
			},
		},
	},
}

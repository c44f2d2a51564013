-- The main menu's calendar, and the window that tells all about a day.
local kit = Include 'ui/Kit'
local page, sheet = Include 'ui/menu/Page', Include 'ui/menu/CalenderSheet'
local c, size, At, Fill, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Text

local function Line(name, style)
	style.align = 'Left'
	return Text(name, At('Top', 0, 0, 740, 50), '', style)
end
local entry = Object 'Entry' {
	At('Top', 0, 0, 900, 120), active = false,
	kit.Box(c.White, { radius = 30 }),
	LayoutElement { minimum = {-1, 120} },
	CalenderDetailItem { icon = 'Icon', title = 'Name', time = 'Hours', description = 'Words' },
	VerticalLayout { spacing = 6, alignment = 'Left', sizeHeight = true, padding = { left = 136, top = 20, bottom = 20 } },
	Object 'IconPlace' { At('TopLeft', 68, -60, 96, 96), LayoutElement { ignored = true }, kit.Portrait('Icon', Fill()) },
	Line('Name', {}),
	Line('Hours', { size = 30, color = c.AccentDark }),
	Line('Words', { size = 30, color = c.InkSoft }),
}

local detail = Object 'DayDetail' {
	kit.Screen(700), active = false, BTweenGroup {},
	CalenderDetail {
		tweens = '.', window = 'Window', date = 'Sign/Title', entry = 'Entry', entries = 'Entries',
		requests = 'Requests', closeButton = 'CloseDay', scrollBar = 'Bar', dragArea = 'View', more = 'More',
		mostHeight = 560,
	},
	kit.Window('Window', At('Center', 0, 0, 1040, 150), '', {
		CanvasGroup {},
		kit.InAndOut(),
		Object 'View' {
			RectTransform { anchors = 'Stretch', pivot = {0.5, 1}, position = {0, -90}, size = {-140, -150} },
			ClipArea {},
			Image { touchable = true, color = '#FFFFFF00' },
			InputTouchTarget {},
			Object 'Entries' {
				RectTransform { anchors = 'StretchTop', pivot = {0.5, 1}, size = {0, 0} },
				SizeFitter { height = 'Preferred' },
				VerticalLayout { spacing = 14, alignment = 'Top', sizeHeight = true },
				entry,
				Text('Requests', At('Top', 0, 0, 860, 50), '', { size = size.label, color = c.Warning }),
			},
		},
		kit.ScrollBar('Bar', RectTransform { anchors = 'StretchRight', position = {-46, -15}, size = {14, -170} }),
		Text('More', At('Bottom', 0, 36, 60, 44), '▼', { size = size.small, color = c.Accent }),
		kit.Close('CloseDay', At('TopRight', -14, -14, 84, 84)),
	}),
}

page.Make('Calender',
	CalenderManager {
		seasons = sheet.seasons, seasonCursor = 'SeasonCursor', days = 'Days', cursor = 'DayCursor',
		schedule = 'Schedule', detail = 'DayDetail',
	}, { sheet.Parts(kit.Cursor 'DayCursor'), kit.PadCursor('SeasonCursor', 120), detail })

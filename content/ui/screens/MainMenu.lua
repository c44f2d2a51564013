-- The menu, and the strip of button prompts that it lends to all screens.
local kit = Include 'ui/Kit'
local c, At, Fill, Box = kit.c, kit.At, kit.Fill, kit.Box

-- A prompt is as wide as its pictures and its words.
local function Prompt(name, contents)
	return Object(name) {
		At('Left', 0, 0, 200, 64),
		HorizontalLayout { spacing = 12, alignment = 'Left', sizeWidth = true },
		contents,
	}
end
local function Key(name, gauge)
	return Object(name) { At('Left', 0, 0, 60, 60), Image { keepAspect = true }, gauge }
end
local function Words()
	return kit.Text('Words', At('Left', 0, 0, 100, 56), '', {
		size = 33, color = c.White, align = 'Left', wrap = false, material = 1,
	})
end
local function Gauge(name)
	return Object(name) {
		Fill(-7),
		Image {
			fill = 'Clockwise', fillAmount = 0, color = c.Gold,
			style = { radius = 100, hollow = true, outline = 8, outlineColor = c.White },
		},
	}
end

-- The tabs, with the icon and the page of each. The map, the options and the happiness are screens of their own.
local tabs, tabNames, pages = {
	At('Center', 0, 456, 1500, 130),
	HorizontalLayout { spacing = 8, alignment = 'Center' },
}, {}, { Fill() }
for i, tab in ipairs {
	{ 'Map', 'Map' }, { 'Quest', 'Request', 'QuestMenu' }, { 'Calender', 'Calendar', 'Calender' },
	{ 'NpcNote', 'People', 'NpcNote' },
	{ 'Encyclopedia', 'Book', 'Encyclopedia' },
	{ 'Assets', 'Medal', 'AssetsMenu' }, { 'Tips', 'Tip', 'TipsMenu' }, { 'Option', 'Gear' }, { 'Happiness', 'Heart' },
} do
	local item, icon, page = table.unpack(tab)
	tabNames[i] = item .. 'Tab'
	table.insert(tabs, kit.Tab(tabNames[i], At('Center', 0, 0, 140, 130), icon, { Button = function(fields)
		fields.item = item
		return MainMenuTabItem(fields)
	end }))
	if page then table.insert(pages, Copy('Assets/ui/menu/' .. page .. '.lua') {}) end
end
local function Flicks(name, rect)
	return Object(name) { rect, Image { color = '#FFFFFF00' }, InputOnceFlickTarget { ignoreLayerOrder = name == 'TabFlick' } }
end

Object 'MainMenu' {
	kit.Screen(400),
	MainMenuManager {
		frame = 'Frame', tabs = tabNames, tabRoot = 'TabRow', tabCursor = 'TabCursor', closeButton = 'CloseMenu',
		backgroundFlick = 'PageFlick', tabFlick = 'TabFlick', buttonL = 'PreviousTab', buttonR = 'NextTab',
		guideUI = 'Safe/Guide',
	},
	Object 'Frame' {
		Fill(),
		kit.Wall(),
		Flicks('PageFlick', Fill()),
		Object 'TabRow' {
			Fill(),
			Flicks('TabFlick', At('Center', 0, 456, 1400, 130)),
			Object 'Tabs' (tabs),
			kit.GuideIcon('PreviousTab', At('Center', -724, 452, 76, 76)),
			kit.GuideIcon('NextTab', At('Center', 724, 452, 76, 76)),
		},
		kit.Panel('Paper', At('Center', 0, -20, 1780, 860)),
		kit.TabCursor 'TabCursor',
		kit.Close('CloseMenu', At('Center', 846, 468, 92, 92),
			Object 'FromBelow' { Fill(), rotation = {0, 0, 45}, kit.Cursor() }), -- clear of the sign for the next tab
	},
	Object 'Pages' (pages),
	kit.Safe {
		Object 'Guide' {
			RectTransform { anchors = 'StretchBottom', position = {0, 38}, size = {0, 76} },
			Canvas {},
			OperateGuideUI {
				guideParent = 'Prompts', guideBtnBase = 'Prompt', guideHoldBtnBase = 'HeldPrompt', canvas = '.',
				baseObj = {'Strip', 'LongStrip'},
			},
			Object 'LongStrip' { Fill(-300, 0), Box('#3B2A20B8') },
			Object 'AsNeeded' {
				RectTransform { anchors = {1, 0, 1, 1}, pivot = {1, 0.5}, size = {0, 0} },
				HorizontalLayout { sizeWidth = true, sizeHeight = true, spreadHeight = true },
				SizeFitter { width = 'Preferred' },
				Object 'Strip' { Fill(0, 0, -300, 0), LayoutElement { ignored = true }, Box('#3B2A20B8', { radius = 38 }) },
				Object 'Prompts' {
					RectTransform {},
					HorizontalLayout { spacing = 44, alignment = 'Right', sizeWidth = true, padding = { left = 40, right = 44 } },
				},
			},
			Prompt('Prompt', {
				OperateGuideButton { iconImage = {'First', 'Second'}, operateBrief = 'Words' },
				Key 'First',
				Key 'Second',
				Words(),
			}),
			Prompt('HeldPrompt', {
				OperateGuideHoldButton {
					iconImage = {'First', 'Second'}, operateBrief = 'Words', holdImage = {'FirstGauge', 'SecondGauge'},
				},
				Key('First', Gauge 'FirstGauge'),
				Key('Second', Gauge 'SecondGauge'),
				Words(),
			}),
		},
	},
}

-- What lies over the field while the player walks about. It keeps to the edges and leaves the middle to the farm.
local kit = Include 'ui/Kit'
local hearts, banners = Include 'ui/hud/Hearts', Include 'ui/hud/Banners'
local Balloons, Carousel, Dodge = Include 'ui/hud/Balloons', Include 'ui/hud/Carousel', Include 'ui/hud/Dodge'
local c, size, At, Fill, Box, Raised, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Raised, kit.Text

local function Picture(name, rect) return Object(name) { rect, Image { keepAspect = true } } end
local clock = Object 'DayClock' {
	At('TopRight', -212, -94, 372, 140),
	kit.Plate(c.Paper, Raised(12, { radius = 40, outline = 4, outlineColor = c.PaperEdge })),
	UITime {
		seasonIcon = 'Season', weatherIcon = 'Weather', timeZoneIcon = 'Part', date = 'Date', week = 'Week',
		time = 'Time', ampm = 'Half',
	},
	Picture('Season', At('Left', 48, 30, 54, 54)),
	Picture('Weather', At('Right', -52, 28, 68, 68)),
	Picture('Part', At('Left', 48, -30, 48, 48)),
	-- The day of the week keeps away from the weather, which would make Sunday a sunny day.
	Text('Week', At('Left', 126, 30, 76, 46), '', { size = 32, color = c.InkSoft, align = 'Left', wrap = false, fit = true }),
	Text('Date', At('Left', 222, 31, 100, 50), '', { size = 38, align = 'Left', wrap = false, fit = true }),
	Text('Time', At('Left', 166, -29, 156, 62), '', { size = 52, align = 'Left', wrap = false }),
	Text('Half', At('Left', 280, -34, 70, 40), '', { size = size.small, color = c.InkSoft, align = 'Left', wrap = false }),
}

-- The story's next step: who asks for it, and what it is.
local task = Object 'Task' {
	RectTransform { anchors = 'TopLeft', pivot = {0, 0.5}, position = {30, -150}, size = {400, 76} },
	active = false,
	UIIngameQuestInfo { client = 'Client', title = 'Title', progress = 'Progress' },
	kit.Plate(c.Paper, Raised(10, { radius = 38, outline = 4, outlineColor = c.PaperEdge })),
	SizeFitter { width = 'Preferred' },
	HorizontalLayout { spacing = 12, alignment = 'Center', sizeWidth = true, padding = { left = 12, right = 32 } },
	kit.Portrait('Client', { At('Left', 0, 0, 64, 64), LayoutElement { preferred = {64, 64} } }),
	Text('Title', At('Left', 0, 0, 300, 60), '', { size = 34, wrap = false }),
	Text('Progress', At('Left', 0, 0, 80, 60), '', { size = 34, color = c.InkSoft, wrap = false }),
}

-- While a button is grey, its cover takes the touches.
local function Cover(name)
	return Object(name .. 'Cover') {
		Fill(), active = false,
		Image { touchable = true, style = { color = '#B9A88BB0', radius = 66 } },
		InputTouchTarget {},
	}
end

local function FieldButton(name, x, icon, Button)
	return Object(name .. 'Place') {
		At('BottomRight', x, 100, 132, 132),
		Object(name) {
			Fill(),
			kit.Tapped(),
			Image {
				touchable = true,
				style = Raised(10, { color = c.Paper, radius = 66, outline = 5, outlineColor = c.PaperEdge }),
			},
			Button { guideIcon = 'Key' },
			kit.Icon(Fill(22), icon),
			kit.GuideIcon('Key', At('TopLeft', 16, -14, 56, 56)),
			Cover(name),
		},
	}
end

local pad = Object 'VirtualPad' {
	At('BottomLeft', 260, 240, 220, 220),
	UIVirtualPad { marker = 'Marker', corner = 'PadCorner', base = 'Base' },
	Object 'Base' {
		Fill(),
		Box('#FFF9EC40', { radius = 110, outline = 5, outlineColor = '#FFF9ECB0' }),
		Object 'Middle' { At('Center', 0, 0, 30, 30), Box('#FFF9ECB0', { radius = 15 }) },
	},
	Object 'Marker' {
		Fill(), CanvasGroup {},
		Object 'Knob' {
			At('Center', 0, 66, 92, 92),
			Box(c.Paper, Raised(8, { radius = 46, outline = 5, outlineColor = c.Accent })),
		},
	},
}

local zoom = Object 'Zoom' {
	At('Right', -60, -80, 16, 170),
	CanvasGroup { alpha = 0 },
	UIPinchingSlider { slider = '.', canvasGroup = '.' },
	Box('#3B2A2080', { radius = 8 }),
	ScrollBar { handle = 'Handle', size = 0.12 },
	Object 'Handle' { RectTransform {}, Box(c.Gold, { radius = 8 }) },
	kit.Icon(At('Top', 0, 30, 40, 40), 'Plus'),
	kit.Icon(At('Bottom', 0, -30, 40, 40), 'Minus'),
}

local function Hidden(button) return function(fields) return { button(fields), active = false } end end

Object 'Ingame' {
	kit.Screen(100),
	UIIngame {
		field = 'Field', bagButton = 'BagButton', menuButton = 'MenuButton', bagCover = 'BagButtonCover',
		menuCover = 'MenuButtonCover', hearts = 'Hearts', clock = 'DayClock', log = 'Log', carousel = 'Carousel',
		virtualPad = 'VirtualPad', zoom = 'Zoom', commonButton = 'CommonButton', skipButton = 'Skip',
		cancelPanel = 'CancelPanel', portraits = 'BustUp', talk = 'TextBox', answers = 'TextBoxChoices',
		areaName = 'AreaName', chapter = 'Chapter', skillUp = 'SkillUp', task = 'Task', actionGuide = 'ActionGuide',
		objectBar = 'ObjectBar', cropBalloon = 'CropBalloon', cropAction = 'CropAction', mineAction = 'MineAction',
		dodge = 'Dodge', padDodge = 'PadDodge', rodGauge = 'RodGauge', worldWidgets = 'WorldWidgets',
	},

	Object 'Field' {
		Fill(),
		Object 'WorldWidgets' { kit.Screen(98), UIWorldSpaceInfoContainer {} }, -- behind the small map, too
		Balloons(),
		Include('ui/hud/RodGauge')(),
		hearts.Balloon 'HeartBalloon',
		kit.Safe { clock, task, zoom },
	},
	Object 'PadCorner' { At('Center', 0, 0, 10, 10) },
	pad,
	kit.Safe {
		hearts.Bar('Hearts', At('TopLeft', 330, -62, 600, 64), 'HeartBalloon'),
		banners.Log(),
		Object 'Flute' {
			At('BottomRight', -400, 88, 108, 108),
			UIFluteButton { button = 'Blow' },
			kit.IconButton('Blow', Fill(), 'Flute', {
				look = 'Paper', guide = 'FluteKey',
				front = kit.GuideIcon('FluteKey', At('TopLeft', 10, -8, 56, 48)),
			}),
		},
		-- Not among the field's widgets: a race hides those, and needs this one.
		kit.IconButton('CommonButton', At('BottomRight', -100, 260, 132, 132), 'icon_context_back_001_00', {
			look = 'Calm',
			fields = { icon = 'icon_context_back_001_00', cover = 'CommonButtonCover' },
			front = { Cover 'CommonButton', kit.KeyCap('Key', At('TopLeft', 10, -8, 56, 48), 'act_Cancel') },
			Button = Hidden(UIIngameCommonButton),
		}),
		FieldButton('BagButton', -256, 'Satchel', UIItemBagButton),
		FieldButton('MenuButton', -100, 'Notebook', UIMainMenuButton),
	},
	banners.AreaName(),
	banners.SkillUp(),
	Object 'CancelPanel' { Fill(), Image { color = '#FFFFFF00' }, UICancelPanel {} },
	Dodge(),
	Carousel(),
	Include 'ui/Talk',
	Object 'Above' {
		kit.Screen(1004),
		kit.Safe {
			kit.Button('Skip', At('TopRight', -210, -74, 360, 88), '', {
				look = 'Paper', message = 'HUD_SKIP', guide = true, Button = Hidden(CommonUIButton),
			}),
		},
	},
	banners.Chapter(),
}

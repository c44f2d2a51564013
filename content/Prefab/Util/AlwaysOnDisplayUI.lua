-- What lies above every screen: fade, loading screen, wipe, notices.
local kit = Include 'ui/Kit'
local c, At, Fill, Box, Raised, Icon, Text, Tween = kit.c, kit.At, kit.Fill, kit.Box, kit.Raised, kit.Icon, kit.Text, kit.Tween

-- A small stage far below the world, with a camera of its own and lamps that no weather dims.
local function Stage(name, place, pitch, distance, down, model)
	return Object(name) { position = place, rotation = {pitch, 0, 0},
		Camera { fieldOfView = 27, clear = 'Color', background = '#D9EEF1', far = distance * 2, order = -10 },
		Object 'Floor' { position = {0, -down, distance}, rotation = {-pitch, 0, 0},
			Copy('Assets/models/' .. model .. '.lua') {},
			Object 'Lamp' { position = {-1.7, 3, -2.6}, Light { color = '#FFE9C4', intensity = 1.3, range = 9 } } } }
end

-- A round window onto one of these stages, above the prompts for the tips.
local window = Object 'Window' { At('BottomRight', -210, 250, 300, 300), Box(c.White, Raised(26, { radius = 150 })),
	Object 'Sprout' { Fill(13), RawImage { radius = 137 } }, Object 'Moving' { Fill(13), RawImage { radius = 137 } } }

-- Tips for whoever waits. They turn their pages by themselves.
local dots, counts, currents = kit.PageDots(At('Bottom', 0, 44, 600, 22), 10)
local tip = Object 'Tip' {
	At('Center', 0, 90, 1240, 600), active = false, BTweenGroup {}, CanvasGroup {},
	Tween(BTweenAlpha, 'Wait', 0.3, 0, 1, { mode = 'CanvasGroup' }),
	TipsDialog {
		isLoading = true, tweens = '.', title = 'Title', context = 'Context', tipsImage = 'Picture',
		pageCountMarks = counts, pageCurrentMarks = currents, arrowL = 'ArrowL', arrowR = 'ArrowR',
		flickTarget = 'Card', closeButton = 'Close', closeText = 'Close/Face/Label', loadTween = 'Coming',
		guideL = 'GuideL', guideR = 'GuideR',
	},
	kit.Window('Card', Fill(), '', {
		InputOnceFlickTarget {},
		Object 'Frame' {
			At('Left', 330, 0, 520, 380),
			Box(c.Horizon, { topColor = c.Sky, radius = 40, outline = 5, outlineColor = c.PaperEdge }),
			Icon(At('Center', 0, 0, 150, 150), 'Tip'),
			Object 'Coming' { BTweenGroup {}, RectTransform {} },
			Object 'Picture' { Fill(5), active = false, RawImage { radius = 36 } },
		},
		Text('Context', RectTransform { anchors = {0, 0, 1, 1}, position = {275, 4}, size = {-690, -190} }, '',
			{ size = kit.size.body, align = 'Left' }),
		dots,
		kit.IconButton('ArrowL', At('Left', 0, 0, 92, 92), 'ArrowLeft',
			{ contents = kit.GuideIcon('GuideL', At('Center', 0, -100, 116, 80)) }),
		kit.IconButton('ArrowR', At('Right', 0, 0, 92, 92), 'ArrowRight',
			{ contents = kit.GuideIcon('GuideR', At('Center', 0, -100, 116, 80)) }),
		kit.Button('Close', At('Bottom', 0, -20, 320, 100), ''),
	}),
}

local function Cloud(name, x, y, width)
	return Object(name) { At('Top', x, y, width, width * 150 / 360), Image { sprite = 'Assets/ui/loading/Cloud.png' } }
end
local general = Object 'General' {
	Fill(), CanvasGroup {},
	Animator { graph = 'Assets/animations/ui/Sky.lua', unscaled = true },
	Image { touchable = true, style = { color = '#FDF0D8', topColor = '#A5D4E6' } },
	InputTouchTarget {},
	Cloud('Far', 560, -110, 230),
	Cloud('Middle', 250, -250, 300),
	Cloud('Near', -620, -190, 400),
	kit.Valley(420),
	tip,
	kit.Safe {
		Text('Loading', At('BottomRight', -590, 180, 420, 70), '', {
			message = 'UI_NOW_LOADING', size = kit.size.title, color = c.White, align = 'Right', material = 1,
		}),
		window,
	},
}

-- The way into the mine: a lantern's light, and the clock that runs.
local rocks = { Fill() }
for i = 0, 23 do
	local angle, size = i / 24 * 2 * math.pi, 430 + i * 5 % 4 * 70
	table.insert(rocks, Object 'Rock' {
		rotation = {0, 0, i * 37},
		RectTransform {
			anchors = {
				0.5 + 0.53 * math.cos(angle),
				0.5 + 0.56 * math.sin(angle),
				0.5 + 0.53 * math.cos(angle),
				0.5 + 0.56 * math.sin(angle),
			},
			size = {size, size * 0.9},
		},
		Box(i % 2 == 0 and '#1F1713' or '#261C17', { radius = 120 }),
	})
end
local mine = Object 'Mine' {
	Fill(), CanvasGroup {},
	Image { touchable = true, style = { color = '#2B211C', topColor = '#4B3A31' } },
	InputTouchTarget {},
	Object 'Glow' { At('Center', 0, 0, 1900, 1500), Image { sprite = 'Assets/ui/loading/Lantern.png' } },
	Object 'Rocks' (rocks),
	Object 'WayClock' {
		At('Center', 0, 0, 640, 300),
		Box(c.Paper, Raised(30, { radius = 60, outline = 6, outlineColor = c.PaperEdge })),
		UITimeLoading {
			seasonIcon = 'Season', weatherIcon = 'Weather', timeZoneIcon = 'Part', date = 'Date', week = 'Week',
			time = 'Time', ampm = 'Half',
		},
		Object 'Season' { At('Left', 92, 66, 92, 92), Image { keepAspect = true } },
		Text('Date', At('Left', 250, 68, 200, 70), '', { size = kit.size.title, align = 'Left', wrap = false }),
		Text('Week', At('Left', 420, 66, 140, 60), '', {
			size = kit.size.label, color = c.InkSoft, align = 'Left', wrap = false,
		}),
		Object 'Weather' { At('Right', -84, 66, 92, 92), Image { keepAspect = true } },
		Object 'Part' { At('Left', 92, -62, 92, 92), Image { keepAspect = true } },
		Text('Time', At('Left', 300, -62, 300, 110), '', { size = kit.size.hero, align = 'Left', wrap = false }),
		Text('Half', At('Right', -110, -72, 130, 60), '', { size = kit.size.label, color = c.InkSoft, wrap = false }),
	},
}

-- Three hedges that rush over the screen, one after the other.
local function Hedge(name, color, turn, foliage)
	local hedge = { RectTransform { size = {3300, 3000} }, rotation = {0, 0, -12}, Box(color),
		Tween(BTweenPosition, 'In', 0.42, {-3250, 0, 0}, {0, 0, 0}, { anchored = true, delay = turn * 0.09 }),
		Tween(BTweenPosition, 'Out', 0.42, {0, 0, 0}, {3250, 0, 0}, { anchored = true, delay = (2 - turn) * 0.09 }) }
	for i = 0, 9 do
		local size = 400 + (i * 7 + turn * 3) % 5 * 40
		for _, side in ipairs { 'Left', 'Right' } do
			table.insert(hedge, Object 'Leaves' { At(side, 0, -1350 + i * 300, size, size), Box(color, { radius = 400 }) })
		end
	end
	table.insert(hedge, foliage or {})
	return Object(name)(hedge)
end

-- The front one has leaves, for it may cover the screen for some seconds.
local function Foliage()
	local leaves, shades = { RectTransform {} }, { '#557D38', '#6E9A4A', '#5C8A3C', '#79A653', '#4F7534' }
	for i = 0, 16 * 12 - 1 do
		local column, row, size = i % 16, i // 16, 230 + i * 37 % 5 * 24
		table.insert(leaves, Object 'Leaf' {
			At('Center', (column - 7.5) * 170 + row % 2 * 85 + i * 29 % 50, (row - 5.5) * 140 + i * 53 % 40, size, size / 2),
			rotation = {0, 0, 20 + i * 67 % 130},
			Image { sprite = 'Assets/ui/loading/Leaf.png', color = shades[i * 7 % 11 % 5 + 1] },
		})
	end
	return Object 'Foliage' (leaves)
end

Object 'AlwaysOnDisplayUI' {
	AlwaysOnDisplayUIContainer {
		loadingScreenControl = 'Loading', fadeManager = 'Fade', wipeManager = 'Wipe',
		achievementNotification = 'Achievement', loadingIcon = 'LoadingIcon',
	},
	Object 'Fade' {
		kit.Screen(1000), CanvasGroup {},
		FadeManager { canvasGroup = '.', image = 'Color', canvas = '.' },
		Object 'Color' { Fill(), Image {}, InputTouchTarget {} },
	},
	Object 'Loading' {
		kit.Screen(1001),
		LoadingScreen {
			canvasGroup = 'General', mineLoadCanvasGroup = 'Mine', uiTimeLoading = 'WayClock', tipsDialog = 'Tip',
			loading2DAnimation = 'SproutStage', loading2DRawImage = 'Sprout', moving2DAnimation = 'MovingStage',
			moving2DRawImage = 'Moving',
		},
		general, mine,
	},
	Object 'Wipe' {
		kit.Screen(1010),
		CanvasGroup { alpha = 0 },
		BTweenGroup {},
		WipeManager { canvasGroup = '.', tweens = '.' },
		Hedge('Back', c.GrassLight, 0),
		Hedge('Middle', c.Leafy, 1),
		Hedge('Front', c.LeafyDark, 2, Foliage()),
	},
	Object 'LoadingIcon' {
		kit.Screen(1020), BTweenGroup {},
		kit.Safe {
			Object 'Leaf' {
				At('BottomRight', -90, 90, 96, 96),
				CanvasGroup { alpha = 0 },
				Image { sprite = 'Assets/ui/icons/Leaves.png' },
				Tween(BTweenAlpha, 'In', 0.2, 0, 1, { mode = 'CanvasGroup' }),
				Tween(BTweenAlpha, 'Out', 0.2, 1, 0, { mode = 'CanvasGroup' }),
				Tween(BTweenRotation, 'In', 0.6, {0, 0, -12}, {0, 0, 12}, { style = 'PingPong' }),
			},
		},
	},
	Object 'Achievement' {
		kit.Screen(kit.order.window + 10), -- before a tip's card
		UIAchievementNotification { tweens = 'Banner', icon = 'Medal', title = 'Name', text = 'Earned' },
		Object 'Banner' {
			At('Bottom', 0, 118, 560, 80), BTweenGroup {}, -- between the keys' guide and a card's button
			CanvasGroup { alpha = 0 },
			kit.InAndOut(),
			Box(c.Paper, Raised(12, { radius = 40, outline = 5, outlineColor = c.Gold })),
			Icon(At('Left', 56, 0, 62, 62), 'Medal'),
			Text('Name', Fill(102, 34, 36, 2), '', { align = 'Left', fit = true }),
			Text('Earned', Fill(102, 4, 36, 42), '', { size = kit.size.small, color = c.InkSoft, align = 'Left', fit = true }),
		},
	},
	Stage('SproutStage', {0, -500, 0}, 12, 4.1, 0.48, 'Sprout'),
	Stage('MovingStage', {100, -500, 0}, 8, 12.5, 1.8, 'MovingHouse'),
}

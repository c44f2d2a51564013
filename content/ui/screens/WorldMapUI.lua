-- The map. View is the picture with all that lies on it; it hangs in the round window of the HUD, or in that of the
-- menu's page. In the mine the dowsing map stands where the small map does.
local kit = Include 'ui/Kit'
local icons, sheet = Include 'ui/map/Icons', Include 'village/map/Sheet'
local c, At, Fill, Box, Tween = kit.c, kit.At, kit.Fill, kit.Box, kit.Tween

local function Layer(name, contents) return Object(name) { At('Center', 0, 0, 0, 0), contents } end
local function Brackets(name, size, sprite, more)
	return Object(name) {
		At('Center', 0, 0, 0, 0), active = false, BTweenGroup {}, more or {},
		Object 'Brackets' {
			At('Center', 0, 0, size, size),
			Image { sprite = 'Assets/ui/map/MAP_ICON_COMMON_001_' .. sprite .. '.png' },
			Tween(BTweenScale, 'Cursor_Loop', 0.5, {1, 1, 1}, {1.1, 1.1, 1}, { style = 'PingPong' }),
		},
	}
end

local balloons, kinds = {}, { 'MainTasks', 'CommonTasks', 'SeasonTasks', 'UniqueTasks', 'VolunteerTasks' }
for i, kind in ipairs(kinds) do
	balloons[i] = Layer(kind, WorldMapTodoBalloonRoot { balloon = i == 1 and 'TaskBalloon' or 'RequestBalloon' })
end

local titleX, titleY = sheet.At(table.unpack(sheet.title))
local picture = Layer('Scaler', {
	Object 'Village' { At('Center', 0, 0, sheet.width, sheet.height), Image { sprite = 'Assets/ui/map/Village.png' } },
	Layer('ChangeObjects', icons.ChangeObjects()),
	kit.Text('Title', At('Center', titleX, titleY + 18, 240, 60), '', {
		size = 46, color = c.RoofRedDark, message = 'MAP_Village', wrap = false,
	}),
	kit.Text('Subtitle', At('Center', titleX, titleY - 17, 240, 24), '', {
		size = 16, color = c.InkSoft, message = 'MAP_TITLE_LINE', wrap = false,
	}),
})

local view = Object 'View' {
	Fill(), ClipArea {},
	Object 'Ground' {
		Fill(),
		Image { touchable = true, style = { color = '#F3E5C6' } },
		InputTouchTarget { ignoreLayerOrder = true },
	},
	Layer('MapImage', {
		WorldMapMapImage { scaler = 'Scaler' },
		picture,
		Object 'MinimapFade' {
			At('Center', 0, 0, 290, 290),
			WorldMapBlackFade { anchor = 'MinimapWindow' },
			Image { sprite = 'Assets/ui/map/Icon_Map_Fade.png' },
		},
		Layer('PlaceNames', icons.PlaceNames()),
		Layer('Facilities', icons.Facilities()),
		Layer('Villagers', {}),
		Layer('Signs', icons.Pin()),
		Brackets('Selection', 70, '01'),
		Layer('Marker', {
			WorldMapAutoMoveMarker { destination = 'Goal', noEntry = 'NoEntry' },
			icons.Picture('Goal', At('Center', 12, 26, 64, 64), 'Goal'),
			Object 'NoEntry' { -- above the pointer's brackets
				At('Center', 0, 0, 10, 10),
				Object 'Post' { At('Center', 0, 32, 8, 56), Box(c.Ink, { radius = 4 }) },
				kit.Icon(At('Center', 0, 72, 52, 52), 'NoEntry'),
			},
		}),
		icons.Player(),
		Layer('Balloons', balloons),
		Layer('IconName', {
			active = false,
			WorldMapIconNameText { text = 'Name' },
			Object 'Plate' {
				At('Center', 0, -66, 200, 52),
				Box(c.Ink, { radius = 26, outline = 3, outlineColor = c.Paper }),
				SizeFitter { width = 'Preferred' },
				HorizontalLayout { alignment = 'Center', sizeWidth = true, padding = { left = 22, right = 22 } },
				kit.Text('Name', At('Center', 0, 0, 100, 48), '', { size = 30, color = c.White, wrap = false }),
			},
		}),
	}),
}

local zoom = Object 'MapZoom' {
	At('Right', -50, 60, 16, 360),
	CanvasGroup { alpha = 0 },
	UIPinchingSlider { slider = '.', canvasGroup = '.' },
	Box('#3B2A2080', { radius = 8 }),
	ScrollBar { handle = 'Handle', size = 0.12 },
	Object 'Handle' { RectTransform {}, Box(c.Gold, { radius = 8 }) },
	kit.Icon(At('Top', 0, 30, 40, 40), 'Plus'),
	kit.Icon(At('Bottom', 0, -30, 40, 40), 'Minus'),
}

local page = Object 'MapPage' {
	kit.Screen(401), CanvasGroup {}, active = false,
	Object 'Entity' {
		At('Center', 0, -20, 1752, 832), CanvasGroup {},
		Object 'PageWindow' {
			Fill(), view,
			Brackets('MapCursor', 84, '00', WorldMapCursor {
				image = 'Brackets', tweens = '.', rangeZoomOut = 30, rangeNormal = 40,
			}),
		},
		Object 'Rim' { Fill(-1), Box(c.White, { radius = 35, hollow = true, outline = 4, outlineColor = c.PaperEdge }) },
		zoom,
		Object 'Walk' {
			At('BottomRight', -300, 68, 330, 88),
			kit.Wall(), -- else a click on the disabled button would choose the place below it
			kit.Button('WalkThere', Fill(), '', { look = 'Leafy', message = 'GUIDE_WALK', guide = true, size = 36 }),
		},
		kit.IconButton('ToMe', At('BottomRight', -72, 68, 92, 92), nil, {
			look = 'Paper', guide = 'ToMeKey',
			front = {
				icons.Picture('Me', At('Center', 0, 6, 52, 52), 'Player_001'),
				kit.GuideIcon('ToMeKey', At('TopRight', -8, -6, 56, 56)),
			},
		}),
	},
	Object 'Cover' { At('Center', 0, -20, 1752, 832), CanvasGroup {}, Box('#F3E5C6', { radius = 34 }) },
}

-- Both small maps hang below the clock.
local function Round(name, contents) return Object(name) { At('TopRight', -178, -332, 300, 300), active = false, contents } end
local function Rim(color)
	return Object 'Rim' { Fill(), Box(c.White, { radius = 150, hollow = true, outline = 9, outlineColor = color }) }
end

local minimap = Round('Minimap', {
	kit.Plate(c.PaperEdge, kit.Raised(12, { radius = 150, outline = 3, outlineColor = c.PaperEdge })),
	Object 'MinimapWindow' { Fill(7), CanvasGroup { touchable = false } },
	Object 'Frame' { Fill(3), Rim(c.Paper) },
	Object 'North' {
		At('Top', 0, -5, 34, 34),
		Box(c.RoofRed, { radius = 17, outline = 3, outlineColor = c.Paper }),
		kit.Text('N', Fill(0, 1, 0, 0), 'N', { size = 20, color = c.White }),
	},
})

local function Lit(from, to)
	return {
		BTweenGroup {},
		CanvasGroup { alpha = from },
		Tween(BTweenAlpha, 'On', 0.3, from, to, { mode = 'CanvasGroup' }),
		Tween(BTweenAlpha, 'Off', 0.4, to, from, { mode = 'CanvasGroup' }),
	}
end
local function Circle(size, color)
	return Object 'Circle' {
		At('Center', 0, 0, size, size),
		Box(c.White, { radius = size, hollow = true, outline = 2, outlineColor = color }),
	}
end

local dowsing = Round('DowsingMap', {
	Image { touchable = true, style = kit.Raised(12, { color = '#2B2430D8', radius = 150 }) },
	UIButtonBase {},
	DowsingMapController {
		marker = 'Find', markers = 'Finds', areaMap = 'AreaMap', arrow = 'Digger', button = '.', guide = 'DowseKey', frameTweens = 'Glow',
		baseTweens = 'Depths', itemColor = c.Gold, stairColor = '#7FE3F0',
	},
	Object 'Depths' { Fill(7), Lit(0, 1), Box('#3F4F78', { radius = 150 }) },
	Circle(96, '#FFFFFF28'),
	Circle(192, '#FFFFFF28'),
	Object 'DowsingWindow' {
		Fill(9), ClipArea { radius = 150 },
		Object 'AreaMap' { At('Center', 0, 0, 0, 0), active = false },
		Layer('Finds', {}),
	},
	icons.Picture('Digger', At('Center', 0, 0, 26, 26), 'Player_001'),
	Rim(c.StoneDark),
	Object 'Glow' { Fill(), Lit(0, 1), Rim(c.Gold) },
	Object 'Hint' {
		At('Bottom', 0, 4, 170, 44),
		Box(c.Paper, { radius = 22, outline = 3, outlineColor = c.PaperEdge }),
		kit.Text('Dowse', Fill(12, 2, 12, 0), '', { size = kit.size.small, message = 'MAP_DOWSE', fit = true, wrap = false }),
		kit.GuideIcon('DowseKey', At('Left', -18, 0, 52, 52)),
	},
	Object 'Find' {
		At('Center', 0, 0, 10, 10), active = false,
		Lit(0, 1),
		DowsingMapIcon { tweens = '.', dot = 'Dot', halo = 'Halo' },
		Object 'Halo' {
			At('Center', 0, 0, 20, 20),
			Image { color = '#FFFFFF55', style = { radius = 10 } },
			Tween(BTweenScale, 'Wait', 0.45, {1, 1, 1}, {1.35, 1.35, 1}, { style = 'PingPong' }),
		},
		Object 'Dot' { At('Center', 0, 0, 11, 11), Image { style = { radius = 6 } } },
	},
})

Object 'WorldMapUI' {
	kit.Screen(99),
	WorldMapManager {
		page = 'MapPage', pageWindow = 'PageWindow', minimap = 'Minimap', minimapWindow = 'MinimapWindow',
		mask = 'View', cover = 'Cover', entity = 'Entity', image = 'MapImage', dowsingMap = 'DowsingMap',
		minimapFade = 'MinimapFade', pinMark = 'PinMark',
		dragTarget = 'Ground', resetButton = 'ToMe', walk = 'Walk', moveButton = 'WalkThere', zoomSlider = 'MapZoom',
		cursor = 'MapCursor', selection = 'Selection', marker = 'Marker', nameLabel = 'IconName', balloons = kinds,
		playerIcon = 'PlayerIcon', pinIcon = 'FreePin', facilities = 'Facilities', placeNames = 'PlaceNames',
		changeObjects = 'ChangeObjects', lowIcons = 'Signs', highIcons = 'Villagers', travelIcon = 'TravelIcon',
		fishingIcon = 'FishingIcon', villagerIcon = 'VillagerIcon', childIcon = 'ChildIcon', mobIcon = 'MobIcon',
		findIcon = 'FindIcon', cropIcon = 'CropIcon', animalIcon = 'AnimalIcon',
		imageSize = {sheet.width, sheet.height}, mapSize = sheet.mapSize, worldSize = sheet.worldSize,
		scales = {0.9, 1.55, 2.4}, moveTimes = {0.3, 0.4, 0.5}, minimapScale = 1.2, minemapScale = 1.35,
		detailIconScale = 1.35, minimapIconScale = 0.8, cursorSpeed = 11, pinchSensitivity = 12, padSensitivity = 10,
		doubleTapInterval = 0.4, fastTravelFlag = 351,
	},
	kit.Safe { minimap, dowsing },
	page,
	Object 'Templates' {
		active = false, RectTransform {},
		icons.Templates(), icons.Balloon('TaskBalloon', c.Warning), icons.Balloon('RequestBalloon', c.RoofBlue),
	},
}

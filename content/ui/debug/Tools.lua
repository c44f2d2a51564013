-- The developers' menu and what belongs to it. Its canvases measure 960 by 540, so that a column holds twenty entries.
local kit = Include 'ui/Kit'
local c, Fill, Box = kit.c, kit.Fill, kit.Box

local tools = {}
local WALL, FACE, FIELD = '#2B211BE6', '#4A3A2FF2', '#1C1511'

local function Screen(order)
	return { Canvas { sortingOrder = order, overrideSorting = true, referenceSize = {960, 540} }, Fill() }
end

-- A rectangle by its upper left corner, which lies so far from a point of its parent.
local function From(anchors, x, y, width, height)
	return RectTransform { anchors = anchors, pivot = {0, 1}, position = {x, y}, size = {width, height} }
end

local function Words(text, style)
	style = style or {}
	return Label {
		text = text, size = style.size or 12, smallestSize = style.smallest or 7, autoSize = not style.wrap,
		wrap = style.wrap or false, markup = false, alignment = style.align or 'Left', color = style.color or c.Paper,
		touchable = style.touchable or false, material = style.material,
	}
end

local function Face(color) return Image { touchable = true, style = { color = color, radius = 3 } } end
local function Ring(name, margin)
	return Object(name) {
		Fill(margin), active = false,
		Box(c.White, { radius = 4, hollow = true, outline = 1.5, outlineColor = c.Gold }),
	}
end

-- Items

-- What takes touches outside of the windows keeps them from the field, too.
local function Item(name, rect, Kind, fields, contents)
	fields.label, fields.selection = 'Label', 'Selection'
	return Object(name) { rect or From('TopLeft', 0, 0, 150, 25), Kind(fields),
		Object 'Face' { tag = 'TouchUI', Fill(1), Face(FACE), InputTouchTarget {} }, contents, Ring('Selection', 0.5) }
end

local function Button(name, rect, color)
	return Item(name, rect, DebugMenuItemButton, {}, Object 'Label' {
		Fill(6, 2, 6, 2),
		Words('', { align = 'Center', color = color }),
	})
end

local function Toggle(name, rect)
	return Item(name, rect, DebugMenuItemToggle, { mark = 'Mark' }, {
		Object 'Box' {
			kit.At('Left', 13, 0, 14, 14),
			Box(FIELD, { radius = 3 }),
			Object 'Mark' { Fill(3), Box(c.Leafy, { radius = 2 }) },
		},
		Object 'Label' { Fill(25, 2, 5, 2), Words('') },
	})
end

-- An item of two lines: its label, and its controls below.
local function Tall(name, Kind, fields, controls)
	fields.height = 41
	return Item(name, nil, Kind, fields, {
		Object 'Label' { From('TopLeft', 6, -2, 139, 16), Words('', { size = 11 }) },
		controls,
	})
end

local function Control(left, width) return From('TopLeft', left, -19, width, 18) end

local function Field(name, left, width)
	return Object(name) {
		Control(left, width),
		Face(FIELD),
		ClipArea {},
		TextField { label = 'Letters', caret = 'Caret', selection = 'Selected' },
		Object 'Selected' { kit.At('Left', 0, 0, 2, 14), Box(c.AccentDark) },
		Object 'Letters' { Fill(3, 1, 3, 1), Words('', { size = 11, color = c.Window }) },
		Object 'Caret' { kit.At('Left', 0, 0, 1, 14), Box(c.White) },
	}
end

local function Submit()
	return Object 'Submit' {
		Control(120, 26),
		Face(c.LeafyDark),
		Object 'Text' { Fill(), Words('OK', { size = 10, align = 'Center' }) },
		Ring('SubmitSelection', -1),
	}
end

local function Templates()
	return {
		Button 'Button',
		Toggle 'Toggle',
		Tall('Dropdown', DebugMenuItemDropdown,
			{ list = 'DebugList', caption = 'Caption', submit = 'Submit', submitSelection = 'SubmitSelection' },
			{
				Object 'Choice' {
					Control(4, 114),
					Face(FIELD),
					Object 'Room' {
						Fill(3, 1, 13, 1), ClipArea {},
						Object 'Caption' { Fill(), Words('', { size = 11, smallest = 10, color = c.Window }) },
					},
					Object 'Arrow' { kit.At('Right', -7, 0, 10, 14), Words('▼', { size = 8, align = 'Center' }) },
				},
				Submit(),
			}),
		Tall('Slider', DebugMenuItemSlider,
			{ inputs = {'Value'}, slider = 'Way', fill = 'Amount', sliderSelection = 'SliderSelection' },
			{
				Object 'Way' {
					Control(4, 84),
					Face(FIELD),
					Object 'Amount' { Fill(0, 4, 0, 4), Box(c.Leafy, { radius = 2 }) },
					Ring('SliderSelection', -1),
				},
				Field('Value', 91, 55),
			}),
		Tall('Number', DebugMenuItemInputNumeric, { inputs = {'Value'} }, Field('Value', 4, 142)),
		Tall('Text', DebugMenuItemInputString, { inputs = {'Value'} }, Field('Value', 4, 142)),
		Tall('Vector', DebugMenuItemInputVector3, { inputs = {'X', 'Y', 'Z'}, submit = 'Submit' }, {
			Field('X', 4, 37),
			Field('Y', 42.5, 37),
			Field('Z', 81, 37),
			Submit(),
		}),
	}
end

-- The menu

local function Window(name, left, columns)
	return Object(name) { From('TopLeft', left, -20, 300, 520), active = false, Face(WALL),
		DebugMenuWindow { title = 'Title', items = 'Items', back = 'Back', maxColumns = columns },
		Object 'Title' { From('TopLeft', 6, -1, 140, 18), Words('', { size = 13, color = c.Gold }) },
		Object 'View' { Fill(0, 0, 0, 20), ClipArea {},
			Object 'Items' { From('TopLeft', 0, 0, 10, 10), Templates(), Button('Back', nil, c.Gold) } } }
end

local function List()
	local height, rows, names = 20, {}, {}
	for i = 1, 20 do
		names[i] = 'Row' .. i
		rows[i] = Object(names[i]) { From('TopLeft', 6, height * (1 - i), 276, height), Words('', { touchable = true }) }
	end
	return Object 'DebugList' {
		Fill(), active = false,
		Image { touchable = true, color = '#00000000' },
		DebugModifiedDropDown {
			panel = 'Panel', cursor = 'Cursor', scrollBar = 'Bar', handle = 'Handle', rows = names, height = height,
		},
		Object 'Panel' {
			From('Center', 0, 0, 300, 400),
			Image { touchable = true, style = { color = FIELD, radius = 3, outline = 1, outlineColor = c.Gold } },
			Object 'Cursor' { From('TopLeft', 0, 0, 300, height), Box(c.AccentDark, { radius = 3 }) },
			rows,
			Object 'Bar' {
				RectTransform { anchors = 'StretchRight', position = {-8, 0}, size = {14, -2} },
				Face(FACE),
				Object 'Handle' { Fill(0, -2, 0, -2), Box(c.Gold, { radius = 3 }) },
			},
		},
	}
end

function tools.Menu()
	return Object 'DebugMenu' {
		Screen(30000),
		DebugMenuRoot {
			mainWindow = 'MainWindow', subWindow = 'SubWindow', group = 'Windows', list = 'DebugList',
			ezActive = 'EzActive',
		},
		Toggle('EzActive', From('TopRight', -90, 0, 90, 20)),
		Object 'Windows' { Fill(), CanvasGroup {}, Window('MainWindow', 10, 2), Window('SubWindow', 310, 4), List() },
	}
end

function tools.FreeCamera()
	return {
		Object 'DebugCamera' {
			tag = 'MainCamera', active = false,
			Camera { order = 1 },
			DebugCameraControl {
				translationSpeed = 10, rotateSpeed = 120, camera = '.', panel = 'DebugCameraPanel', pose = 'Pose',
				copyPosition = 'CopyPosition', copyEulerAngle = 'CopyEulerAngle',
			},
		},
		Object 'DebugCameraPanel' {
			Screen(29999),
			active = false,
			Object 'Panel' {
				From('TopRight', -210, -100, 200, 260),
				Box(WALL, { radius = 3 }),
				Object 'Title' { From('TopLeft', 5, -1, 190, 18), Words('DebugCamera', { size = 13, color = c.Gold }) },
				Object 'Pose' { From('TopLeft', 5, -22, 190, 160), Words('', { size = 15, align = 'TopLeft', wrap = true }) },
				Button('CopyPosition', From('TopLeft', 5, -190, 190, 30)),
				Button('CopyEulerAngle', From('TopLeft', 5, -220, 190, 30)),
			},
		},
	}
end

function tools.Log()
	local entries, names = {}, {}
	for i = 1, 6 do
		names[i] = 'Entry' .. i
		entries[i] = Object(names[i]) {
			From('TopLeft', 0, 0, 600, 50), active = false,
			Box(WALL, { radius = 3, outline = 1, outlineColor = c.Warning }),
			ClipArea {},
			DebugLogViewElm { message = 'Message', rect = '.', more = 'More', less = 'Less' },
			Object 'Message' { Fill(6, 0, 60, 3), Words('', { wrap = true, align = 'TopLeft' }) },
			Button('More', From('TopRight', -52, -2, 50, 23)),
			Button('Less', From('TopRight', -52, -25, 50, 23)),
		}
	end
	return Object 'DebugLog' {
		DebugRootLogControl { view = 'Errors', close = 'CloseErrors', logs = names },
		Object 'Errors' {
			Screen(30002),
			active = false,
			Object 'Entries' {
				From('BottomRight', -605, 340, 600, 335),
				VerticalLayout { spacing = 2, alignment = 'BottomRight' },
				entries,
				Button('CloseErrors', From('TopLeft', 0, 0, 150, 25), c.Gold),
			},
		},
	}
end

-- The menu switches these on.
function tools.Testers()
	local function Tester(name, Kind, rect)
		return Object(name) {
			rect, active = false,
			Kind { label = '.' },
			Words('', { wrap = true, align = 'TopLeft', material = 'Assets/Font/House_001.asset' }),
		}
	end
	return Object 'Testers' { Screen(29999), Tester('FPSDisplay', FPSDisplay, From('TopLeft', 10, -2, 300, 18)),
		Tester('VibrationTester', VibrationTester, From('BottomRight', -210, 170, 200, 160)) }
end

-- A button for sample scenes, which works without the menu. `call` is what it does: {object, operation, argument}.
function tools.SceneButton(name, text, x, y, call)
	return Object(name) { From('TopLeft', x, -y, 100, 50), Face(FACE), TweenButton { onButtonClick = { call } },
		Object 'Label' { Fill(6), Words(text, { size = 16, align = 'Center' }) } }
end

function tools.GrassDebug()
	return Object 'GrassDebug' {
		Screen(0),
		GrassDebug {},
		tools.SceneButton('FarGrassButton', '遠景草', 10, 10, {'GrassDebug', 'Switch'}),
	}
end

tools.Screen = Screen

return tools

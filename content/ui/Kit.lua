-- What all screens are made of. Each function gives an object with its looks and motions for every state;
-- the component on it does the work.
--
--	local kit = Include 'ui/Kit'
--	Object 'Farewell' { kit.Screen(400), BTweenGroup {},
--		kit.Window('Window', kit.At('Center', 0, 0, 900, 420), 'Farewell', {
--			kit.Text('Question', kit.At('Top', 0, -110, 760, 120), 'Leave the village?'),
--			kit.Button('Yes', kit.At('Bottom', -180, 90, 300, 100), 'Yes'),
--			kit.Button('No', kit.At('Bottom', 180, 90, 300, 100), 'No', { look = 'Calm' }),
--		}) }
--
-- Scenes/samples/KitSample.lua and ListSample.lua show everything.
local c = Include 'style/Palette'
local kit = { c = c }

-- Sizes of letters, for a canvas of 1920 by 1080: readable on a phone at arm's length.
kit.size = { hero = 84, title = 48, button = 40, body = 40, label = 35, small = 27 }
local size = kit.size

-- Places and looks

-- A rectangle whose middle stands so far from a point of its parent.
function kit.At(anchors, x, y, width, height)
	return RectTransform { anchors = anchors, position = {x, y}, size = {width, height} }
end

-- Fills the parent, but for margins.
function kit.Fill(left, bottom, right, top)
	left, bottom, right, top = left or 0, bottom or left or 0, right or left or 0, top or left or 0
	return RectTransform { anchors = 'Stretch', position = {(left - right) / 2, (bottom - top) / 2},
		size = {-left - right, -bottom - top} }
end

function kit.Box(color, style)
	style = style or {}
	style.color = color
	return Image { style = style }
end

-- One that keeps touches from the ground behind it.
function kit.Plate(color, style)
	style.color = color
	return { Image { touchable = true, style = style }, InputTouchTarget {} }
end

-- Something that lies on the screen casts a shadow: the higher, the softer.
function kit.Raised(height, style)
	style.shadow, style.shadowOffset, style.shadowColor = height, {0, -height / 2}, c.Shadow
	return style
end

function kit.Icon(rect, name)
	return Object(name) { rect, Image { sprite = 'Assets/ui/icons/' .. name .. '.png', keepAspect = true } }
end
local At, Fill, Box, Raised, Icon = kit.At, kit.Fill, kit.Box, kit.Raised, kit.Icon

-- A screen of its own: the higher the order, the further in front. Menus stay below 600; fades and the loading
-- screen lie from 1000 on, and windows that want an answer above them.
kit.order = { window = 1100 }
function kit.Screen(order)
	return { Canvas { sortingOrder = order or 0, overrideSorting = true }, Fill() }
end

-- For what stands at the edges of a screen: keeps clear of notches and round corners. The bar that a phone shows
-- at the bottom is thin, and the height too precious.
function kit.Safe(contents)
	return Object 'Safe' { Fill(), SafeAreaAdjuster { sidesOnly = true }, contents }
end

-- Lies behind a window and keeps touches from everything below.
function kit.Wall()
	return Object 'Wall' { Fill(), Image { touchable = true, color = '#FFFFFF00' }, InputTouchTarget {} }
end

-- The valley that fills a screen without the game behind it. Mirrored at both ends, it reaches across the widest.
function kit.Valley(y)
	local function Hills(name, x, scale)
		return Object(name) {
			At('Center', x, 0, 2600, 980), scale = {scale, 1, 1}, Image { sprite = 'Assets/ui/loading/Valley.png' },
		}
	end
	return Object 'Valley' {
		At('Bottom', 0, y, 2600, 980), Hills('Left', -2599, -1), Hills('Right', 2599, -1), Hills('Middle', 0, 1),
	}
end

-- A text, or with a message the text of that label in the player's language.
function kit.Text(name, rect, text, style)
	style = style or {}
	return Object(name) { rect, MeshTextEx { text = text or '', size = style.size or size.body, color = style.color or c.Ink,
		alignment = style.align or 'Center', wrap = style.wrap ~= false, autoSize = style.fit == true,
		material = 'Assets/Font/House_00' .. (style.material or 0) .. '.asset' },
		style.message and TextDefaultMessage { message = style.message } or {} }
end

-- Motions

-- A little too far, then back.
local spring = { {0, 0}, {0.5, 1.09}, {0.8, 0.985}, {1, 1} }

-- A tween that is part of these animations. They all go on while the game is paused.
function kit.Tween(Kind, groups, seconds, from, to, more)
	local fields = { groups = type(groups) == 'table' and groups or { groups }, duration = seconds, from = from, to = to,
		curve = 'ease', ignoreTimeScale = true }
	for name, value in pairs(more or {}) do fields[name] = value end
	return Kind(fields)
end
local Tween = kit.Tween

-- How a window comes and goes; for an object with a CanvasGroup.
-- With a prefix, the animations are named 'Popup_In' and 'Popup_Out'.
function kit.InAndOut(from, prefix)
	from = from or 0.86
	local comes, goes = (prefix or '') .. 'In', (prefix or '') .. 'Out'
	return {
		Tween(BTweenScale, comes, 0.26, {from, from, 1}, {1, 1, 1}, { curve = spring }),
		Tween(BTweenAlpha, comes, 0.14, 0, 1, { mode = 'CanvasGroup' }),
		Tween(BTweenScale, goes, 0.13, {1, 1, 1}, {0.93, 0.93, 1}),
		Tween(BTweenAlpha, goes, 0.13, 1, 0, { mode = 'CanvasGroup' }),
	}
end

-- To and fro without end, between two places.
function kit.Sway(groups, from, to, seconds)
	return Tween(BTweenPosition, groups, seconds or 0.45, {from[1], from[2], 0}, {to[1], to[2], 0},
		{ style = 'PingPong', anchored = true })
end

-- Surfaces

function kit.Panel(name, rect, contents)
	return Object(name) { rect, Box(c.PaperShade, Raised(26, { radius = 48, outline = 5, outlineColor = c.PaperEdge })),
		Object 'Seam' { Fill(13), Box(c.White, { radius = 36, hollow = true, outline = 3, outlineColor = '#FFFDF5B0' }) },
		contents }
end

-- A board with a title, to hang on the upper edge of a panel.
function kit.Sign(name, rect, text, style)
	style = style or {}
	local look = style.look or { face = c.RoofRed, edge = c.RoofRedDark }
	return Object(name) {
		rect,
		Box(look.edge, Raised(12, { radius = 100 })),
		Object 'Board' {
			Fill(0, 8, 0, 0),
			Box(look.face, { radius = 100 }),
			Object 'Seam' { Fill(8), Box(c.White, { radius = 100, hollow = true, outline = 3, outlineColor = '#FFFFFF50' }) },
		},
		Icon(At('Left', 10, 16, 84, 84), 'Leaves'),
		kit.Text('Title', Fill(70, 9, 50, 2), text, {
			size = size.title, color = c.White, material = 2, message = style.message, fit = true,
		}),
	}
end

-- A panel with a title, for a dialog or a menu. `signWidth` makes room for a long one.
function kit.Window(name, rect, title, contents, style)
	local width = style and style.signWidth or 560
	return kit.Panel(name, rect, { kit.Sign('Sign', At('Top', 0, 4, width, 96), title, style), contents })
end

-- What gamepads point with. It hangs at its parent's left end.
function kit.Cursor(name)
	return Object(name or 'Cursor') {
		At('Left', 0, 0, 10, 10), active = false, BTweenGroup {},
		Object 'Hand' {
			At('Right', -34, -2, 88, 88),
			Image { sprite = 'Assets/ui/icons/Cursor.png' },
			kit.Sway('Select_Cursol_Wait', {-34, -2}, {-20, -2}),
		},
	}
end

-- A ring round what is selected.
local function Glow(radius)
	return Object 'Glow' { Fill(-9), active = false,
		Box(c.White, { radius = radius, hollow = true, outline = 7, outlineColor = c.Gold }) }
end

-- Buttons

kit.looks = {
	Accent = { face = c.Accent, edge = c.AccentDark, text = c.White },
	Leafy = { face = c.Leafy, edge = c.LeafyDark, text = c.White },
	Calm = { face = c.Calm, edge = '#5C8FA1', text = c.White },
	Warning = { face = c.Warning, edge = '#AE4336', text = c.White },
	Paper = { face = c.White, edge = c.PaperEdge, text = c.Ink },
}

-- What a finger does to a cushion: it sinks into its edge, and springs back.
-- On a small round one, gloss would read as a part of the sign.
local function Cushion(look, contents, isRound)
	return Object 'Face' {
		Fill(0, 9, 0, 0),
		Box(look.face, { radius = 100 }),
		Tween(BTweenPosition, 'Pressed', 0.06, {0, 4.5, 0}, {0, -2, 0}, { anchored = true }),
		Tween(BTweenPosition, {'Released', 'ResetOff', 'Reset_Off'}, 0.16, {0, -2, 0}, {0, 4.5, 0}, { anchored = true }),
		isRound and {} or Object 'Shine' {
			RectTransform { anchors = 'StretchTop', position = {0, -15}, size = {-60, 9} },
			Box('#FFFFFF66', { radius = 5 }),
		},
		Object 'Off' {
			Fill(0, -9, 0, 0), active = false,
			Box('#B9A88B', { radius = 100 }),
			Object 'Pale' { Fill(0, 9, 0, 0), Box('#D2C3A6', { radius = 100 }) },
		},
		contents,
	}
end

local function Tapped()
	return { PointerHand {}, BTweenGroup {},
		Tween(BTweenScale, 'Pressed', 0.06, {1, 1, 1}, {0.965, 0.965, 1}),
		Tween(BTweenScale, {'Released', 'ResetOff', 'Reset_Off'}, 0.22, {0.965, 0.965, 1}, {1, 1, 1}, { curve = spring }),
		Tween(BTweenScale, 'Confirmed', 0.26, {0.93, 0.93, 1}, {1, 1, 1}, { curve = spring }) }
end

-- Style: look (of kit.looks), message, size, guide (it shows the gamepad's button for it), touchPadding, and Button, the
-- component where it isn't a CommonUIButton.
function kit.Button(name, rect, text, style)
	style = style or {}
	local look = kit.looks[style.look or 'Accent']
	return Object(name) {
		rect,
		Tapped(),
		Image { touchable = true, touchPadding = style.touchPadding or {-8, -8, -8, -8}, style = Raised(10, { color = look.edge, radius = 100 }) },
		(style.Button or CommonUIButton) {
			text = 'Label', selectBase = 'Glow', selectCursor = 'Cursor', cursorParent = 'CursorPlace',
			disableIcon = 'Off', guideIcon = style.guide and 'Key' or nil,
		},
		Glow(100),
		Cushion(look, kit.Text('Label', Fill(24, 0, 24, 4), text, {
			size = style.size or size.button, color = look.text, material = look.text == c.White and 2 or 0,
			message = style.message, wrap = false, fit = true,
		})),
		style.guide and kit.GuideIcon('Key', At('TopRight', -16, -10, 56, 56)) or {},
		Object 'CursorPlace' { At('Left', 6, 0, 10, 10), kit.Cursor() },
		style.front or {},
	}
end

-- A round one with a picture: to close, to turn a page, for more and for less.
-- Style: look, guide, touchPadding, Button and more of its fields, contents, and what lies in front of its face.
function kit.IconButton(name, rect, icon, style)
	style = style or {}
	local fields = { selectBase = 'Glow', disableIcon = 'Off', guideIcon = style.guide }
	for field, value in pairs(style.fields or {}) do fields[field] = value end
	return Object(name) {
		rect,
		Tapped(),
		Image {
			touchable = true, touchPadding = style.touchPadding or {-14, -14, -14, -14},
			style = Raised(8, { color = kit.looks[style.look or 'Accent'].edge, radius = 100 }),
		},
		(style.Button or UIButtonBase)(fields),
		style.contents or {},
		Glow(100),
		Cushion(kit.looks[style.look or 'Accent'], icon and Icon(Fill(14), icon) or {}, true),
		style.front or {},
	}
end

-- It closes a window. The gamepad's hand points at it while it is chosen.
function kit.Close(name, rect, cursor)
	return kit.IconButton(name, rect, 'Cross', {
		look = 'Warning', fields = { selectCursor = 'Cursor' }, front = cursor or kit.Cursor(),
	})
end

-- For a button with looks of its own: how it gives way to a finger.
kit.Tapped = Tapped

-- A tab of a menu: it rises when it is chosen.
function kit.Tab(name, rect, icon, style)
	style = style or {}
	local low, high = {0, -14, 0}, {0, 0, 0}
	return Object(name) { rect, PointerHand {}, BTweenGroup {}, Image { touchable = true, style = { color = '#FFFFFF00' } },
		(style.Button or UITabButtonBase) { new = 'New' },
		Object 'Flap' { Fill(), Box(c.White, { radius = 34 }),
			Tween(BTweenPosition, {'On', 'Reset_On', 'ResetOn'}, 0.2, low, high, { anchored = true, curve = spring }),
			Tween(BTweenPosition, {'Off', 'Wait', 'Reset_Off', 'ResetOff'}, 0.12, high, low, { anchored = true }),
			Tween(BTweenColor, {'On', 'Reset_On', 'ResetOn'}, 0.12, c.PaperEdge, c.PaperShade),
			Tween(BTweenColor, {'Off', 'Wait', 'Reset_Off', 'ResetOff'}, 0.12, c.PaperShade, c.PaperEdge),
			Icon(At('Top', 0, -50, 72, 72), icon) },
		kit.Badge('New', At('TopRight', -18, -26, 36, 36)) }
end

-- A tab in a column or row of categories: a word on a pill that is coloured while it is chosen.
-- Style: message, icon, wrap (for two lines), what lies in front of it, and Button, the component where it isn't a UITabButtonBase.
function kit.Category(name, rect, style)
	return Object(name) {
		rect,
		Tapped(),
		Image { touchable = true, style = { color = c.Paper, radius = 60, outline = 3, outlineColor = c.PaperEdge } },
		(style.Button or UITabButtonBase) { new = 'New', selectBase = 'Chosen' },
		Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 60, outline = 5, outlineColor = c.Accent }) },
		style.icon and Icon(At('Left', 50, 0, 56, 56), style.icon) or {},
		kit.Text('Label', Fill(style.icon and 88 or 20, 2, 20, 0), '', {
			size = size.label, message = style.message, wrap = style.wrap == true, fit = true,
			align = style.icon and 'Left' or 'Center',
		}),
		kit.Badge('New', At('TopRight', -16, -12, 30, 30)),
		style.front or {},
	}
end

-- The hand that slides from button to button of a CategoryButtonList. It points at a place so far to the left of
-- their middles.
function kit.PadCursor(name, left)
	return Object(name) { RectTransform { size = {10, 10} }, active = false, BTweenGroup {}, Tween(BTweenTransform, 'On', 0.1),
		Object 'Hand' { At('Center', -left - 30, -2, 88, 88), Image { sprite = 'Assets/ui/icons/Cursor.png' },
			kit.Sway('Select_Cursol_Wait', {-left - 30, -2}, {-left - 16, -2}) } }
end

-- A face of three layers, or a plain icon: see UIPortrait.
function kit.Portrait(name, rect)
	local function Layer(layer) return Object(layer) { Fill(), active = false, Image { keepAspect = true } } end
	return Object(name) { rect, UIPortrait { layers = {'Skin', 'Hair', 'Eyes'} }, Layer 'Skin', Layer 'Hair', Layer 'Eyes' }
end

-- A dot that says: there is something new here.
function kit.Badge(name, rect)
	return Object(name) { rect, active = false, Box(c.Warning, { radius = 50, outline = 4, outlineColor = c.White }) }
end

-- Lists

-- A row of a list: a picture, a name, and what stands at its end.
function kit.Row(name, rect, icon, text, style)
	style = style or {}
	return Object(name) { rect, Tapped(), Image { touchable = true, style = { color = c.White, radius = 30 } },
		(style.Button or UIButtonBase) { selectBase = 'Chosen', disableIcon = 'Off', cursorParent = 'CursorPlace' },
		Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 30, outline = 5, outlineColor = c.Accent }) },
		Object 'Plate' { At('Left', 60, 0, 74, 74), Box(c.PaperShade, { radius = 40 }), icon and Icon(Fill(9), icon) or {} },
		kit.Text('Name', Fill(118, 2, 170, 0), text, { size = size.label, align = 'Left', fit = true }),
		kit.Text('Value', At('Right', -106, 1, 150, 60), style.value, { size = size.label, align = 'Right' }),
		Object 'Off' { Fill(), active = false, Box('#F4E7CDB8', { radius = 30 }) },
		Object 'CursorPlace' { At('Left', 6, 0, 10, 10) } }
end

-- A thing in a bag or a shop: its picture, how good it is and how many there are.
function kit.Cell(name, rect, icon, style)
	style = style or {}
	local stars = { At('BottomLeft', 14, 21, 10, 30), HorizontalLayout { spacing = -12, alignment = 'Left' } }
	for i = 1, style.quality or 0 do table.insert(stars, Icon(At('Left', 0, 0, 30, 30), 'Star')) end
	return Object(name) {
		rect,
		Tapped(),
		Image { touchable = true, style = { color = c.White, radius = 30, outline = 4, outlineColor = c.PaperEdge } },
		(style.Button or UIButtonBase) { selectBase = 'Chosen', disableIcon = 'Off', cursorParent = 'CursorPlace' },
		Object 'Chosen' { Fill(-5), active = false, Box(c.Window, { radius = 35, outline = 7, outlineColor = c.Accent }) },
		icon and Icon(Fill(19, 24, 19, 14), icon) or {},
		Object 'Stars' (stars),
		style.count and Object 'Count' {
			At('BottomRight', -33, 21, 58, 38),
			Box(c.Ink, { radius = 20 }),
			kit.Text('Number', Fill(0, 2, 0, 0), style.count, { size = size.small, color = c.White }),
		} or {},
		Object 'Off' { Fill(), active = false, Box('#F4E7CDB8', { radius = 30 }) },
		Object 'CursorPlace' { At('Left', 14, 0, 10, 10) },
	}
end

-- Stands at the right edge of what scrolls.
function kit.ScrollBar(name, rect, part)
	return Object(name) { rect, ScrollBar { handle = 'Handle', size = part or 1 }, ScrollBarGrip {},
		Image { touchable = true, touchPadding = {-14, 0, -14, 0}, style = { color = c.PaperEdge, radius = 10 } },
		Object 'Handle' { RectTransform {}, Box(c.Accent, { radius = 10 }) } }
end

-- A dot for each page of something, the current one coloured. Also gives the names of the dots and of their colours.
function kit.PageDots(rect, pages)
	local dots, marks, currents = { rect, HorizontalLayout { spacing = 12, alignment = 'Center' } }, {}, {}
	for page = 1, pages do
		marks[page], currents[page] = 'Page' .. page, 'Current' .. page
		table.insert(dots, Object(marks[page]) { At('Left', 0, 0, 22, 22), Box(c.PaperEdge, { radius = 11 }),
			Object(currents[page]) { Fill(), Box(c.Accent, { radius = 11 }) } })
	end
	return Object 'Dots' (dots), marks, currents
end

-- Something good to know.
function kit.TipCard(name, rect, title, text)
	return Object(name) {
		rect,
		Box(c.White, Raised(18, { radius = 44, outline = 5, outlineColor = c.PaperEdge })),
		Icon(At('TopLeft', 62, -58, 84, 84), 'Tip'),
		kit.Text('Title', RectTransform { anchors = 'StretchTop', position = {46, -58}, size = {-148, 60} }, title,
			{ size = size.label, align = 'Left', color = c.AccentDark, fit = true }),
		kit.Text('Text', Fill(40, 30, 36, 112), text, { size = size.label, align = 'TopLeft' }),
	}
end

-- Rows or cells that scroll. A screen finds the parts by name and gives them to its ScrollButtonList: Content, Cursor,
-- View, which is the drag area, and Bar. It copies its buttons from Templates.
-- Style: buttons that stand in it from the start, and another name for its cursor.
function kit.List(name, rect, templates, style)
	style = style or {}
	return Object(name) {
		rect,
		-- Wider to the left, for the hand that points at the rows.
		Object 'View' {
			RectTransform { anchors = 'Stretch', pivot = {0.5, 1}, position = {-35, 0}, size = {90, 0} },
			ClipArea {},
			Image { touchable = true, color = '#FFFFFF00' },
			InputTouchTarget {},
			Object 'Content' {
				RectTransform { anchors = 'Top', pivot = {0.5, 1}, position = {35, 0}, size = {10, 10} },
				Object 'Templates' { active = false, RectTransform {}, templates },
				style.buttons or {},
				kit.Cursor(style.cursor),
			},
		},
		kit.ScrollBar('Bar', RectTransform { anchors = 'StretchRight', position = {28, 0}, size = {16, -20} }),
	}
end

-- Takes a row's place and its clicks in a list, however late the row itself gets its looks.
function kit.Holder(Kind, width, height)
	return Object 'Holder' {
		At('Center', 0, 0, width, height), CanvasGroup {},
		Image { touchable = true, color = '#FFFFFF00' },
		Kind { canvasGroup = '.' },
	}
end

-- Slides below the tabs of a CategoryButtonList to the one that is chosen.
function kit.TabCursor(name)
	return Object(name) { RectTransform { size = {10, 10} }, BTweenGroup {}, Tween(BTweenTransform, 'On', 0.18),
		Object 'Mark' { At('Center', 0, -34, 66, 9), Box(c.Accent, { radius = 5 }) } }
end

-- Choices

-- A number between two ends. The handle shows it.
function kit.Slider(name, rect)
	return Object(name) {
		rect,
		CommonSlider { handle = 'Handle', fill = 'Amount', numText = 'Number', padCursor = 'Cursor' },
		Object 'Background' {
			RectTransform { anchors = {0, 0.5, 1, 0.5}, size = {0, 30} },
			InputTouchTarget {},
			Image { touchable = true, touchPadding = {0, -24, 0, -24}, style = { color = c.PaperEdge, radius = 15 } },
			Object 'Way' {
				Fill(42, 5, 42, 5),
				Object 'Amount' {
					RectTransform { anchors = {0, 0, 0.5, 1}, position = {-18, 0}, size = {36, 0} },
					Box(c.Leafy, { radius = 10 }),
				},
			},
		},
		Object 'Places' {
			Fill(42, 0, 42, 0),
			Object 'Handle' {
				RectTransform { anchors = {0.5, 0.5, 0.5, 0.5}, size = {84, 84} },
				InputTouchTarget {},
				Image {
					touchable = true, touchPadding = {-20, -20, -20, -20},
					style = Raised(9, { color = c.White, radius = 50, outline = 7, outlineColor = c.Leafy }),
				},
				kit.Text('Number', Fill(4, 4, 4, 0), '0', { size = size.label, fit = true }),
				kit.Cursor(),
			},
		},
	}
end

-- How many? Style: Picker, the component where it isn't a NumSelectUI, and more of its fields.
function kit.Picker(name, rect, style)
	local fields = { minus = 'Minus', plus = 'Plus', slider = 'Slider', cursor = 'Cursor' }
	for field, value in pairs(style and style.fields or {}) do fields[field] = value end
	return Object(name) {
		rect,
		(style and style.Picker or NumSelectUI)(fields),
		kit.IconButton('Minus', At('Left', 46, 0, 92, 92), 'Minus'),
		kit.IconButton('Plus', At('Right', -46, 0, 92, 92), 'Plus'),
		kit.Slider('Slider', RectTransform { anchors = 'Stretch', size = {-240, 0} }),
	}
end

function kit.CheckBox(name, rect, text, style)
	style = style or {}
	return Object(name) { rect, Image { touchable = true, style = { color = '#FFFFFF00' } }, InputTouchTarget {},
		Object 'Box' { At('Left', 34, 0, 60, 60), Box(c.White, { radius = 18, outline = 5, outlineColor = c.PaperEdge }),
			Object 'CheckMark' { Fill(-3), active = false, BTweenGroup {}, Image { sprite = 'Assets/ui/icons/Check.png' },
				Tween(BTweenScale, 'On', 0.22, {0.4, 0.4, 1}, {1, 1, 1}, { curve = spring }) } },
		kit.Text('Text', Fill(84, 2, 0, 0), text, { size = size.label, align = 'Left', message = style.message, fit = true }),
		kit.Cursor() }
end

-- The button of the gamepad in use that does something; a screen says which.
function kit.GuideIcon(name, rect)
	return Object(name) { rect, OperateGuideIcon { icon = 'Button' }, Object 'Button' { Fill(), Image { keepAspect = true } } }
end

-- The same for a button that is always this one: the cap shows by itself while somebody plays with keys or a gamepad.
-- With a message, that says what the button does, on a small plate.
function kit.KeyCap(name, rect, button, message)
	return Object(name) {
		rect,
		OperateGuideIcon { icon = 'Button', button = button },
		Object 'Button' {
			Fill(), Image { keepAspect = true },
			message and Object 'Plate' {
				RectTransform { anchors = 'Right', pivot = {0, 0.5}, position = {6, 0}, size = {100, 44} },
				Box(c.Paper, { radius = 22 }),
				HorizontalLayout { alignment = 'Center', sizeWidth = true, padding = { left = 18, right = 18 } },
				SizeFitter { width = 'Preferred' },
				kit.Text('Caption', At('Left', 0, 0, 100, 40), '', { size = size.small, message = message, wrap = false }),
			} or {},
		},
	}
end

return kit

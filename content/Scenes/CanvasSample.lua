-- What canvases can do, on one screen: panels, texts, buttons in their states, a list. The look of
-- the game's real screens begins here.
local c = Include 'style/Palette'

local function At(anchors, x, y, width, height, pivot)
	return RectTransform { anchors = anchors, position = {x, y}, size = {width, height}, pivot = pivot }
end

local function Fill(left, bottom, right, top)
	return RectTransform { anchors = 'Stretch', position = {(left - right) / 2, (bottom - top) / 2},
		size = {-left - right, -bottom - top} }
end

local function Text(rect, text, size, color, alignment, material)
	return Object 'Text' { rect, Label { text = text, size = size, color = color or c.Ink, alignment = alignment or 'Left',
		material = material and 'Assets/fonts/House_00' .. material .. '.asset' } }
end

local function Icon(rect, name)
	return Object(name) { rect, Image { sprite = 'Assets/ui/icons/' .. name .. '.png', keepAspect = true } }
end

local function Panel(name, rect, contents)
	table.insert(contents, 1, rect)
	table.insert(contents, 2, Image { color = c.PaperShade, touchable = true,
		style = { radius = 44, topColor = c.White, outline = 5, outlineColor = c.PaperEdge,
			shadow = 26, shadowOffset = {0, -12}, shadowColor = c.Shadow } })
	return Object(name)(contents)
end

-- A button is a coloured cushion on its darker edge; pressed, it sinks into it.
local function Button(name, rect, text, look)
	local sunk = look.pressed and 2 or 9
	return Object(name) { rect,
		Image { color = look.edge, touchable = true, style = { radius = 100, shadow = 10, shadowOffset = {0, -5}, shadowColor = c.Shadow } },
		Object 'Face' { Fill(0, sunk, 0, look.pressed and 7 or 0),
			Image { color = look.face, style = { radius = 100, topColor = look.light or '#FFFFFF' } },
			Object 'Shine' { RectTransform { anchors = 'StretchTop', position = {0, -15}, size = {-56, 10} },
				Image { color = look.pressed and '#FFFFFF22' or '#FFFFFF66', style = { radius = 10 } } },
			Text(Fill(0, 2, 0, 0), text, 36, look.text or c.White, 'Center', look.flat and 0 or 2) },
	}
end
local normal = { face = c.Accent, edge = c.AccentDark }
local pressed = { face = c.AccentDark, edge = '#A85824', pressed = true }
local calm = { face = c.Leafy, edge = c.LeafyDark }
local disabled = { face = '#DCCDB2', edge = '#C9B693', text = '#A8967A', flat = true }

local function Row(icon, name, price, state)
	local back = state == 'selected' and c.Window or c.White
	return Object(name) { At('Top', 0, 0, 740, 92),
		Image { color = back, touchable = true, style = { radius = 28, outline = state == 'selected' and 5 or 0, outlineColor = c.Accent } },
		Object 'Plate' { At('Left', 58, 0, 72, 72), Image { color = state == 'selected' and c.White or c.PaperShade, style = { radius = 36 } },
			Icon(Fill(9, 9, 9, 9), icon) },
		Text(At('Left', 290, 1, 360, 60), name, 35, state == 'off' and '#B7A78D' or c.Ink),
		Text(At('Right', -130, 1, 160, 60), price, 35, state == 'off' and '#B7A78D' or c.Ink, 'Right'),
		Icon(At('Right', -32, 0, 38, 38), 'Coin'),
		state == 'off' and CanvasGroup { alpha = 0.7 } or nil,
	}
end

local function Hill(x, y, width, height, color, top)
	return Object 'Hill' { At('Bottom', x, y, width, height), Image { color = color, style = { radius = 2000, topColor = top } } }
end

Object 'Backdrop' {
	Canvas { sortingOrder = -10 },
	Object 'Sky' { Fill(0, 0, 0, 0), Image { color = c.Horizon, style = { topColor = c.Sky } } },
	Hill(-620, 120, 1500, 1100, c.GrassLight), Hill(700, 60, 1700, 1100, c.Grass), Hill(-200, -240, 2600, 1100, c.GrassSummer),
}

Object 'Shop' {
	Canvas {},

	Panel('List', At('Center', -480, 108, 860, 640), {
		Object 'Ribbon' { At('Top', 0, 6, 460, 92),
			Image { color = c.RoofRed, style = { radius = 46, topColor = '#FFD9C8', outline = 5, outlineColor = c.RoofRedDark,
				shadow = 10, shadowOffset = {0, -6}, shadowColor = c.Shadow } },
			Text(Fill(0, 4, 0, 0), 'General Store', 44, c.White, 'Center', 2) },
		Object 'View' { RectTransform { anchors = 'Stretch', position = {-14, -24}, size = {-92, -124} }, ClipArea { radius = 28 },
			Object 'Content' { RectTransform { anchors = 'StretchTop', position = {0, 0}, size = {0, 500}, pivot = {0.5, 1} },
				VerticalLayout { spacing = 14, alignment = 'Top' }, SizeFitter { height = 'Preferred' },
				Row('Turnip', 'Turnip', '120'), Row('Carrot', 'Carrot', '300', 'selected'), Row('Tomato', 'Tomato', '180'),
				Row('Egg', 'Fresh egg', '50'), Row('Honey', 'Honey', '450', 'off'), Row('Turnip', 'Turnip seeds', '60') } },
		Object 'Bar' { RectTransform { anchors = 'StretchRight', position = {-28, -24}, size = {14, -150} },
			Image { color = c.PaperEdge, style = { radius = 7 } }, ScrollBar { handle = 'Handle', size = 0.8, value = 1 },
			Object 'Handle' { RectTransform {}, Image { color = c.Accent, style = { radius = 7 } } } },
	}),

	Panel('Detail', At('Center', 480, 108, 860, 640), {
		Object 'Plate' { At('TopLeft', 170, -170, 232, 232),
			Image { color = c.Horizon, style = { radius = 60, topColor = c.Sky, outline = 5, outlineColor = c.PaperEdge } },
			Icon(Fill(26, 26, 26, 26), 'Carrot') },
		Text(At('TopLeft', 560, -92, 480, 70), 'Carrot', 54),
		Object 'Hearts' { At('TopLeft', 560, -160, 480, 52), HorizontalLayout { spacing = 8, alignment = 'Left' },
			Icon(At('Left', 0, 0, 46, 46), 'Heart'), Icon(At('Left', 0, 0, 46, 46), 'Heart'), Icon(At('Left', 0, 0, 46, 46), 'Heart'),
			Object 'Half' { At('Left', 0, 0, 46, 46), Image { sprite = 'Assets/ui/icons/HeartEmpty.png' },
				Object 'Heart' { Fill(0, 0, 0, 0), Image { sprite = 'Assets/ui/icons/Heart.png', fill = 'LeftToRight', fillAmount = 0.5 } } },
			Icon(At('Left', 0, 0, 46, 46), 'HeartEmpty') },
		Text(At('TopLeft', 500, -216, 360, 44), 'Freshness', 28, c.InkSoft),
		Object 'Gauge' { At('TopLeft', 560, -262, 480, 34),
			Image { color = c.PaperEdge, style = { radius = 17 } },
			Object 'Amount' { Fill(5, 5, 5, 5), Image { color = c.Leafy, fill = 'LeftToRight', fillAmount = 0.7, style = { radius = 12, topColor = '#FFFFFF' } } } },
		Text(At('Top', 0, -396, 752, 170),
			'Sweet and crunchy, grown in <color=#C56C31>loose, sandy soil</color>. Horses will do almost anything for one. Ready after 8 days.',
			33, c.Ink, 'TopLeft'),
		Object 'Buttons' { At('Bottom', 0, 86, 780, 92), HorizontalLayout { spacing = 24, alignment = 'Center' },
			Button('Buy', At('Left', 0, 0, 240, 92), 'Buy', normal), Button('Give', At('Left', 0, 0, 240, 92), 'Give', pressed),
			Button('Sell', At('Left', 0, 0, 240, 92), 'Sell', disabled) },
	}),

	Object 'Talk' { At('Bottom', 0, 158, 1500, 220),
		Image { color = c.White, touchable = true, style = { radius = 70, outline = 6, outlineColor = c.PaperEdge,
			shadow = 26, shadowOffset = {0, -12}, shadowColor = c.Shadow } },
		Text(Fill(90, 24, 90, 44), 'Grüß dich! The first carrots are in. <size=44>Three for you</size>, if you help me with the fence? ♥', 38, c.Ink, 'Left'),
		Object 'Name' { At('TopLeft', 230, 2, 280, 70),
			Image { color = c.Calm, style = { radius = 35, topColor = '#FFFFFF', outline = 5, outlineColor = c.White } },
			Text(Fill(0, 3, 0, 0), 'Marta', 36, c.White, 'Center', 2) },
		Object 'Next' { At('BottomRight', -90, 30, 40, 40), Image { color = c.Accent, style = { radius = 20, outline = 5, outlineColor = c.White } } } },

	Object 'Clock' { At('TopLeft', 240, -66, 400, 84), Image { color = c.Paper, style = { radius = 42, outline = 5, outlineColor = c.PaperEdge, shadow = 12, shadowOffset = {0, -6}, shadowColor = c.Shadow } },
		Icon(At('Left', 48, 0, 62, 62), 'Sun'), Text(At('Left', 236, 2, 300, 60), 'Spring 12   10:40', 34) },
	Object 'Money' { At('TopRight', -190, -66, 300, 84), Image { color = c.Paper, style = { radius = 42, outline = 5, outlineColor = c.PaperEdge, shadow = 12, shadowOffset = {0, -6}, shadowColor = c.Shadow } },
		Icon(At('Left', 48, 0, 62, 62), 'Coin'), Text(At('Right', -140, 2, 200, 60), '12,480', 38, c.Ink, 'Right') },
	Text(At('Top', 0, -66, 700, 100), 'Dellby Market', 62, c.White, 'Center', 1),
}

-- What canvases can do, on one screen: panels, texts, buttons in their states, a list.
local ui = Include 'style/Canvas'
local c, At, Fill, Box, Raised, Text, Icon = ui.c, ui.At, ui.Fill, ui.Box, ui.Raised, ui.Text, ui.Icon

local function Hill(x, top, size, color)
	return Object 'Hill' { At('Bottom', x, top - size / 2, size, size), Box(color, { radius = size }) }
end

Object 'Backdrop' {
	Canvas { sortingOrder = -10 },
	Object 'Sky' { Fill(), Box(c.Horizon, { topColor = c.Sky }) },
	Hill(-700, 560, 2600, c.GrassLight), Hill(900, 480, 3000, c.Grass), Hill(-300, 300, 5200, c.GrassSummer),
}

local rows = {
	{ 'Turnip', 'Turnip', '120' }, { 'Carrot', 'Carrot', '300', selected = true }, { 'Tomato', 'Tomato', '180' },
	{ 'Egg', 'Fresh egg', '50' }, { 'Honey', 'Honey', '450', gone = true }, { 'Turnip', 'Turnip seeds', '60' },
}
local list = {
	RectTransform { anchors = 'StretchTop', size = {0, 500}, pivot = {0.5, 1} },
	VerticalLayout { spacing = 14, alignment = 'Top' }, SizeFitter { height = 'Preferred' },
}
for _, row in ipairs(rows) do
	local icon, name, price = table.unpack(row)
	table.insert(list, Object(name) { At('Top', 0, 0, 740, 92), CanvasGroup { alpha = row.gone and 0.5 or 1 },
		Box(row.selected and c.Window or c.White, { radius = 28, outline = row.selected and 5 or 0, outlineColor = c.Accent }),
		Object 'Plate' { At('Left', 58, 0, 72, 72), Box(row.selected and c.White or c.PaperShade, { radius = 36 }), Icon(Fill(9), icon) },
		Text(At('Left', 290, 1, 360, 60), name, 35, c.Ink, 'Left'),
		Text(At('Right', -148, 1, 160, 60), price, 35, c.Ink, 'Right'),
		Icon(At('Right', -38, 0, 40, 40), 'Coin'),
	})
end

local hearts = { At('TopLeft', 560, -160, 480, 52), HorizontalLayout { spacing = 8, alignment = 'Left' } }
for i = 1, 5 do
	table.insert(hearts, Object 'Place' { At('Left', 0, 0, 46, 46), Image { sprite = 'Assets/ui/icons/HeartEmpty.png' },
		Object 'Heart' { Fill(), Image { sprite = 'Assets/ui/icons/Heart.png', fill = 'LeftToRight', fillAmount = 4.5 - i } } })
end

local edge = { radius = 42, outline = 5, outlineColor = c.PaperEdge }

Object 'Shop' {
	Canvas {},

	ui.Panel('List', At('Center', -480, 78, 860, 610), {
		Object 'Ribbon' { At('Top', 0, 6, 460, 92),
			Box(c.RoofRed, Raised(12, { radius = 46, outline = 5, outlineColor = c.RoofRedDark })),
			Text(Fill(0, 4, 0, 0), 'General Store', 44, c.White, 'Center', 2) },
		Object 'View' { RectTransform { anchors = 'Stretch', position = {-14, -24}, size = {-92, -124} }, ClipArea { radius = 28 },
			Object 'Content' (list) },
		Object 'Bar' { RectTransform { anchors = 'StretchRight', position = {-28, -24}, size = {14, -150} },
			Box(c.PaperEdge, { radius = 7 }), ScrollBar { handle = 'Handle', size = 0.8 },
			Object 'Handle' { RectTransform {}, Box(c.Accent, { radius = 7 }) } },
	}),

	ui.Panel('Detail', At('Center', 480, 78, 860, 610), {
		Object 'Plate' { At('TopLeft', 170, -170, 232, 232),
			Box(c.Horizon, { radius = 60, topColor = c.Sky, outline = 5, outlineColor = c.PaperEdge }), Icon(Fill(26), 'Carrot') },
		Text(At('TopLeft', 560, -92, 480, 70), 'Carrot', 54, c.Ink, 'Left'),
		Object 'Hearts' (hearts),
		Text(At('TopLeft', 500, -216, 360, 44), 'Freshness', 28, c.InkSoft, 'Left'),
		Object 'Gauge' { At('TopLeft', 560, -262, 480, 34), Box(c.PaperEdge, { radius = 17 }),
			Object 'Amount' { RectTransform { anchors = {0, 0, 0.7, 1}, size = {-10, -10} }, Box(c.Leafy, { radius = 12 }) } },
		Text(At('Top', 0, -388, 752, 150),
			'Sweet and crunchy, grown in <color=#C56C31>loose, sandy soil</color>. Horses will do almost anything for one. ' ..
			'Ready after 8 days.', 33, c.Ink, 'TopLeft'),
		Object 'Buttons' { At('Bottom', 0, 80, 780, 92), HorizontalLayout { spacing = 24, alignment = 'Center' },
			ui.Button('Buy', At('Left', 0, 0, 240, 92), 'Buy', ui.Normal),
			ui.Button('Give', At('Left', 0, 0, 240, 92), 'Give', ui.Pressed),
			ui.Button('Sell', At('Left', 0, 0, 240, 92), 'Sell', ui.Disabled) },
	}),

	Object 'Talk' { At('Bottom', 0, 142, 1500, 210),
		Box(c.White, Raised(26, { radius = 70, outline = 6, outlineColor = c.PaperEdge })),
		Text(Fill(90, 24, 90, 44), 'Grüß dich! The first carrots are in. <size=44>Three for you</size>, ' ..
			'if you help me with the fence? ♥', 38, c.Ink, 'Left'),
		Object 'Name' { At('TopLeft', 230, 2, 280, 70), Box(c.Calm, { radius = 35, outline = 5, outlineColor = c.White }),
			Text(Fill(0, 3, 0, 0), 'Marta', 36, c.White, 'Center', 2) },
		Text(At('BottomRight', -90, 42, 60, 60), '▼', 34, c.Accent) },

	Object 'Clock' { At('TopLeft', 230, -58, 380, 76), Box(c.Paper, Raised(12, edge)),
		Icon(At('Left', 48, 0, 62, 62), 'Sun'), Text(At('Left', 236, 2, 300, 60), 'Spring 12   10:40', 34, c.Ink, 'Left') },
	Object 'Money' { At('TopRight', -190, -58, 300, 76), Box(c.Paper, Raised(12, edge)),
		Icon(At('Left', 48, 0, 62, 62), 'Coin'), Text(At('Right', -140, 2, 200, 60), '12,480', 38, c.Ink, 'Right') },
	Text(At('Top', 0, -58, 700, 100), 'Dellby Market', 62, c.White, 'Center', 1),
}

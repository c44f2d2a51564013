-- Everything that screens are made of, to look at and to try.
local kit = Include 'ui/Kit'
local At = kit.At
Include 'ui/Meadow'

local names = { 'Ask', 'Tell', 'Tick', 'AskName', 'Tips', 'PopUp', 'Travel', 'Disabled', 'Less', 'More' }
local tabs = { At('TopLeft', 420, -92, 700, 130) }
local rows, cells = {}, {}
for i, tab in ipairs { 'Turnip', 'Carrot', 'Egg', 'Heart' } do
	table.insert(tabs, kit.Tab('Tab' .. i, At('Left', 75 + (i - 1) * 162, -10, 150, 130), tab))
end
for i, row in ipairs {
	{ 'Turnip', 'Turnip', '120' }, { 'Carrot', 'Carrot', '300' }, { 'Tomato', 'Tomato', '180' },
	{ 'Egg', 'Fresh egg', '50' },
} do
	table.insert(rows, kit.Row('Row' .. i, At('Top', -14, -82 - (i - 1) * 106, 680, 94), row[1], row[2], { value = row[3] }))
	table.insert(names, 'Row' .. i)
end
for i, cell in ipairs { { 'Carrot', 12, 3 }, { 'Tomato', 4 }, { 'Honey', 1, 1 }, { 'Egg', 99, 2 }, { 'Turnip', 7 }, {} } do
	table.insert(cells, kit.Cell('Cell' .. i,
		At('TopLeft', 104 + (i - 1) % 3 * 168, -104 - (i - 1) // 3 * 168, 152, 152), cell[1],
		{ count = cell[2] and tostring(cell[2]), quality = cell[3] }))
	table.insert(names, 'Cell' .. i)
end

local function Button(name, text, column, line, style)
	return kit.Button(name, At('Top', column * 320 - 160, -138 - line * 122, 290, 100), text, style)
end

Object 'Kit' {
	Canvas {},
	KitSample { slider = 'Slider', tabs = {'Tab1', 'Tab2', 'Tab3', 'Tab4'}, buttons = names },
	kit.Safe {
		Object 'Tabs' (tabs),
		kit.Panel('List', At('TopLeft', 450, -390, 800, 500), {
			rows,
			kit.ScrollBar('Bar', RectTransform { anchors = 'StretchRight', position = {-30, 0}, size = {16, -76} }, 0.6),
		}),
		kit.Window('Windows', At('TopRight', -470, -400, 860, 620), 'Windows', {
			Button('Ask', 'Ask', 0, 0),
			Button('Tell', 'Tell', 1, 0, { look = 'Leafy' }),
			Button('Tick', 'Tick', 0, 1, { look = 'Calm' }),
			Button('AskName', 'Name', 1, 1, { look = 'Paper' }),
			Button('Tips', 'Tip', 0, 2),
			Button('PopUp', 'Pop up', 1, 2, { look = 'Leafy' }),
			Button('Travel', 'Travel', 0, 3, { look = 'Warning' }),
			Button('Disabled', 'Disabled', 1, 3),
		}),
		kit.Panel('Bag', At('BottomLeft', 330, 210, 560, 370), { cells }),
		kit.TipCard('Tip', At('BottomLeft', 810, 210, 370, 370), 'Wet feet',
			'Turnips like water in the morning. So do ducks, at any time.'),
		kit.Panel('Number', At('BottomRight', -470, 200, 860, 150), {
			kit.IconButton('Less', At('Left', 86, 0, 92, 92), 'Minus'),
			kit.IconButton('More', At('Right', -86, 0, 92, 92), 'Plus'),
			kit.Slider('Slider', At('Center', 0, 0, 540, 100)),
		}),
	},
}

-- A window that says what a day has earned.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text
local result = {}

-- A clear night over the hills. It reaches past the screen's edges, for it comes in with the window.
local function Night()
	local stars = { Fill() }
	for i = 1, 26 do
		local size = 5 + i % 3 * 3
		table.insert(stars, Object 'Star' {
			At('Top', (i * 397) % 1900 - 950, -30 - (i * 211) % 620, size, size),
			Box('#FFF3C4', { radius = size }),
		})
	end
	local function Circle(x, y, width, color)
		return Object 'Circle' { At('Bottom', x, y, width, width), Box(color, { radius = width }) }
	end
	return Object 'Night' {
		Fill(-200, -200, -200, -200),
		Box('#7C83BC', { topColor = '#262C58' }),
		Object 'Stars' (stars),
		Circle(0, 740, 1700, '#FFE3A114'),
		Circle(0, 740, 1340, '#FFE3A11C'),
		Circle(0, -1320, 3000, '#4A6870'),
		Circle(-800, -900, 2600, '#3F5A63'),
		Circle(800, -1160, 3000, '#34505A'),
	}
end

-- Coins that spring out from behind the window.
local function Coins()
	local coins = { At('Center', 0, 0, 10, 10) }
	for i, place in ipairs {
		{-640, 300, 104}, {-700, 40, 76}, {-630, -240, 120}, {640, 330, 84}, {710, 70, 116}, {640, -220, 92},
	} do
		local x, y, width = table.unpack(place)
		table.insert(coins, Object 'Coin' {
			At('Center', x, y, width, width),
			Image { sprite = 'Assets/ui/icons/Coin.png' },
			kit.Tween(BTweenPosition, 'In', 0.35 + 0.07 * i, {x * 0.4, y * 0.4, 0}, {x, y, 0}, { anchored = true }),
		})
	end
	return Object 'Coins' (coins)
end

function result.Make(name, Kind, fields, title, height, contents)
	fields.root, fields.tweens, fields.ok, fields.starsAt = 'Root', 'Root', 'OK', 'StarsAt'
	return Object(name) {
		kit.Screen(1050),
		Kind(fields),
		Object 'StarsAt' { At('Center', 0, -200, 10, 10) },
		Object 'Root' {
			active = false, Fill(), BTweenGroup {},
			CanvasGroup { alpha = 0 },
			kit.InAndOut(),
			kit.Wall(),
			Night(),
			Coins(),
			kit.Window('Window', At('Center', 0, -10, 1100, height), '', {
				contents,
				kit.Button('OK', At('Bottom', 0, 86, 340, 104), '', { message = 'UI_OK' }),
			}, { message = title }),
		},
	}
end

function result.Mark(name, rect) return Object(name) { rect, Image { sprite = 'Assets/ui/icons/PriceUp.png' } } end

-- Gives the rows that scroll, and adds their parts to a dialog's fields.
function result.List(fields, headings)
	fields.content, fields.row, fields.dragArea, fields.bar = 'Rows', 'Row', 'View', 'Bar'
	return Object 'List' {
		At('Top', -10, -340, 940, 520),
		Object 'View' {
			RectTransform { anchors = 'Stretch', pivot = {0.5, 1}, size = {0, 0} },
			ClipArea {},
			Image { touchable = true, color = '#FFFFFF00' },
			InputTouchTarget {},
			Object 'Rows' {
				RectTransform { anchors = 'Top', pivot = {0.5, 1}, size = {940, 10} },
				VerticalLayout { spacing = 8, alignment = 'Top' },
				SizeFitter { height = 'Preferred' },
				headings or {},
				Object 'Row' {
					At('Top', 0, 0, 940, 80), active = false,
					Box(c.White, { radius = 28 }),
					DayResultDialogListItem { icon = 'Icon', name = 'Name', stars = 'Stars', count = 'Count', mark = 'Mark' },
					parts.Picture('Icon', At('Left', 54, 0, 74, 74)),
					result.Mark('Mark', At('Left', 92, 18, 34, 34)),
					Text('Name', At('Left', 300, 1, 370, 70), '', { size = size.label, align = 'Left', fit = true }),
					parts.Stars('Stars', At('Left', 560, 0, 130, 32), 32),
					parts.Value('Count', At('Right', -170, 1, 290, 60)),
				},
			},
		},
		kit.ScrollBar('Bar', RectTransform { anchors = 'StretchRight', position = {28, 0}, size = {16, -20} }),
	}
end

return result

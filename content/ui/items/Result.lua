-- A window that says what a day has earned.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text
local result = {}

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

-- What the screens of requests have in common.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text
local requests = {}

function requests.Check(rect)
	return Object 'Check' { rect, active = false, Image { sprite = 'Assets/ui/icons/Check.png' } }
end

function requests.Heading(name, rect, message, align)
	return Text(name, rect, '', {
		message = message, size = size.label, color = c.AccentDark, align = align, wrap = false, fit = true,
	})
end

-- One thing that is asked for or given, over its empty place. In a narrow one, the name has a line to itself.
function requests.Entry(name, rect, Kind, fields, isNarrow)
	fields.icon, fields.name, fields.count, fields.stars, fields.check = 'Icon', 'Name', 'Count', 'Stars', 'Check'
	return Object(name .. 'Place') {
		rect,
		Box('#E9D8B680', { radius = 26 }),
		Object(name) {
			Fill(),
			Kind(fields),
			Box(c.White, { radius = 26, outline = 3, outlineColor = c.PaperEdge }),
			BTweenGroup {},
			kit.Tween(BTweenScale, 'On', 0.4, {1.08, 1.08, 1}, {1, 1, 1}),
			parts.Picture('Icon', At('Left', 44, 0, 68, 68)),
			parts.Stars('Stars', At('BottomLeft', 50, 12, 80, 22), 22),
			Text('Name', isNarrow and Fill(84, 34, 10, 2) or Fill(84, 2, 104, 0), '',
				{ size = isNarrow and 28 or 30, align = 'Left', wrap = false, fit = true }),
			parts.Value('Count', isNarrow and At('BottomRight', -70, 21, 104, 38) or At('Right', -58, 1, 88, 60)),
			requests.Check(At('TopLeft', 12, -10, 42, 42)),
		},
	}
end

-- What is wanted and, if asked for, what is given beside it: columns of that width, 290 high.
function requests.Goods(rect, width, withRewards)
	local goods, fields = { rect }, {}
	for column, kind in ipairs(withRewards and { 'requests', 'rewards' } or { 'requests' }) do
		local x = withRewards and (column - 1.5) * (width + 16) or 0
		fields[kind] = {}
		table.insert(goods,
			requests.Heading(kind, At('Top', x, -20, width - 30, 44),
				column == 1 and 'REQUEST_WANTED' or 'REQUEST_REWARD', 'Left'))
		for i = 1, 3 do
			fields[kind][i] = kind .. i
			local place = At('Top', x, -2 - i * 82, width, 76)
			table.insert(goods, requests.Entry(kind .. i, place, QuestDetailItem, {}, width < 400))
		end
	end
	return Object 'Goods' { goods, QuestGoodsView(fields) }
end

function requests.Days(rect)
	return Object 'Period' {
		rect,
		QuestDaysView { number = 'Number', unit = 'Unit' },
		Box(c.Calm, { radius = 24 }),
		Text('Number', At('Top', 0, -26, 70, 44), '', { size = size.label, color = c.White }),
		Text('Unit', At('Bottom', 0, 17, 70, 26), '', { size = 20, color = c.White }),
	}
end

local function Look(name, color, ink, fields, marks)
	fields.title, fields.client, fields.selectBase, fields.cursorParent = 'Title', 'Client', 'Chosen', 'CursorPlace'
	return Object(name) {
		At('Center', 0, 0, 540, 96),
		kit.Tapped(),
		QuestMenuItem(fields),
		Image { touchable = true, style = { color = color, radius = 30 } },
		Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 30, outline = 5, outlineColor = c.Accent }) },
		kit.Portrait('Client', At('Left', 56, 0, 92, 92)),
		Text('Title', Fill(110, 2, 96, 0), '', { size = 31, color = ink, align = 'Left', fit = true }),
		marks,
		Object 'CursorPlace' { At('Left', 6, 0, 10, 10) },
	}
end

-- A list of requests, 540 wide. Its parts are added to a screen's fields.
function requests.List(rect, fields)
	parts.ListFields(fields).finishedRow = 'Finished'
	fields.nothing = 'Nothing'
	return kit.List('List', rect, { kit.Holder(QuestMenuItemHolder, 540, 96),
		Look('Look', c.White, c.Ink, { check = 'Check', pin = 'Pin', new = 'New', period = 'Period' }, {
			requests.Days(At('Right', -50, 0, 76, 76)), requests.Check(At('BottomLeft', 86, 20, 40, 40)),
			parts.Pin(At('TopLeft', 12, -18, 52, 52)), kit.Badge('New', At('TopRight', -10, -10, 30, 30)) }),
		Look('Finished', '#E9D8B6', c.InkSoft, {}, kit.Icon(At('Right', -50, 0, 52, 52), 'Check')) })
end

function requests.Nothing(rect) return Text('Nothing', rect, '', { message = 'REQUEST_NOTHING', color = c.InkSoft }) end

-- Who asks and what they say, at the top of a card of that width.
function requests.Words(width, height)
	return {
		requests.Heading('Asker', At('Top', 0, -46, width - 70, 52), nil, 'Left'),
		Text('Words', At('Top', 0, -80 - height / 2, width - 70, height), '',
			{ size = size.label, align = 'TopLeft', fit = true }),
	}
end

-- A button with the gamepad's button for it at its corner.
function requests.Button(name, rect, message, contents)
	return kit.Button(name, rect, '', { message = message, guide = true, front = contents })
end

return requests

-- The feed machine: what it shall do, making feed, and moving feed in and out.
local kit = Include 'ui/Kit'
local items, parts = Include 'ui/items/Parts', Include 'ui/machines/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local function Choice(name, message, look)
	return kit.Button(name, At('Top', 0, 0, 580, 104), '', { message = message, look = look })
end
local selection = parts.Window('Selection', FeedingMachineSelectMenu, { buttons = { 'Refil', 'Make', 'PutInOut' } },
	parts.Card('FEEDING_TITLE', 800, 520, Object 'Column' {
		Fill(40, 40, 40, 80),
		VerticalLayout { spacing = 22, alignment = 'Center' },
		Choice('Refil', 'FEEDING_REFILL', 'Leafy'),
		Choice('Make', 'FEEDING_MAKE'),
		Choice('PutInOut', 'FEEDING_PUT_IN_OUT', 'Calm'),
	}))

local function Beside(column, row) return At('TopRight', column * 280 - 692, 20 - row * 104, 264, 92) end
local detail = Object 'Detail' {
	At(table.unpack(parts.panelPlace)),
	FeedingCraftDetail {
		icon = 'Stage/Icon', name = 'Stage/Name', inBag = 'InBag/Number', atHome = 'AtHome/Number',
		inMachine = 'InMachine/Number', each = 'Each/Number', count = 'Stage/Count', time = 'Cost/Sum',
	},
	Object 'Stage' {
		At('TopLeft', 155, -150, 310, 290),
		Box(c.Horizon, { topColor = c.Sky, radius = 40, outline = 5, outlineColor = c.PaperEdge }),
		items.Picture('Icon', At('Top', 0, -116, 200, 200)),
		Text('Name', At('BottomLeft', 110, 46, 170, 56), '', { align = 'Left', wrap = false, fit = true }),
		Text('Count', At('BottomRight', -74, 46, 104, 64), '', {
			size = size.title, color = c.AccentDark, align = 'Right', wrap = false, fit = true,
		}),
	},
	parts.Figure('InBag', Beside(1, 1), 'SHOP_IN_BAG'),
	parts.Figure('AtHome', Beside(2, 1), 'SHOP_AT_HOME'),
	parts.Figure('InMachine', Beside(1, 2), 'FEEDING_IN_MACHINE'),
	parts.Figure('Each', Beside(2, 2), 'MACHINE_EACH'),
	parts.Slot('Request', At('BottomLeft', 155, 350, 280, 150)),
	Text('HowOften', At('BottomRight', -272, 350, 540, 120), '', {
		message = 'FEEDING_HOW_OFTEN', size = size.label, color = c.InkSoft, align = 'Left', fit = true,
	}),
	kit.Picker('Picker', At('Bottom', 0, 200, 880, 92)),
	parts.Time(At('BottomLeft', 230, 60, 460, 80)),
	kit.Button('Start', At('BottomRight', -190, 60, 380, 104), '', { message = 'FEEDING_CRAFT_START', guide = true }),
}
local craft = parts.Window('Craft', FeedingMachineCraft,
	{
		list = 'Lines', request = 'Request', number = 'Picker', detail = 'Detail', start = 'Start',
		dialog = 'Confirmation',
	},
	items.Sheet('FEEDING_MAKE', 'ui_common_icon_popup_animalfood_001_00',
		{ parts.List(At(table.unpack(parts.listPlace))), detail }))

local lines, names = { At('Top', 0, -450, 800, 470), VerticalLayout { spacing = 6, alignment = 'Center' } }, {}
for i = 1, 6 do
	names[i] = 'Line' .. i
	table.insert(lines, Object(names[i]) { At('Top', 0, 0, 800, 72), Box(c.White, { radius = 26 }),
		DayResultDialogListItem { icon = 'Icon', name = 'Name', stars = 'Stars', count = 'Count', mark = 'Mark' },
		items.Picture('Icon', At('Left', 54, 0, 66, 66)), Object 'Mark' { RectTransform {} },
		Text('Name', At('Left', 300, 1, 370, 60), '', { size = size.label, align = 'Left', fit = true }),
		items.Stars('Stars', At('Left', 560, 0, 130, 32), 32), items.Value('Count', At('Right', -100, 1, 140, 60)) })
end
local confirmation = parts.Window('Confirmation', FeedingMachineDecideDialog,
	{ question = 'Question', lines = names, ok = 'OK' },
	{
		parts.Dim(),
		parts.Card('FEEDING_MAKE', 980, 860, {
			Text('Question', At('Top', 0, -140, 840, 120), '', { fit = true }),
			Object 'Materials' (lines),
			kit.Button('OK', At('Bottom', 0, 90, 340, 104), '', { message = 'UI_OK' }),
		}),
	})

local function Side(name, x, message, emblem)
	return parts.Plate(name, At('Top', x, -240, 380, 270), FeedingMachineEntrustItem,
		{ icon = 'Icon', name = 'Name', count = 'Count', source = 'Source' },
		{
			Object 'Source' { Fill(-5), Box(c.White, { radius = 35, hollow = true, outline = 8, outlineColor = c.Accent }) },
			kit.Icon(At('TopLeft', 52, -46, 60, 60), emblem),
			Text('Where', At('Top', 34, -46, 280, 50), '', {
				message = message, size = size.label, color = c.AccentDark, wrap = false, fit = true,
			}),
			items.Picture('Icon', At('BottomLeft', 96, 100, 150, 150)),
			items.Label('Name', At('BottomRight', -106, 130, 180, 40)),
			Text('Count', At('BottomRight', -106, 80, 180, 64), '', { size = size.title, wrap = false, fit = true }),
		})
end
local function Arrow(name, way, animation)
	return Object(name) {
		At('Center', 0, 0, 110, 110),
		Box(c.Leafy, { radius = 55 }),
		kit.Icon(Fill(20), name),
		kit.Sway(animation, {-10 * way, 0}, {10 * way, 0}),
	}
end
local entrust = parts.Window('Entrust', FeedingMachineEntrust,
	{
		sides = { 'Bag', 'Feeder' }, arrowLeft = 'Arrows/ArrowLeft', arrowRight = 'Arrows/ArrowRight',
		arrowTweens = 'Arrows', number = 'Picker', submit = 'Submit',
	},
	parts.Card('FEEDING_TITLE', 1160, 700, {
		Object 'Arrows' {
			At('Top', 0, -240, 10, 10), BTweenGroup {},
			Arrow('ArrowLeft', -1, 'Select_L'),
			Arrow('ArrowRight', 1, 'Select_R'),
		},
		Side('Bag', -300, 'SHOP_IN_BAG', 'Satchel'),
		Side('Feeder', 300, 'FEEDING_IN_MACHINE', 'Gear'),
		kit.Picker('Picker', At('Bottom', 0, 240, 880, 92)),
		kit.Button('Submit', At('Bottom', 0, 100, 420, 104), ''),
	}))

parts.Menu('FeedingMenu', FeedingMachineController { selection = 'Selection', craft = 'Craft', entrust = 'Entrust' },
	{ selection, craft, confirmation, entrust })

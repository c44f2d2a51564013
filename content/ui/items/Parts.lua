-- What the bag, the storage, the shipping box and the shops have in common.
local kit = Include 'ui/Kit'
local c, size, At, Fill, Box, Text, Tween = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text, kit.Tween
local parts = { order = 400 }

local function Sprite(name) return 'Assets/ui/icons/' .. name .. '.png' end
function parts.Picture(name, rect) return Object(name) { rect, Image { keepAspect = true } } end
function parts.Label(name, rect, message, align)
	return Text(name, rect, '', {
		message = message, size = size.small, color = c.InkSoft, align = align, wrap = false, fit = true,
	})
end
function parts.Value(name, rect, align)
	return Text(name, rect, '', { size = size.label, align = align or 'Right', wrap = false, fit = true })
end
function parts.Veil(name, radius) return Object(name) { Fill(), active = false, Box('#F4E7CD80', { radius = radius }) } end

-- A sum with a coin before it. The text is called Sum.
function parts.Money(name, rect)
	return Object(name) { rect, Box(c.White, { radius = 50, outline = 4, outlineColor = c.PaperEdge }),
		kit.Icon(At('Left', 42, 0, 56, 56), 'Coin'), parts.Value('Sum', Fill(80, 2, 28, 0)) }
end

function parts.Close(name)
	return kit.Close(name or 'Close', At('TopRight', -44, -22, 92, 92))
end

-- The sheet of a whole screen, with its Sign and its button Close. Its top 110 are for headings.
function parts.Sheet(title, icon, contents)
	return kit.Panel('Sheet', At('Center', 0, 0, 1840, 920), {
		kit.Sign('Sign', At('TopLeft', 270, -8, 500, 96), '', { message = title }),
		Object 'Emblem' { At('TopLeft', 516, 4, 92, 92), Image { sprite = icon and Sprite(icon), keepAspect = true } },
		parts.Close(), contents })
end

-- What makes an object a window that comes and goes.
function parts.Window(order)
	return { kit.Screen(order or parts.order), BTweenGroup {}, CanvasGroup { alpha = 0 }, kit.InAndOut(0.96), kit.Wall() }
end

-- A round button with the gamepad's button for it at its corner.
function parts.Tool(name, rect, icon, Button, fields, contents)
	return kit.IconButton(name, rect, icon, { look = 'Paper', Button = Button, fields = fields, guide = 'Guide',
		front = { contents or {}, kit.GuideIcon('Guide', At('BottomRight', 0, 6, 66, 48)) } })
end

function parts.Stars(name, rect, across, alignment)
	local stars, names = { rect, HorizontalLayout { spacing = -across * 0.3, alignment = alignment or 'Left' } }, {}
	for i = 1, 5 do
		names[i] = 'Star' .. i
		table.insert(stars, Object(
			names[i]) { At('Left', 0, 0, across, across), active = false, Image { sprite = Sprite 'Star' } })
	end
	return Object(name) { stars, ItemBagQualityStarView { stars = names } }
end

-- The strength that something gives.
function parts.Hearts(name, rect, alignment)
	local hearts, names = { rect, HorizontalLayout { spacing = -6, alignment = alignment or 'Left' } }, {}
	for i = 1, 10 do
		names[i] = 'Filled' .. i
		table.insert(hearts, Object('Heart' .. i) {
			At('Left', 0, 0, 42, 42), active = false,
			Image { sprite = Sprite 'HeartEmpty' },
			Object(names[i]) { Fill(), Image { sprite = Sprite 'Heart', fill = 'LeftToRight' } },
		})
	end
	return Object(name) { hearts, ItemBagItemHeartView { hearts = names } }
end

-- Tabs

parts.groups = {
	{ 'Foods', 'Tomato' }, { 'Items', 'Seeds' }, { 'Materials', 'Sack' }, { 'Importants', 'Hoe' },
}

function parts.Tab(name, message, icon, Button, front)
	return kit.Category(name, At('Top', 0, 0, 280, 104), { message = message, icon = icon, Button = Button, front = front })
end

function parts.Column(name, tabs)
	return Object(name) { At('TopLeft', 180, -450, 280, 680), VerticalLayout { spacing = 18, alignment = 'Top' }, tabs }
end

-- The first so many groups of the bag, each with how full it is, and below them the button that sorts.
function parts.Tabs(count, sorts)
	local tabs, names = {}, {}
	for i = 1, count do
		local group, icon = table.unpack(parts.groups[i])
		names[i] = group
		tabs[i] = parts.Tab(group, 'BAG_TAB_' .. group:upper(), icon, function(fields)
			fields.group, fields.count = group, 'Count'
			return ItemBagCategoryListItem(fields)
		end, Text('Count', At('BottomLeft', 150, 22, 120, 34), '', { size = size.small, color = c.InkSoft, align = 'Left' }))
	end
	local function Order(name, icon) return Object(name) { Fill(16, 24, 16, 12), Image { sprite = Sprite(icon) } } end
	return Object 'Tabs' {
		Fill(),
		ItemBagTabs { tabs = names, padCursor = 'TabCursor', sort = sorts and 'Sort' or nil },
		parts.Column('Column', tabs),
		kit.PadCursor('TabCursor', 130),
		sorts and parts.Tool('Sort', At('BottomLeft', 110, 96, 100, 100), nil, UIButtonImageToggle,
			{ image1 = 'Down', image2 = 'Up' }, { Order('Down', 'SortDown'), Order('Up', 'SortUp') }) or {},
	}
end

-- Slots

local function Count(rect)
	return Object 'Count' {
		rect,
		Box(c.Ink, { radius = 20 }),
		Text('Number', Fill(4, 2, 4, 0), '', { size = size.small, color = c.White, wrap = false, fit = true }),
	}
end

function parts.Pin(rect) return Object 'Pin' { rect, active = false, Image { keepAspect = true } } end
function parts.PriceUp(rect)
	return Object 'PriceUp' { rect, active = false, BTweenGroup {}, Image { sprite = Sprite 'PriceUp' },
		Tween(BTweenScale, 'On', 0.5, {1, 1, 1}, {1.2, 1.2, 1}, { style = 'PingPong' }) }
end

-- One place in a bag. What it holds lies in Filled.
function parts.Slot(Kind, fields, width, height, filled)
	local all = {
		selectBase = 'Chosen', cursorParent = 'CursorPlace', text = 'Number', icon = 'Icon', stars = 'Stars',
		disabled = 'Off', filled = { 'Filled' },
	}
	for name, value in pairs(fields) do all[name] = value end
	return Object 'Look' {
		At('Center', 0, 0, width, height),
		kit.Tapped(),
		Kind(all),
		Image { touchable = true, style = { color = '#E9D8B6', radius = 30 } },
		Tween(BTweenScale, 'CapacityExp_efe', 0.45, {0, 0, 1}, {1, 1, 1}),
		Object 'Filled' { Fill(), Box(c.White, { radius = 30, outline = 4, outlineColor = c.PaperEdge }), filled },
		Object 'Chosen' {
			Fill(-5), active = false,
			Box(c.White, { radius = 35, hollow = true, outline = 8, outlineColor = c.Accent }),
		},
		parts.Veil('Off', 30),
		Object 'CursorPlace' { At('Left', 14, 0, 10, 10) },
	}
end

function parts.Cell(Kind, fields, more)
	return parts.Slot(Kind or ItemBagListItem, fields or {}, 136, 136, {
		parts.Picture('Icon', Fill(14, 20, 14, 8)), parts.Stars('Stars', At('BottomLeft', 50, 20, 80, 26), 24),
		Count(At('BottomRight', -30, 20, 56, 38)), more })
end

-- A stack with its button that moves all of it to the other side. With 'Honesty' it shows the price at the stall.
function parts.Stack(showsPrice)
	return parts.Slot(DeliveryBoxListItem,
		{
			all = 'All', arrow = 'Arrow', price = showsPrice and 'Price' or nil,
			priceUp = showsPrice and 'PriceUp' or nil, questMark = 'Pin',
			type = showsPrice == 'Honesty' and 'Honesty' or nil,
		}, 332, 96,
		{
			parts.Picture('Icon', At('Left', 54, 0, 84, 84)),
			Count(At('Left', 102, -24, 52, 34)),
			parts.Stars('Stars', At('Left', 186, showsPrice and 22 or 0, 100, 26), 26),
			showsPrice and {
				kit.Icon(At('Left', 150, -16, 30, 30), 'Coin'),
				Text('Price', At('Left', 206, -16, 76, 40), '', { size = size.small, align = 'Left', wrap = false, fit = true }),
				parts.PriceUp(At('TopRight', -102, -20, 34, 34)),
			} or {},
			parts.Pin(At('TopLeft', 14, -14, 44, 44)),
			kit.IconButton('All', At('Right', -48, 0, 72, 76), nil, {
				look = 'Leafy',
				front = Object 'Arrow' { Fill(14, 19, 14, 11), Image { sprite = Sprite 'ArrowRight', keepAspect = true } },
			}),
		})
end

-- The fields by which a component finds the parts of a kit.List with a Holder and a Look.
function parts.ListFields(fields)
	fields.content, fields.cursor, fields.dragArea, fields.bar = 'View/Content', 'View/Content/Cursor', 'View', 'Bar'
	fields.holder, fields.row = 'Holder', 'Look'
	return fields
end

-- Five by five cells.
function parts.Grid(name, x, cell)
	return Object(name) { At('TopLeft', x, -490, 740, 740), ItemBagView(parts.ListFields {}),
		kit.List('List', Fill(), { kit.Holder(ItemBagListItemHolder, 136, 136), cell }) }
end

-- Details

function parts.Seasons(isShown)
	local seasons, names = { At('BottomLeft', 126, 42, 220, 56), active = isShown }, {}
	for i = 1, 4 do
		names[i] = 'Season' .. i
		table.insert(seasons, Object(names[i]) {
			At('Left', i * 54 - 26, 0, 52, 52), BTweenGroup {},
			Image { sprite = Sprite('icon_season_001_0' .. i - 1) },
			Tween(BTweenAlpha, 'On', 0.01, 0.2, 1),
			Tween(BTweenAlpha, 'Off', 0.01, 1, 0.2),
		})
	end
	return Object 'Seasons' { seasons, ItemUIAreaSeasonView { areas = names } }
end

local function Price(name, y, message)
	return {
		parts.Label(name .. 'Label', At('Left', 170, y, 280, 44), message, 'Left'),
		parts.Value(name, At('Right', -150, y, 160, 50)),
		kit.Icon(At('Right', -44, y, 40, 40), 'Coin'),
	}
end

-- The chosen thing: its model on a stage of this height, its name and its description. The button More shows its prices.
function parts.Detail(rect, stage, lines)
	return Object 'Detail' {
		rect,
		ItemBagItemDetail {
			name = 'Name', description = 'Description', seasons = 'Seasons', days = 'Days', hearts = 'Gives',
			stars = 'Stars', model = { image = 'Model', dragArea = 'Model' }, price = 'Ships', sellPrice = 'Sells',
			window = 'Prices', filled = { 'Facts' },
		},
		Object 'Stage' {
			At('Top', 0, -stage / 2, 600, stage),
			Box(c.Horizon, { topColor = c.Sky, radius = 40, outline = 5, outlineColor = c.PaperEdge }),
			Object 'Model' { Fill(6), RawImage { touchable = true }, InputTouchTarget {} },
			Object 'Facts' {
				Fill(),
				parts.Seasons(false),
				parts.Stars('Stars', At('TopLeft', 122, -40, 200, 44), 44),
				parts.Hearts('Gives', At('BottomRight', -200, 40, 360, 42), 'Right'),
				Object 'Days' {
					At('BottomRight', -100, 42, 160, 52), active = false,
					ItemUIDaysView { text = 'Number' },
					Box(c.Paper, { radius = 26 }),
					parts.Value('Number', At('Left', 38, 1, 56, 50)),
					parts.Label('Unit', At('Right', -48, 0, 80, 40), 'BAG_DAYS_TO_GROW', 'Left'),
				},
			},
			Object 'Prices' {
				At('Bottom', 0, 82, 560, 130), active = false,
				Box(c.Paper, kit.Raised(10, { radius = 30 })),
				Price('Ships', 28, 'BAG_SHIPS_FOR'),
				Price('Sells', -28, 'BAG_SELLS_FOR'),
			},
			parts.Tool('More', At('TopRight', -56, -54, 80, 84), 'Coin'),
		},
		Text('Name', At('Top', 0, -stage - 42, 590, 64), '', { size = size.title - 4, wrap = false, fit = true }),
		Text('Description', At('Top', 0, -stage - 80 - lines * 20, 580, lines * 40), '',
			{ size = 31, color = c.InkSoft, align = 'Top', fit = true }),
	}
end

-- Moving things

-- How many of a stack? It lies over a whole screen.
function parts.HowMany(showsPrice)
	return Object 'HowMany' {
		active = false,
		parts.Window(parts.order + 20),
		DeliveryBoxSelectNumUI {
			number = 'Picker', icon = 'Icon', name = 'Name', hearts = 'Gives', back = 'Back', ok = 'OK', tweens = '.',
			unitPrice = showsPrice and 'Each/Sum' or nil, total = showsPrice and 'Total/Sum' or nil,
		},
		Object 'Dim' { Fill(-200), Box('#2D1E1566') },
		kit.Panel('Window', At('Center', 0, 0, 900, showsPrice and 620 or 520),
			{
				Object 'Plate' {
					At('TopLeft', 140, -130, 170, 170),
					Box(c.White, { radius = 44 }),
					parts.Picture('Icon', Fill(14)),
				},
				Text('Name', At('TopLeft', 520, -104, 540, 70), '', {
					size = size.title, align = 'Left', wrap = false, fit = true,
				}),
				parts.Hearts('Gives', At('TopLeft', 450, -170, 400, 42)),
				parts.Close 'Back',
				kit.Picker('Picker', At('Top', 0, -290, 780, 100)),
				showsPrice and {
					parts.Label('EachLabel', At('Bottom', -330, 214, 140, 44), 'BOX_EACH', 'Right'),
					parts.Money('Each', At('Bottom', -120, 214, 250, 72)),
					Text('Makes', At('Bottom', 60, 214, 60, 60), '='),
					parts.Money('Total', At('Bottom', 250, 214, 290, 72)),
				} or {},
				kit.Button('OK', At('Bottom', 0, 96, 380, 104), '', { message = 'BOX_MOVE' }),
			}),
	}
end

-- Two columns of stacks under a heading. Without a message the view writes the heading itself.
function parts.Pane(name, x, Kind, fields, message, showsPrice)
	fields.count = 'Used'
	return Object(name) {
		At('TopLeft', x, -476, 688, 728),
		Kind(parts.ListFields(fields)),
		Text('Heading', At('TopLeft', 210, 26, 400, 56), '', {
			message = message, align = 'Left', color = c.AccentDark, wrap = false, fit = true,
		}),
		Text('Used', At('TopRight', -130, 30, 160, 44), '', { size = size.small, color = c.InkSoft, align = 'Right' }),
		kit.List('List', Fill(), { kit.Holder(DeliveryBoxListItemHolder, 332, 96), parts.Stack(showsPrice) }),
	}
end

-- The bag on the left, and another pane on the right. `decide` names a button of the contents that confirms it all,
-- and `groups` says how many kinds of goods can be moved.
function parts.Transfer(title, icon, bag, other, contents, decide, groups)
	return Object 'Transfer' {
		Fill(),
		ItemTransferView { tabs = 'Tabs', bag = 'Bag', other = 'Other', back = 'Close', name = 'Pointed', decide = decide },
		parts.Sheet(title, icon, {
			parts.Tabs(groups or 3, true),
			bag, other,
			Text('Pointed', At('BottomLeft', 690, 46, 680, 56), '', { size = size.label, wrap = false, fit = true }),
			contents,
		}),
	}
end
parts.left, parts.right = 690, 1436

return parts

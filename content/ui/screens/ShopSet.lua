-- A shop's counter: what it sells, or what the player can sell there.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local function Figure(name, x, message)
	return Object(name) { At('Center', x, 0, 290, 56), Box(c.Paper, { radius = 28 }),
		parts.Label('Label', Fill(22, 2, 100, 0), message, 'Left'), parts.Value('Number', At('Right', -66, 1, 90, 52)) }
end

-- The chosen goods, how many of them, and the button that makes the deal.
local function Panel(Kind, fields, message, contents)
	fields.goods, fields.number, fields.decide, fields.more = 'Detail', 'Picker', 'Decide', 'More'
	fields.unitPrice, fields.cost = 'Each/Number', 'Cost/Sum'
	fields.holdings, fields.inBag, fields.atHome = 'Holdings', 'InBag/Number', 'AtHome/Number'
	return Object 'Panel' {
		At('TopRight', -348, -500, 600, 770),
		Kind(fields),
		parts.Detail(Fill(), 290, 3),
		Object 'Holdings' {
			At('Bottom', 0, 246, 600, 56),
			Figure('InBag', -155, 'SHOP_IN_BAG'),
			Figure('AtHome', 155, 'SHOP_AT_HOME'),
		},
		contents,
		kit.Picker('Picker', At('Bottom', 0, 162, 600, 92)),
		Object 'Each' {
			At('BottomLeft', 135, 100, 230, 30),
			parts.Label('Label', Fill(8, 0, 90, 0), 'BOX_EACH', 'Left'),
			parts.Value('Number', At('Right', -45, 0, 90, 30)),
		},
		parts.Money('Cost', At('BottomLeft', 135, 46, 270, 72)),
		kit.Button('Decide', At('BottomRight', -150, 52, 300, 104), '', { message = message }),
	}
end

-- They stand in a row on the lower edge of the picture, so that the goods can be seen.
local function Material(i)
	return Object('Material' .. i) {
		At('Top', i * 196 - 392, -268, 190, 62), active = false,
		Box(c.Paper, kit.Raised(4, { radius = 26 })),
		ItemShopRequestItem { icon = 'Icon', name = 'Name', count = 'Number' },
		parts.Picture('Icon', At('Left', 32, 0, 50, 50)),
		Text('Name', At('TopLeft', 122, -18, 122, 28), '', { size = 22, align = 'Left', wrap = false, fit = true }),
		Text('Number', At('BottomLeft', 122, 18, 122, 32), '', { size = size.small, align = 'Left', wrap = false, fit = true }),
	}
end

local goods = Object 'Look' {
	At('Center', 0, 0, 740, 96),
	kit.Tapped(),
	Image { touchable = true, style = { color = c.White, radius = 30 } },
	ShopListItem {
		selectBase = 'Chosen', cursorParent = 'CursorPlace', name = 'Name', price = 'Price', stock = 'Number',
		stockBase = 'Stock', icon = 'Icon', disabled = 'Off',
	},
	Object 'Chosen' { Fill(), active = false, Box(c.Window, { radius = 30, outline = 5, outlineColor = c.Accent }) },
	parts.Picture('Icon', At('Left', 60, 0, 86, 86)),
	Text('Name', Fill(118, 2, 290, 0), '', { size = size.label, align = 'Left', fit = true }),
	Object 'Stock' {
		At('Right', -244, 0, 80, 80),
		Text('Number', At('Top', 0, -26, 80, 40), '', { size = size.small }),
		Text('Left', At('Bottom', 0, 20, 80, 30), '', { size = 20, color = c.InkSoft, message = 'SHOP_LEFT' }),
	},
	parts.Value('Price', At('Right', -132, 1, 130, 60)),
	kit.Icon(At('Right', -40, 0, 42, 42), 'Coin'),
	parts.Veil('Off', 30),
	Object 'CursorPlace' { At('Left', 6, 0, 10, 10) },
}

local tabs, names = {}, {}
for i, tab in ipairs {
	{ 'ALL', 'Satchel' }, { 'FOODS', 'Tomato' }, { 'ITEMS', 'Seeds' }, { 'MATERIALS', 'Sack' }, { 'ANIMALS', 'Egg' },
	{ 'CRAFTS', 'Pickaxe' },
} do
	names[i] = 'Tab' .. i
	tabs[i] = parts.Tab(names[i], 'BAG_TAB_' .. tab[1], tab[2])
end

local buy = Object 'Buy' {
	Fill(), active = false,
	ItemShopBuyMenu(parts.ListFields { tabs = names, padCursor = 'TabCursor', panel = 'Panel', nothing = 'Nothing' }),
	parts.Column('Column', tabs),
	kit.PadCursor('TabCursor', 130),
	kit.List('List', At('TopLeft', 730, -490, 740, 742), { kit.Holder(ShopListItemHolder, 740, 96), goods }),
	Text('Nothing', At('TopLeft', 730, -440, 700, 120), '', { message = 'SHOP_NOTHING', color = c.InkSoft }),
	Panel(ShopBuyBriefControl,
		{
			materials = { 'Material1', 'Material2', 'Material3' },
			places = 'Places/Number', decideText = 'Decide/Face/Label',
		}, nil,
		{
			Material(1),
			Material(2),
			Material(3),
			Object 'Barn' { At('Bottom', 0, 246, 600, 56), Figure('Places', 0, 'SHOP_PLACES') },
		}),
}

local sell = Object 'Sell' {
	Fill(), active = false,
	ItemShopSellMenu { tabs = 'Tabs', view = 'Slots', panel = 'Panel' },
	parts.Tabs(3, false),
	parts.Grid('Slots', 730, parts.Cell(ShopSellItem, { price = 'Price', priceUp = 'PriceUp', questMark = 'Pin' }, {
		Text('Price', At('TopRight', -56, -20, 90, 32), '', {
			size = 25, align = 'Right', color = c.AccentDark, material = 3, wrap = false, fit = true,
		}),
		parts.PriceUp(At('Right', -18, 12, 34, 34)),
		parts.Pin(At('TopLeft', 14, -14, 44, 44)),
	})),
	Panel(ShopSellDetail, {}, 'SHOP_SELL', {}),
}

Object 'ShopSet' {
	parts.Window(),
	ItemShopMenuController {
		tweens = '.', money = 'Purse/Sum', buy = 'Buy', sell = 'Sell', icon = 'Emblem', title = 'Sign/Title',
		sale = 'Sale', saleText = 'Sale/Words', back = 'Close',
	},
	parts.Sheet(nil, nil, {
		parts.Money('Purse', At('TopRight', -280, -62, 320, 72)),
		Object 'Sale' {
			At('TopLeft', 900, -60, 640, 64), active = false,
			Box(c.Warning, { radius = 32 }),
			Text('Words', Fill(20, 2, 20, 0), '', { size = size.label, color = c.White, wrap = false, fit = true }),
		},
		buy, sell,
	}),
}

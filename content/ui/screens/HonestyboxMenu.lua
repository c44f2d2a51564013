-- The stall beside the bag: the slate with the theme of the day, three places for goods, and the button that opens it.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local slate = Object 'Slate' {
	At('TopLeft', parts.right, -176, 640, 190),
	Box('#4A5550', { radius = 30, outline = 12, outlineColor = c.Wood }),
	Text('Wanted', At('Top', 0, -46, 560, 44), '', { message = 'STALL_WANTED', size = size.small, color = '#C9D6CB' }),
	Text('Theme', Fill(36, 22, 36, 68), '', { color = c.White, fit = true }),
}

local places = {}
for i = 1, 3 do places[i] = Object('Place' .. i) { At('Top', 0, 52 - i * 104, 332, 96), Box('#E9D8B6', { radius = 30 }) } end

local stall = Object 'Other' {
	At('TopLeft', parts.right, -522, 360, 312), scale = 1.4,
	HonestyBoxView(parts.ListFields { isLeft = false }),
	places,
	kit.List('List', Fill(), { kit.Holder(DeliveryBoxListItemHolder, 332, 96), parts.Stack 'Honesty' }),
}

Object 'HonestyboxMenu' {
	parts.Window(),
	HonestyBoxController {
		tweens = '.', view = 'Transfer', picker = 'HowMany', money = 'Purse/Sum', theme = 'Theme', decide = 'PutOut',
	},
	parts.Transfer('RESULT_HONESTY', 'Honey',
		parts.Pane('Bag', parts.left, ItemBagView, { isLeft = true }, 'ITEMBAG_BAG', 'Honesty'), stall,
		{
			slate,
			parts.Money('Purse', At('BottomLeft', 180, 216, 280, 72)),
			kit.Button('PutOut', At('BottomLeft', parts.right, 98, 464, 104), '',
				{ message = 'STALL_PUT_OUT', look = 'Leafy', guide = true }),
		}, 'PutOut'),
	parts.HowMany(true),
}

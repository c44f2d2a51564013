-- The bag: its groups, their slots, and the chosen thing with what can be done with it.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local hearts = Include 'ui/hud/Hearts'
local c, At, Fill = kit.c, kit.At, kit.Fill

local function Action(name, message, look)
	return kit.Button(name, At('Center', 0, 0, 290, 104), '', { message = message, look = look })
end

Object 'ItemBag' {
	Fill(),
	ItemBagMenuManager {
		root = 'Root', tweens = 'Root', view = 'Slots', tabs = 'Tabs', detail = 'Detail', money = 'Purse/Sum',
		hearts = 'Strength', move = 'Move', close = 'Close', eat = 'Eat', hand = 'Hold', submit = 'Submit',
		more = 'More',
	},
	Object 'Root' {
		active = false,
		parts.Window(),
		parts.Sheet('ITEMBAG_BAG', 'Satchel', {
			hearts.Bar('Strength', At('TopLeft', 860, -66, 600, 64)),
			parts.Money('Purse', At('TopRight', -280, -62, 320, 72)),
			parts.Tabs(4, true),
			parts.Tool('Move', At('BottomLeft', 246, 96, 100, 100), 'Swap', UIButtonToggle, { toggleObject = 'Moving' },
				Object 'Moving' {
					Fill(-6), active = false,
					kit.Box(c.White, { radius = 60, hollow = true, outline = 9, outlineColor = c.Accent }),
				}),
			parts.Grid('Slots', 730, parts.Cell()),
			parts.Detail(At('TopRight', -348, -490, 600, 740), 380, 4),
			Object 'Actions' {
				At('BottomRight', -348, 100, 600, 104),
				HorizontalLayout { spacing = 20, alignment = 'Center' },
				Action('Eat', 'ITEMBAG_OPERATE_EAT', 'Leafy'),
				Action('Hold', 'ITEMBAG_OPERATE_HOLDHAND'),
				Action('Submit', 'ITEMBAG_OPERATE_SUBMIT'),
			},
		}),
	},
}

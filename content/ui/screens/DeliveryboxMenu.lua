-- The shipping box beside the bag, with what it will earn.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local At = kit.At

Object 'DeliveryboxMenu' { parts.Window(),
	DeliveryBoxController { tweens = '.', view = 'Transfer', picker = 'HowMany', worth = 'Worth/Sum', money = 'Purse/Sum' },
	parts.Transfer('BOX_TITLE', 'Turnip',
		parts.Pane('Bag', parts.left, ItemBagView, { isLeft = true }, 'ITEMBAG_BAG', true),
		parts.Pane('Other', parts.right, DeliveryBoxView, { isLeft = false }, 'BOX_TITLE', true), {
			parts.Money('Purse', At('BottomLeft', 180, 216, 280, 72)),
			parts.Label('Tonight', At('BottomRight', -560, 46, 340, 44), 'BOX_TONIGHT', 'Right'),
			parts.Money('Worth', At('BottomRight', -216, 48, 310, 60)) }),
	parts.HowMany(true),
}

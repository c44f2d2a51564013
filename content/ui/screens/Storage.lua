-- The shelves and the fridge at home, beside the bag.
local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'

Object 'Storage' {
	kit.Fill(),
	StorageController { root = 'Root', tweens = 'Root', view = 'Transfer', picker = 'HowMany' },
	Object 'Root' {
		active = false,
		parts.Window(),
		parts.Transfer('ITEMBAG_STORAGE', 'Sack',
			parts.Pane('Bag', parts.left, StorageInventoryView,
				{ header = 'Heading', target = 'Itembag', isLeft = true }),
			parts.Pane('Other', parts.right, StorageInventoryView,
				{ header = 'Heading', target = 'Storage', isLeft = false }),
			nil, nil, #parts.groups),
		parts.HowMany(false),
	},
}

-- The dresser: clothes or furniture.
local kit = Include 'ui/Kit'
local At = kit.At

Object 'DresserSelectUI' {
	kit.Screen(400), BTweenGroup {},
	DresserSelectUI { tweens = '.', buttons = {'Clothes', 'Furniture'}, exit = 'Leave' },
	Object 'Card' {
		At('Center', 0, -40, 760, 440),
		CanvasGroup { alpha = 0 },
		kit.InAndOut(0.9),
		kit.Window('Window', kit.Fill(), '', {
			kit.Button('Clothes', At('Center', 0, 44, 560, 112), '', { message = 'DRESSER_CLOTHES' }),
			kit.Button('Furniture', At('Center', 0, -98, 560, 112), '', { message = 'DRESSER_FURNITURE', look = 'Leafy' }),
			kit.Close('Leave', At('TopRight', -20, -20, 92, 92)),
		}, { message = 'DRESSER_TITLE' }),
	},
}

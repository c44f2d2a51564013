-- Darkens what lies behind a dialog.
local kit = Include 'ui/Kit'

Object 'CommonUIFade' {
	kit.Screen(690), BTweenGroup {},
	CommonUIFade { canvas = '.', tweens = '.', image = 'Dark', sortingOrders = {690, 1090} },
	Object 'Dark' {
		kit.Fill(),
		Image { color = kit.c.Dim },
		InputTouchTarget {},
		kit.Tween(BTweenAlpha, 'In', 0.18, 0, 0.6),
		kit.Tween(BTweenAlpha, 'Out', 0.16, 0.6, 0),
	},
}

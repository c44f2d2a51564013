-- The room of the bottles: on the whole screen, below the fades, or in a frame on the menu's paper.
local kit = Include 'ui/Kit'
local c, At, Fill = kit.c, kit.At, kit.Fill

Object 'HappinessView' {
	kit.Screen(401),
	HappinessViewManager { image = 'Room', framedImage = 'FramedRoom' },
	Object 'Sheet' {
		Fill(), CanvasGroup {},
		Object 'Room' { Fill(), active = false, RawImage {} },
		Object 'FramedRoom' {
			At('Center', 0, -20, 1690, 770), active = false,
			RawImage { radius = 30 },
			Object 'Rim' { Fill(-3), kit.Box(c.White, { radius = 33, hollow = true, outline = 6, outlineColor = c.Brass }) },
		},
	},
}

-- A short message at the upper edge that goes by itself.
local kit = Include 'ui/Kit'
local At, Fill = kit.At, kit.Fill

Object 'PopUpWindow' { kit.Screen(800), BTweenGroup {}, PopUpWindow { text = 'Message', tweens = '.', canvas = '.' },
	Object 'Card' { At('Top', 0, -120, 900, 112), CanvasGroup {}, kit.InAndOut(0.9),
		kit.Tween(BTweenPosition, 'In', 0.26, {0, -70, 0}, {0, -120, 0}, { anchored = true }),
		kit.Box(kit.c.White, kit.Raised(20, { radius = 60, outline = 5, outlineColor = kit.c.PaperEdge })),
		kit.Icon(At('Left', 62, 0, 76, 76), 'Tip'),
		kit.Text('Message', Fill(116, 10, 56, 10), '', { size = kit.size.body, fit = true }) },
}

-- A pill that floats over a field: how its soil feels, and which compost works there for how many more days.
local kit = Include 'ui/Kit'
local c, At = kit.c, kit.At

return function(name, scale)
	return Object(name) {
		At('Center', 0, 0, 0, 0), BTweenGroup {},
		UICropFieldStatus {
			tweens = '.', icon = 'Size/Pill/Face', compost = 'Size/Pill/Compost', emptyCompost = 'Size/Pill/Empty',
			days = 'Size/Pill/Compost/Days/Number', impossible = 'Size/Pill/NoEntry',
		},
		Object 'Size' {
			At('Center', 0, 0, 0, 0), scale = scale,
			Object 'Pill' {
				At('Center', 0, 0, 216, 112), CanvasGroup {},
				kit.InAndOut(0.5),
				kit.Box(c.Paper, kit.Raised(10, { radius = 30, outline = 4, outlineColor = c.PaperEdge })),
				Object 'Face' { At('Left', 58, 0, 84, 84), Image { keepAspect = true } },
				Object 'Empty' {
					At('Right', -58, 0, 72, 72),
					Image { sprite = 'Assets/ui/icons/Sack.png', color = '#8E735C40', keepAspect = true },
				},
				Object 'Compost' {
					At('Right', -62, 2, 88, 88),
					Image { keepAspect = true },
					Object 'Days' {
						At('BottomRight', 0, 8, 52, 38),
						kit.Box(c.Ink, { radius = 20 }),
						kit.Text('Number', kit.Fill(0, 2, 0, 0), '', { size = kit.size.small, color = c.White }),
					},
				},
				Object 'NoEntry' {
					At('TopRight', -8, -8, 56, 56), active = false,
					Image { sprite = 'Assets/ui/icons/NoEntry.png' },
				},
			},
		},
	}
end

-- What an animal has to give, or needs.
local kit = Include 'ui/Kit'
local c, At = kit.c, kit.At

Object 'AnimalBalloon' {
	At('Center', 0, 0, 10, 10),
	AnimalConditionBalloon { tweens = 'Pop', canvasGroup = '.', icon = 'Icon', base = 'Bubble' },
	CanvasGroup {},
	Object 'Pop' {
		At('Center', 0, 0, 10, 10), BTweenGroup {}, CanvasGroup {},
		kit.InAndOut(0.4),
		Object 'Tail' { At('Center', -18, 0, 18, 18), kit.Box(c.Paper, { radius = 9 }) },
		Object 'Bubble' {
			At('Center', 0, 50, 84, 84),
			Image { touchable = true, style = kit.Raised(8, { color = c.Paper, radius = 42 }) },
			Object 'Icon' { kit.Fill(10), Image { keepAspect = true } },
		},
	},
}

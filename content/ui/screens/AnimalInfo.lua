-- Above the animal that the player stands beside: its name, its love and how it feels.
local kit = Include 'ui/Kit'
local c, At = kit.c, kit.At
local hearts, names = Include 'ui/barn/Hearts' (At('BottomRight', -150, 28, 262, 28), 28)

Object 'AnimalInfo' {
	At('Center', 0, 0, 10, 10),
	UIAnimalInfo { name = 'Name', health = 'Health', hearts = names, tweens = 'Card' },
	Object 'Card' {
		At('Center', 0, 70, 380, 100), BTweenGroup {},
		kit.Tween(BTweenScale, 'On', 0.45, {1.25, 1.25, 1}, {1, 1, 1}),
		kit.Box(c.Paper, kit.Raised(8, { radius = 40 })),
		Object 'Health' { At('Left', 52, 0, 72, 72), Image { keepAspect = true } },
		kit.Text('Name', At('TopRight', -150, -30, 258, 46), '', { size = 32, align = 'Left', wrap = false, fit = true }),
		hearts,
	},
}

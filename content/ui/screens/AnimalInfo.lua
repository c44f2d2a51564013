-- Above the animal that the player stands beside, and above its balloon if it has one: its name, its love and how it feels.
local kit = Include 'ui/Kit'
local c, At = kit.c, kit.At
local hearts, names = Include 'ui/barn/Hearts' (At('BottomRight', -82, 17, 152, 18), 17)

Object 'AnimalInfo' {
	At('Center', 0, 0, 10, 10),
	Canvas { sortingOrder = 101, overrideSorting = true }, -- the neighbours' balloons lie behind it
	UIAnimalInfo { name = 'Name', health = 'Health', hearts = names, tweens = 'Card', low = 50, high = 130 },
	Object 'Card' {
		At('Center', 0, 50, 224, 62), BTweenGroup {},
		kit.Tween(BTweenScale, 'On', 0.45, {1.25, 1.25, 1}, {1, 1, 1}),
		kit.Box(c.Paper, kit.Raised(8, { radius = 31 })),
		Object 'Health' { At('Left', 34, 0, 46, 46), Image { keepAspect = true } },
		kit.Text('Name', At('TopRight', -84, -21, 148, 32), '', { size = kit.size.small, align = 'Left', wrap = false, fit = true }),
		hearts,
	},
}

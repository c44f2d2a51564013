-- The balloon in which a villager talks to themselves. It stands in the world, on the tip of its tail.
local kit = Include 'ui/Kit'
local c, At, Fill, Box = kit.c, kit.At, kit.Fill, kit.Box

Object 'PuTextwindow' { Canvas { space = 'World' }, RectTransform { size = {10, 10} }, BTweenGroup {},
	AutoTalkBalloon { canvas = '.', background = 'Balloon', text = 'Words', tweens = '.' },
	Object 'Growing' { At('Center', 0, 0, 10, 10), CanvasGroup {}, kit.InAndOut(0.4),
		Object 'Balloon' { RectTransform { pivot = {0.5, 0}, position = {0, 14}, size = {120, 56} },
			Object 'Paper' { Fill(-14, 0, -14, 0), Box(c.White, kit.Raised(6, { radius = 24 })) },
			Object 'Tail' { At('Bottom', 0, 1, 18, 18), rotation = {0, 0, 45}, Box(c.White, { radius = 3 }) },
			kit.Text('Words', Fill(), '', { size = 22, wrap = false }) } },
}

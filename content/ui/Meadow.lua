-- Sky and hills behind the samples.
local kit = Include 'ui/Kit'
local c = kit.c

local function Hill(x, top, width, color)
	return Object 'Hill' { kit.At('Bottom', x, top - width / 2, width, width), kit.Box(color, { radius = width }) }
end

Object 'Meadow' {
	Canvas { sortingOrder = -10 },
	Object 'Sky' { kit.Fill(), kit.Box(c.Horizon, { topColor = c.Sky }) },
	Hill(250, 600, 4600, '#C9DBA0'),
	Hill(-700, 560, 2600, c.GrassLight),
	Hill(900, 480, 3000, c.Grass),
	Hill(-300, 300, 5200, c.GrassSummer),
}

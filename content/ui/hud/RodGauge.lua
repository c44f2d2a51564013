-- The strength of the line in a fight. Each rod has its own bar, whose height is that strength.
local kit = Include 'ui/Kit'
local c, At, Box = kit.c, kit.At, kit.Box

local FIRST_ROD = 130

return function()
	local bars, names = {}, {}
	for level = 1, 5 do
		names[level] = 'Line' .. level
		bars[level] = Object(names[level]) { At('Center', 0, 0, 30, FIRST_ROD * (0.5 + 0.5 * level)), active = false,
			Image { fill = 'BottomToTop', color = '#7FD06A', style = { color = '#FFFFFF', radius = 10 } },
			kit.Tween(BTweenColor, 'HPbar_danger_0' .. level, 0.18, c.Gold, c.Red, { style = 'PingPong' }) }
	end
	return Object 'RodGauge' {
		At('Center', 0, 0, 10, 10), active = false, BTweenGroup {},
		UIRodGauge { plate = 'LinePlate', frame = 'LineFrame', bars = names },
		Object 'LinePlate' {
			At('Center', 0, 0, 38, FIRST_ROD),
			Object 'Paper' { kit.Fill(-6), Box(c.Paper, kit.Raised(8, { radius = 20 })) },
			Box(c.Paper, { radius = 14 }),
			kit.KeyCap('Key', At('Bottom', -136, -44, 64, 48), 'act_Submit', 'GUIDE_REEL'), -- below, clear of the face
		},
		Object 'LineFrame' { At('Center', 0, 0, 32, FIRST_ROD), Box(c.Ink, { radius = 11 }) },
		bars,
	}
end

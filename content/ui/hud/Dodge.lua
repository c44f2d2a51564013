-- The button that dodges falling stones, in a ring that runs out: one for a finger, and one with an arrow for a gamepad.
local kit = Include 'ui/Kit'
local c, At, Fill, Tween = kit.c, kit.At, kit.Fill, kit.Tween

local function Gauge(name, Kind, fields, face)
	fields.wall, fields.ring, fields.tweens, fields.button = 'Block', 'Ring', '.', 'Press'
	return Object(name .. 'Place') {
		Fill(),
		Object 'Block' { Fill(), active = false, kit.Wall() },
		Object(name) {
			At('Center', 0, 0, 270, 270), active = false, BTweenGroup {},
			Kind(fields),
			Tween(BTweenScale, 'In', 0.2, {0.5, 0.5, 1}, {1, 1, 1}),
			Tween(BTweenScale, 'Out', 0.2, {1, 1, 1}, {1.2, 1.2, 1}),
			kit.Box('#3B2A20C0', { radius = 135 }),
			Object 'Ring' { Fill(8), Image { fill = 'Counterclockwise', style = { color = c.Gold, radius = 127 } } },
			Object 'Throb' {
				Fill(30),
				Tween(BTweenScale, 'Loop', 0.18, {1, 1, 1}, {1.06, 1.06, 1}, { style = 'PingPong' }),
				Object(name .. 'Face') { Fill(), kit.Box(c.Warning, { radius = 105, outline = 7, outlineColor = c.White }), face },
			},
			Object 'Press' { Fill(-30), Image { touchable = true, color = '#FFFFFF00' }, UIButtonBase {} },
		},
	}
end

return function()
	return {
		Gauge('Dodge', MineActionGauge, {}, kit.Text('Word', Fill(22), '', {
			message = 'MINE_DODGE', size = kit.size.title, color = c.White, material = 2, wrap = false, fit = true,
		})),
		Gauge('PadDodge', MineActionGaugePad, { arrow = 'Arrow' }, Object 'Arrow' { Fill(36), Image { keepAspect = true } }),
	}
end

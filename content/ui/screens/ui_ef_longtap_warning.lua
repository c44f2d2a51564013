-- Tells a finger that holds against a running fish to let go. The rings are wider than a thumb.
local kit = Include 'ui/Kit'

local function Ring(name, size, line)
	return Object(name) {
		kit.At('Center', 0, 0, size, size),
		kit.Box('#E2553F30', { radius = size / 2, outline = line, outlineColor = kit.c.Red }),
		kit.Tween(BTweenScale, 'Loop', 0.16, {0.85, 0.85, 1}, {1.1, 1.1, 1}, { style = 'PingPong' }),
	}
end

Object 'ui_ef_longtap_warning' {
	kit.At('Center', 0, 0, 10, 10),
	UIFishingLongTap { rings = 'Rings' },
	Object 'Rings' {
		kit.At('Center', 0, 0, 10, 10), active = false, BTweenGroup {},
		Ring('Outer', 260, 8),
		Ring('Inner', 170, 14),
	},
}

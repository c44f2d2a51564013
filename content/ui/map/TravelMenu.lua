-- A list of the points of fast travel, for the left edge of the map's page.
local kit = Include 'ui/Kit'
local c, At, Fill = kit.c, kit.At, kit.Fill

Object 'TravelMenu' {
	At('Center', -600, -20, 480, 660), BTweenGroup {}, CanvasGroup {},
	kit.InAndOut(),
	WorldMapUIFastTravelMenu { row = 'Point', content = 'Content', cursor = 'Cursor', tweens = '.' },
	kit.Panel('Paper', Fill(), kit.List('Points', At('Center', -10, 0, 390, 576),
		{
			Object 'Point' {
				At('Center', 0, 0, 380, 66),
				kit.Tapped(),
				Image { touchable = true, style = { color = c.White, radius = 26 } },
				WorldMapUIFastTravelMenuButton {
					text = 'Name', image = 'Kind', selectBase = 'Chosen', cursorParent = 'CursorPlace',
				},
				Object 'Chosen' {
					Fill(), active = false,
					kit.Box(c.Window, { radius = 26, outline = 5, outlineColor = c.Accent }),
				},
				Object 'Kind' { At('Left', 42, 0, 50, 50), Image { keepAspect = true } },
				kit.Text('Name', Fill(82, 2, 16, 0), '', { size = kit.size.label, align = 'Left', fit = true }),
				Object 'CursorPlace' { At('Left', 6, 0, 10, 10) },
			},
		})),
}

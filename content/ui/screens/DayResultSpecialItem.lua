local kit = Include 'ui/Kit'
local parts = Include 'ui/items/Parts'
local result = Include 'ui/items/Result'
local c, At = kit.c, kit.At

result.Make('DayResultSpecialItem', DayResultDialogSpecialItem, { name = 'Name', bonus = 'Bonus/Sum', icon = 'Icon' },
	'RESULT_SPECIAL', 740,
	{
		Object 'Plate' {
			At('Top', 0, -200, 230, 230),
			kit.Box(c.Horizon, { topColor = c.Sky, radius = 70, outline = 6, outlineColor = c.PaperEdge }),
			parts.Picture('Icon', kit.Fill(24)),
		},
		kit.Text('Name', At('Top', 0, -364, 900, 70), '', { size = kit.size.title, fit = true }),
		parts.Label('Words', At('Top', 0, -436, 900, 44), 'RESULT_SPECIAL_BONUS'),
		parts.Money('Bonus', At('Top', 0, -510, 340, 76)),
	})

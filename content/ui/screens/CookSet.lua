-- The kitchen: its stoves, and the recipes for an empty one.
local kit = Include 'ui/Kit'
local items, parts = Include 'ui/items/Parts', Include 'ui/machines/Parts'
local c, size, At, Fill, Box, Text = kit.c, kit.size, kit.At, kit.Fill, kit.Box, kit.Text

local spaces, names = { Fill(60, 40, 60, 90), VerticalLayout { spacing = 16, alignment = 'Center' } }, {}
for i = 1, 4 do
	names[i] = 'Space' .. i
	table.insert(spaces, parts.Plate(names[i], At('Top', 0, 0, 820, 128), CookingSpaceItem,
		{
			empty = 'Empty', cooking = 'Cooking', name = 'Name', count = 'Number', time = 'Time', icon = 'Icon',
			stars = 'Stars',
		},
		{
			Object 'Empty' {
				Fill(),
				kit.Icon(At('Left', 80, 0, 92, 92), 'Pot'),
				Text('Words', Fill(160, 2, 30, 0), '', {
					message = 'COOKING_SPACE_EMPTY', color = c.InkSoft, align = 'Left', fit = true,
				}),
			},
			Object 'Cooking' {
				Fill(),
				items.Picture('Icon', At('Left', 80, 0, 116, 116)),
				Object 'Count' {
					At('Left', 128, -36, 56, 38),
					Box(c.Ink, { radius = 20 }),
					Text('Number', Fill(4, 2, 4, 0), '', { size = size.small, color = c.White }),
				},
				Text('Name', Fill(176, 2, 270, 0), '', { align = 'Left', fit = true }),
				items.Stars('Stars', At('Right', -210, 0, 110, 40), 40, 'Right'),
				items.Value('Time', At('Right', -86, 1, 110, 60)),
			},
		}))
end

parts.Menu('CookSet', CookingController { spaces = 'Spaces', recipes = 'Recipes' }, {
	parts.Window('Spaces', CookingSpaceMenu,
		{ buttons = names, wraps = true, card = 'Card', heights = { 288, 432, 576, 720 } },
		parts.Card('COOKING_SPECE_SELECT', 1000, 720, Object 'Column' (spaces))),
	parts.Recipes(CookingRecipiController, CookingBriefControl, 'COOKING_RECIPI_SELECT', 'Pot', 'COOKING_START'),
})

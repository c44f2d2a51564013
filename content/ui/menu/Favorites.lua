-- Three frames side by side for what somebody likes. Gives their object, and the field for a FavoriteItemView.
local kit = Include 'ui/Kit'
local c, At, Fill = kit.c, kit.At, kit.Fill

return function(rect, frameWidth)
	local frames, names = { rect }, {}
	for i = 1, 3 do
		names[i] = 'Favorite' .. i
		table.insert(frames, Object(names[i]) {
			At('Center', (i - 2) * (frameWidth + 14), 0, frameWidth, 150),
			kit.Box(c.PaperShade, { radius = 28 }),
			NpcNoteFavoriteItem { icon = 'Picture', question = 'Question', name = 'Name' },
			Object 'Picture' { At('Top', 0, -54, 90, 90), Image { keepAspect = true } },
			kit.Text('Name', At('Bottom', 0, 28, frameWidth - 16, 44), '', { size = kit.size.small, wrap = false, fit = true }),
			kit.Text('Question', Fill(), '?', { size = kit.size.hero, color = c.PaperEdge }),
		})
	end
	return Object 'Favorites' (frames), { frames = names }
end

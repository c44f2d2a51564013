-- An animal's love as ten hearts. It gives the object and the names of the pictures that fill.
local kit = Include 'ui/Kit'

return function(rect, across)
	local hearts, names = { rect, HorizontalLayout { spacing = -2, alignment = 'Left' } }, {}
	for i = 1, 10 do
		names[i] = 'Heart' .. i
		table.insert(hearts, Object 'Empty' {
			kit.At('Left', 0, 0, across, across),
			Image { sprite = 'Assets/ui/icons/HeartEmpty.png' },
			Object(names[i]) { kit.Fill(), Image { sprite = 'Assets/ui/icons/Heart.png', fill = 'LeftToRight' } },
		})
	end
	return Object 'Hearts' (hearts), names
end

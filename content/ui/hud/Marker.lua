-- A picture that bobs over the place that the player has tapped.
local kit = Include 'ui/Kit'

return function(name, icon)
	return Object(name) {
		kit.At('Center', 0, 0, 10, 10), BTweenGroup {},
		Object 'Picture' {
			kit.At('Center', 0, 40, 64, 64),
			Image { sprite = 'Assets/ui/icons/' .. icon .. '.png' },
			kit.Sway('Loop', {0, 40}, {0, 56}, 0.35),
		},
	}
end

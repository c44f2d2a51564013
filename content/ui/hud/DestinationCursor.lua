-- The ring on the ground where a tap has sent the player.
local kit = Include 'ui/Kit'

Object 'DestinationCursor' {
	DestinationCursor { circle = {'Ring'} },
	Object 'Ring' {
		rotation = {90, 0, 0}, scale = {0.01, 0.01, 0.01},
		RectTransform { size = {80, 80} },
		Canvas { space = 'World' },
		kit.Box('#FFF9EC40', { radius = 40, outline = 8, outlineColor = kit.c.Paper }),
	},
}

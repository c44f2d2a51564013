-- A frame with round corners that lies on the ground and is 1 m square; `pixels` says how fine it is drawn.
local kit = Include 'ui/Kit'

return function(name, fill, line, pixels)
	pixels = pixels or 100
	return Object(name) {
		Object 'Frame' { position = {0, 0.05, 0}, rotation = {90, 0, 0}, scale = 1 / pixels, RectTransform { size = {pixels - 7, pixels - 7} },
			Canvas { space = 'World' }, kit.Box(fill, { radius = 17, outline = 4, outlineColor = line }) } }
end

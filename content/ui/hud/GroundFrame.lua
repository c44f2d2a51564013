-- A frame with round corners that lies on the ground, with 100 pixels to the metre.
local kit = Include 'ui/Kit'

return function(name, fill, line, lineWidth)
	return Object(name) {
		Object 'Frame' { position = {0, 0.05, 0}, rotation = {90, 0, 0}, scale = 0.01, RectTransform { size = {93, 93} },
			Canvas { space = 'World' }, kit.Box(fill, { radius = lineWidth * 4, outline = lineWidth, outlineColor = line }) } }
end

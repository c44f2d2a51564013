-- The tiles of the first field while a photograph is taken. Tiles.lua?Hoed takes their states from Hoed.svg.
local states = ...
Material 'Tiles' {
	shader = 'CropField', blend = 'Transparent', order = -2, _middle = {52, 2, 8, 0},
	CropFieldStateTexture = ('Assets/models/photos/%s.png'):format(states),
}

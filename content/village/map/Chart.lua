-- The picture of the map, which the build paints (tools/map): a wash from the land itself, and over it a pen drawing.
local sheet = Include 'village/map/Sheet'
local FINENESS = 2 -- pixels to a unit

return Chart {
	land = 'Assets/village/Land.lua', drawing = 'Assets/village/map/Drawing.lua',
	width = sheet.width * FINENESS, height = sheet.height * FINENESS, pixelsAMetre = sheet.metre * FINENESS,
	painted = {-111, -84, 121, 82}, -- beyond this box of the world the paper is bare
	paper = '#F8ECD0', pen = '#6B4C36', meadow = '#D3DE94', lawn = '#B3CE7E',
	heights = '#A9C79A', wood = '#86AE78', rock = '#CDBFA6',
	path = '#F4E1B4', cobbles = '#EBD8C0', sand = '#F7E8BE', soil = '#C79F72',
	shallow = '#B4E0DA', deep = '#74B6CA', ink = '#474A7C', plank = '#DDB47E',
}

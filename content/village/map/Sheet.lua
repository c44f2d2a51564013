-- The sheet that the map is drawn on. Its middle is the world's origin, and both axes are turned over, as the
-- camera sees them.
local sheet = { width = 1960, height = 1080, mapSize = 720, worldSize = 100 } -- so many units are so many metres
sheet.metre = sheet.mapSize / sheet.worldSize
sheet.title = {84, 59} -- the middle of the scroll that bears the title: x and z

-- Where a place of the world lies on a canvas, whose y goes up.
function sheet.At(x, z) return -x * sheet.metre, -z * sheet.metre end

return sheet

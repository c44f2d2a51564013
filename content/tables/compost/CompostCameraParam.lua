-- The compost menu looks north through a long lens, and shows only what lies 100 to 250 m from the camera.
local fields = require 'shared/Fields'

local PITCH, LENS = 62, 10 -- degrees; CompostMenuController sets the lens

-- Looks at (x, z) from where so many metres fill the picture's height.
local function View(key, x, z, metres)
	local distance = math.max(110, metres / 2 / math.tan(math.rad(LENS / 2)))
	Row(key) {
		Position = {
			x = x,
			y = fields.height + distance * math.sin(math.rad(PITCH)),
			z = z + distance * math.cos(math.rad(PITCH)),
		},
		Rotation = { x = PITCH, y = 180 },
	}
end

local west, north, east, south = math.huge, math.huge, -math.huge, -math.huge
for i, field in ipairs(fields) do
	View(field.view, field.x, field.z + 2, 0) -- The choice of composts covers the foot of the picture.
	west, north, east, south =
		math.min(west, field.x), math.min(north, field.z), math.max(east, field.x), math.max(south, field.z)
	if not fields[i + 1] or fields[i + 1].overview ~= field.overview then
		View(field.overview, (west + east) / 2, (north + south) / 2,
			math.max(south - north + 14, (east - west + 14) * 0.75))
	end
end

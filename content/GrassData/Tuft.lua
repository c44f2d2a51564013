-- A tuft of the meadow, or with `blades` and `height` a simpler or a mown one. Its shade runs from black at the foot to
-- white at the tips, and the grass's shader colours it by that.
local Chance = Include 'models/parts/Chance'
local tuft = ... or {}

local chance, count, height = Chance(4), tuft.blades or 8, tuft.height or 0.4
local blades = { floats = true }
for i = 1, count do
	blades[i] = Group {
		turn = {0, i * 137.5, 0},
		Blade {
			length = height * chance(0.65, 1.1), width = tuft.width or 0.075, bend = chance(15, 55),
			segments = tuft.segments or 2, at = {0, -0.01, 0.03 + 0.11 * i / count}, turn = {6 + 14 * i / count, 0, 0},
			color = '#000000', topColor = tuft.mown and '#999999' or '#FFFFFF',
		},
	}
end
Shapes(blades)

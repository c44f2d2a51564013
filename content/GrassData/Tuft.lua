-- A tuft of grass. With `blades` and `height` it is a simpler or a mown one, and with `ears` a tall one in seed. Its
-- shade runs from black at the foot to white at the tips, and the grass's shader colours it by that.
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
			color = '#000000', topColor = tuft.mown and '#999999' or tuft.ears and '#707070' or '#FFFFFF',
		},
	}
end
for i = 1, tuft.ears or 0 do
	local length = height * chance(1.05, 1.35)
	blades[#blades + 1] = Group {
		turn = {0, i * 137.5 + 60, 0},
		Group {
			turn = {chance(3, 16), 0, 0}, at = {0, 0, 0.05},
			Blade { length = length, width = 0.03, bend = 0, segments = 1, color = '#000000', topColor = '#A0A0A0' },
			Leaf { length = 0.3, width = 0.13, bend = 30, segments = 2, at = {0, length - 0.05, 0}, color = '#FFFFFF' },
		},
	}
end
Shapes(blades)

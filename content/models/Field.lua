-- Six furrows, each with something else in it. Along x, six metres by four and a half.
local c = Include 'style/Palette'
local Crops = Include 'models/parts/Crops'
local Chance = Include 'models/parts/Chance'

local chance = Chance(21)
local soil, plants = { Box { size = {6.4, 0.16, 4.9}, at = {0, 0, 0}, round = 0.08, stray = 0.03, color = c.SoilDark, topColor = c.Soil } }, {}
local rows = { Crops.Turnip, Crops.Cabbage, Crops.Carrot, Crops.Tomato, Crops.Wheat }
for row = 1, 5 do
	local z = (row - 3) * 0.92
	soil[#soil + 1] = Tube { points = {{-3, 0.06, z}, {-1, 0.07, z + 0.02}, {1, 0.06, z - 0.02}, {3, 0.06, z}}, radii = {0.24, 0.27, 0.25, 0.24}, sides = 10, stray = 0.045,
		strayScale = 0.2, seed = row, color = c.SoilDark, topColor = row % 2 == 0 and c.Soil or '#9C7450' }
	for i = 1, 8 do
		if chance(0, 1) < 0.93 then
			plants[#plants + 1] = Group { at = {(i - 4.5) * 0.72 + chance(-0.05, 0.05), 0.24, z}, turn = {0, chance(0, 360), 0}, scale = chance(0.85, 1.12), rows[row]() }
		end
	end
end

Object 'Field' {
	MeshRenderer { mesh = Shapes(soil) },
	Object 'Plants' { MeshRenderer { mesh = Shapes(plants) } },
}

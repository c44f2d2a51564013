-- Five blades. Thousands of them make a meadow.
local c = Include 'style/Palette'

local blades = { floats = true }
for i = 1, 5 do
	local a = i * 1.257
	local x, z = math.cos(a), math.sin(a)
	blades[i] = Tube { points = {{x * 0.02, -0.03, z * 0.02}, {x * 0.05, 0.09, z * 0.05}, {x * 0.11, 0.17 + i % 2 * 0.05, z * 0.11}}, radii = {0.03, 0.024, 0.003}, sides = 3,
		smooth = 2, sway = 0.4, color = '#E4E4E4', topColor = '#FFFFFF' }
end
Shapes(blades)

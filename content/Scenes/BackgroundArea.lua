-- The hills that one sees from everywhere and never reaches.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

local chance, land = Chance(11), {}
for i = 1, 26 do
	local angle, far, size = i / 26 * 2 * math.pi, chance(150, 210), chance(70, 120)
	land[i] = Sphere { size = {size * 1.5, size * 0.7, size * 1.3}, at = {math.cos(angle) * far, -size * 0.12, math.sin(angle) * far}, detail = 10,
		stray = 2, strayScale = 20, seed = i, color = c.GrassSummer, topColor = c.GrassLight }
end

Object 'Hills' { MeshRenderer { castsShadow = false, mesh = Shapes(land) } }
for i = 1, 40 do
	local angle, far, size = i * 2.399, chance(96, 118), chance(2, 3.4)
	Copy 'Assets/models/Pine.lua' { position = {math.cos(angle) * far, -1, math.sin(angle) * far}, rotation = {0, i * 50, 0}, scale = {size, size, size} }
end

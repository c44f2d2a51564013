-- Cold, clear water, and a bucket that has seen better days.
local c = Include 'style/Palette'
local b = Include 'models/parts/Building'

local stones = {}
for ring = 0, 1 do
	for i = 1, 10 do
		local a = (i + ring * 0.5) / 10 * 360
		stones[#stones + 1] = Group {
			turn = {0, a, 0},
			Box {
				size = {0.5, 0.36, 0.26}, at = {0, 0.18 + ring * 0.33, 0.68}, round = 0.08, stray = 0.025,
				seed = i + ring * 10, color = (i + ring) % 3 == 0 and c.StoneDark or c.Stone, topColor = c.StoneWarm,
			},
		}
	end
end

Object 'Well' {
	MeshRenderer { mesh = Shapes {
		stones,
		Cylinder { radius = 0.6, height = 0.42, color = c.WaterDeep, shine = 0.9 },
		Box { size = {0.14, 2.1, 0.14}, at = {-0.78, 1.05, 0}, color = c.Wood, topColor = c.WoodLight },
		Box { size = {0.14, 2.1, 0.14}, at = {0.78, 1.05, 0}, color = c.Wood, topColor = c.WoodLight },
		Cylinder { radius = 0.07, height = 1.7, at = {-0.85, 1.5, 0}, turn = {0, 0, -90}, color = c.WoodDark },
		Cylinder { radius = 0.11, height = 0.5, at = {-0.25, 1.5, 0}, turn = {0, 0, -90}, color = c.WoodLight },
		Tube { points = {{0, 1.5, -0.1}, {0, 0.98, -0.1}}, radius = 0.018, sides = 6, color = c.Sand },
		Group { at = {0, 2.05, 0}, turn = {0, 90, 0}, b.Roof { width = 1.5, depth = 1.7, rise = 0.62, over = 0.2, rows = 4,
			color = c.RoofStraw, dark = '#C79E4F', gable = c.Wood, beam = c.WoodDark } },
	} },
	Object 'Bucket' { position = {0, 0.68, -0.1}, MeshRenderer { mesh = Shapes {
		Cylinder { radius = 0.13, top = 0.17, height = 0.28, sides = 12, color = c.WoodDark, topColor = c.Wood },
		Cylinder { radius = 0.165, height = 0.04, at = {0, 0.19, 0}, sides = 12, color = c.Iron },
	} } },
}

-- Wood as it is carried: Item_Mtl_02_00 is a log, 01 are planks, and 02 is a beam.
local key = ...
local c = Include 'style/Palette'

local function Sawn(size, at, yaw)
	return Box { size = size, at = at, turn = {0, yaw, 0}, round = 0.012, color = c.Wood, topColor = c.WoodLight }
end

local shapes
if key == 'Item_Mtl_02_00' then
	shapes = Group {
		at = {0, 0.11, 0}, turn = {90, 50, 0},
		Cylinder {
			radius = 0.11, height = 0.42, at = {0, -0.21, 0}, sides = 10, stray = 0.006, color = c.WoodDark,
			topColor = c.Bark,
		},
		Cylinder { radius = 0.09, height = 0.43, at = {0, -0.215, 0}, sides = 10, color = c.WoodLight },
		Cylinder { radius = 0.04, height = 0.436, at = {0, -0.218, 0}, sides = 8, color = c.Wood },
		Cylinder { radius = 0.035, height = 0.17, turn = {-70, 0, 0}, sides = 6, color = c.Bark, topColor = c.WoodLight },
	}
elseif key == 'Item_Mtl_02_01' then
	shapes = { Sawn({0.5, 0.04, 0.17}, {0, 0.02, 0}, -30), Sawn({0.5, 0.04, 0.17}, {0, 0.06, 0}, -14) }
else
	shapes = Sawn({0.56, 0.15, 0.15}, {0, 0.075, 0}, -30)
end

Object(key) { MeshRenderer { mesh = Shapes { shapes } } }

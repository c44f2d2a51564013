-- What a model looks like until somebody has made it.
local c = Include 'style/Palette'

local battens = {}
for side = 0, 3 do
	battens[side + 1] = Group { turn = {0, side * 90, 0}, color = c.Wood,
		Box { size = {0.07, 0.42, 0.07}, at = {0.18, 0.21, 0.18} },
		Box { size = {0.36, 0.06, 0.04}, at = {0, 0.385, 0.19} },
		Box { size = {0.36, 0.06, 0.04}, at = {0, 0.03, 0.19} },
	}
end

Object 'Crate' {
	MeshRenderer { mesh = Shapes { Box { size = {0.38, 0.4, 0.38}, at = {0, 0.2, 0}, color = c.WoodLight }, battens } },
}

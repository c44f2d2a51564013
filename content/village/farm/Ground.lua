-- A field's soil and its edging, without what grows there. The tiles are drawn by a material of the shader CropField,
-- and lie over the soil, whose snow leaves them readable in winter.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local fields = Include 'tables/shared/Fields'

local WIDE, DEEP = fields.cols, fields.rows
local ground = {}

function ground.Soil(tiles)
	return MeshRenderer {
		castsShadow = false, mesh = Shapes {
			s.Box({WIDE - 1.7, 0.05, DEEP - 1.7}, {0, -0.04, 0}, '#C9A574', { material = 'Assets/materials/FieldSoil.lua' }),
			s.Box({WIDE - 2, 0.01, DEEP - 2}, {0, 0.01, 0}, '#C9A574', { material = tiles }),
		},
	}
end

-- Boards on edge between corner pegs, low enough to step over.
function ground.Edging()
	return MeshRenderer { mesh = Shapes { outdoors = true, s.Pair(function(side)
		local x, z = (WIDE - 1.62) / 2, (DEEP - 1.62) / 2
		return {
			s.Times(4, function(i)
				return s.Box({x / 2 - 0.03, 0.08 + i % 2 * 0.015, 0.09}, {(i - 2.5) * x / 2, 0, side * z}, c.Wood,
					{ topColor = c.WoodLight })
			end),
			s.Times(3, function(i)
				return s.Box({0.09, 0.08 + i % 2 * 0.015, z / 1.5 - 0.03}, {side * x, 0, (i - 2) * z / 1.5}, c.Wood,
					{ topColor = c.WoodLight })
			end),
			s.Pair(function(corner)
				return s.Post(0.085, 0.2, {side * x, 0, corner * z}, c.WoodDark, { topColor = c.WoodLight })
			end),
		}
	end) } }
end

return ground

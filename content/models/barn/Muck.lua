-- A pile of old straw that wants mucking out.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'

local name = ...
Object(name) {
	MeshRenderer {
		mesh = Shapes {
			s.Ball({0.62, 0.3, 0.54}, {0, 0.02, 0}, '#5E452F', { topColor = '#8A6A40', puff = 0.05, puffSize = 0.14 }),
			s.Ball({0.3, 0.22, 0.28}, {0.05, 0.15, 0}, '#6B4E33', { topColor = '#97763F' }),
			s.Times(12, function(i)
				return Group {
					turn = {25 + i * 4, i * 137, 0},
					Blade {
						length = 0.2, width = 0.03, bend = 25, segments = 2, at = {0, 0.14 + i * 0.008, 0},
						color = s.Nth({c.RoofStraw, '#A98842'}, i),
					},
				}
			end),
		},
	},
}

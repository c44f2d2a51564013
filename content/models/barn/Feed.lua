-- One helping of feed: in the bag, in the hand, and in a pet's bowl.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local name = ...

Object(name) {
	MeshRenderer {
		mesh = Shapes {
			s.Ball({0.26, 0.16, 0.26}, {0, 0.04, 0}, '#B9894A', { topColor = c.Wheat }),
			s.Times(22, function(i)
				return Group {
					at = {0, 0.01, 0}, turn = {i * 3.4, i * 137, 0},
					s.Ball({0.06, 0.035, 0.035}, {0, 0.115, 0}, s.Nth({c.Wheat, '#A9B85A', c.Amber}, i)),
				}
			end),
		},
	},
}

-- The arch over the road out, which only the bus passes.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Stones = Include 'models/scenery/Stones'
local b = Include 'models/buildings/Kit'

Object 'Arch' { MeshRenderer { mesh = Shapes {
	outdoors = true,
	s.Pair(function(side)
		return s.At({0, 0, side * 2.5}, 0,
			{ Stones.Courses(1, 2.2, 1, side + 2, nil, 0.36), s.At({0, 0, 0.45}, 0, b.Ivy(0, 2.2, side + 4)) })
	end),
	s.Times(11, function(i)
		return Group {
			at = {0, 2.1, 0},
			turn = {(i - 6) * 16.4, 0, 0},
			s.Soft({1, 0.75, 0.68}, {0, 2.1, 0}, s.Nth({c.Stone, c.StoneWarm}, i), { stray = 0.03, seed = i }),
		}
	end),
	s.Times(5, function(i)
		return s.Post(0.06, 0.8, {0.3, 0.85, i * 0.8 - 2.8}, i % 2 == 0 and c.White or c.Red, { turn = {90, 0, 0} })
	end),
} } }

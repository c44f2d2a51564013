-- What goes on the hook. The bare hook is the first.
local name, number = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local In, Ball, Rod = Paint.In, Paint.Ball, Paint.Rod

local function Hook(scale)
	return Group {
		scale = scale, shine = 0.7,
		In(c.Steel, {
			Paint.Ring(0.025, 0.014, {0.05, 0.3, 0}, {90, 0, 0}),
			Rod({{0.05, 0.28, 0}, {0.05, 0.1, 0}, {0.02, 0.02, 0}, {-0.05, 0.02, 0}, {-0.08, 0.08, 0}, {-0.07, 0.16, 0}},
				{0.012, 0.012, 0.012, 0.012, 0.012, 0.002}),
		}),
	}
end

local function Grub()
	local rings = {}
	for i = 0, 5 do
		rings[i + 1] = Ball(0.1 - math.abs(i - 2.5) * 0.01, {0.12 - i * 0.048, 0.05 + 0.06 * math.sin(i * 0.63), 0})
	end
	return { In('#F6EBC8', rings), In(c.Leather, Ball(0.06, {0.15, 0.035, 0.01})) }
end

local function Feather(turn, color)
	return In(color, Ball({0.06, 0.22, 0.02}, {0.04 - turn * 0.0019, 0.29 - math.abs(turn) * 0.0008, 0}, 3, {0, 0, turn}))
end

local baits = {
	[0] = Hook(1),
	In('#DE8C86', Rod({
		{-0.16, 0.03, 0}, {-0.09, 0.13, 0}, {-0.02, 0.04, 0}, {0.06, 0.04, 0}, {0.1, 0.15, 0}, {0.16, 0.2, 0},
	}, {0.018, 0.028, 0.03, 0.03, 0.03, 0.024}, 8)),
	In('#EFD49A', { Ball(0.15, {-0.07, 0.075, 0.02}), Ball(0.13, {0.08, 0.065, 0.03}), Ball(0.13, {0.01, 0.17, -0.02}) }),
	Grub(),
	{
		Hook(0.7),
		Group {
			shine = 0.9,
			In(c.Gold, Ball({0.11, 0.22, 0.03}, {0.06, 0.31, 0}, 3, {0, 0, -15})),
			In(c.Red, Ball(0.055, {0.035, 0.18, 0})),
		},
	},
	{
		Hook(0.8),
		Group {
			glow = 0.2,
			Feather(40, c.Violet),
			Feather(0, c.Water),
			Feather(-40, c.Blossom),
			In(c.Gold, Ball({0.06, 0.12, 0.06}, {0.04, 0.16, 0})),
		},
	},
}

return Object(name) { MeshRenderer { mesh = Shapes { floats = true, baits[tonumber(number)] } } }

-- Hats, and what else sits on a head. They are measured from the neck; the crown is at 0.45. Brims tip back, so that
-- the camera, which looks down, still sees the face.
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local At = Include('models/people/kit/Face').At
local OnHead = Include('models/people/kit/Clothes').OnHead
local In, Ball, Both, Rod, Ring = Paint.In, Paint.Ball, Paint.Both, Paint.Rod, Paint.Ring

local Hats = {}

local function Tipped(degrees, shapes) return OnHead { Group { at = {0, 0.37, -0.06}, turn = {-degrees, 0, 0}, shapes } } end

local function Brimmed(brim, droop, crown)
	return Lathe {
		sides = 18,
		points = {
			{0, -0.01}, {0.2, -0.01}, {brim, -droop - 0.012}, {brim + 0.008, -droop + 0.008}, {0.25, 0.025},
			{0.235, crown * 0.65}, {0.18, crown * 0.95}, {0, crown},
		},
	}
end

local function Band() return Lathe { points = {{0.255, 0.02}, {0.248, 0.075}, {0.23, 0.078}}, sides = 18 } end

function Hats.Straw(brim, band) return Tipped(26, { In('#F0D08A', Brimmed(brim, 0.04, 0.17)), In(band, Band()) }) end
function Hats.Felt(color, band) return Tipped(20, { In(color, Brimmed(0.34, 0, 0.2)), In(band, Band()) }) end

function Hats.Souwester(color)
	return Tipped(24, In(color, { Brimmed(0.33, 0.05, 0.17), Ball({0.5, 0.05, 0.4}, {0, -0.07, -0.24}, 4, {-20, 0, 0}) }))
end

function Hats.Cap(color)
	return Tipped(16, {
		In(color, Ball({0.54, 0.25, 0.53}, {0, 0.04, 0.02}, 5)),
		In(Paint.Darker(color, 0.15), Ball({0.34, 0.04, 0.3}, {0, -0.01, 0.25}, 3)),
	})
end

function Hats.Woolly(color, bobble)
	return Tipped(22, {
		In(color, Ball({0.5, 0.4, 0.48}, {0, 0.03, 0}, 5)),
		In(bobble, { Ring(0.245, 0.08, {0, -0.02, 0}), Ball(0.14, {0, 0.27, -0.02}) }),
	})
end

function Hats.Kerchief(color)
	return Tipped(30, In(color, {
		Ball({0.55, 0.3, 0.5}, {0, 0, -0.02}, 5),
		Both { Ball({0.09, 0.17, 0.04}, {0.06, -0.11, -0.29}, 3, {10, 0, 30}) },
	}))
end

function Hats.Toque()
	return Tipped(12, In(c.White, { Cylinder { radius = 0.19, top = 0.2, height = 0.2, at = {0, 0.04, 0.02}, sides = 12 },
		Ball({0.5, 0.26, 0.46}, {0.06, 0.3, 0.02}, 4, {0, 0, -18}), Ball({0.28, 0.3, 0.32}, {0.25, 0.19, 0.02}, 4) }, 0.4))
end

function Hats.Turban(color)
	return Tipped(18, In(color, {
		Ring(0.22, 0.14, {0, 0, 0.02}, {0, 0, 8}),
		Ring(0.17, 0.15, {0, 0.1, 0}, {0, 0, -10}),
		Ball({0.3, 0.26, 0.3}, {0, 0.2, -0.02}, 4),
		Rod({{0, 0.26, 0}, {0.03, 0.37, -0.06}, {0.08, 0.32, -0.18}}, {0.08, 0.06, 0.03}),
	}))
end

function Hats.Helmet(color)
	local lamps = {}
	for i = -1, 1 do
		lamps[i + 2] = Group {
			turn = {0, i * 42, 0},
			In(c.Brass, Cylinder { radius = 0.055, top = 0.07, height = 0.1, at = {0, 0.1, 0.2}, turn = {85, 0, 0}, sides = 8 }),
			Group { color = '#55504A', shine = 0.8, Ball({0.1, 0.1, 0.04}, {0, 0.108, 0.3}) },
		}
	end
	return Tipped(14, { In(color, Brimmed(0.3, 0.01, 0.22)), lamps })
end

-- The light in a helmet's three lamps.
function Hats.HelmetLights()
	local lights = { at = {0, 0.37, -0.06}, turn = {-14, 0, 0}, color = '#FFE9A8', glow = 0.8 }
	for i = -1, 1 do lights[i + 2] = Group { turn = {0, i * 42, 0}, Ball({0.11, 0.11, 0.055}, {0, 0.108, 0.303}) } end
	return Group(lights)
end

function Hats.Eyeshade(color)
	return Tipped(6, In(color, { Ring(0.235, 0.035, {0, -0.01, 0.03}), Ball({0.42, 0.035, 0.34}, {0, -0.01, 0.25}, 4) }))
end

function Hats.Goggles()
	return Tipped(14, {
		In(c.Leather, Ring(0.245, 0.04, {0, -0.01, 0.03})),
		Both {
			Group {
				at = {0.085, 0.03, 0.255}, turn = {60, 16, 0},
				In(c.Brass, Ring(0.062, 0.04)),
				Group { color = c.Water, shine = 0.8, Ball({0.11, 0.04, 0.11}) },
			},
		},
	})
end

function Hats.Glasses(color)
	return OnHead(In(color, {
		Both { Ring(0.062, 0.011, At(0.094, 0.17, 0.024), {90, 16, 0}) },
		Rod({At(-0.034, 0.18, 0.022), At(0.034, 0.18, 0.022)}, 0.006, 4),
	}))
end

function Hats.Flowers(colors)
	local wreath = { In(c.Leaf, Ring(0.235, 0.035)) }
	for i = 1, 10 do
		wreath[i + 1] = In(colors[i % #colors + 1],
			Ball({0.095, 0.075, 0.095}, {0.24 * math.sin(i * 0.628), 0.02, 0.24 * math.cos(i * 0.628)}), 0.2)
	end
	return OnHead { Group { at = {0, 0.385, -0.03}, turn = {-14, 0, 0}, wreath } }
end

function Hats.Veil()
	return OnHead {
		Group { bone = 'Hair', topBone = 'Head', In(c.White, Ball({0.56, 0.85, 0.2}, {0, 0.02, -0.27}, 5, {8, 0, 0}), 0.15) },
	}
end

function Hats.Towel(color) return OnHead(In(color, Paint.Slab({0.26, 0.07, 0.2}, {0, 0.48, -0.02}, {-8, 10, 0}))) end

return Hats

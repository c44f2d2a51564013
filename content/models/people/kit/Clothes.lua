-- What people wear over shirt and trousers. Each takes its colours and gives a garment, which fits itself to a body.
-- Heights count from the waist: the shoulders are at 0.3, the knees at -0.37.
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local In, Ball, Both, Rod, Slab, Ring = Paint.In, Paint.Ball, Paint.Both, Paint.Rod, Paint.Slab, Paint.Ring

local Clothes = {}

-- Cloth that hangs from the waist down to a height, and goes with the legs.
local function Hanging(body, hem, flare, out, arc)
	local waist = body.Radius(-0.02) + out
	local wide = math.max(waist, 0.2) + flare
	return Lathe {
		bone = {'UpperLeg.L', 'UpperLeg.R'}, topBone = 'Hips', scale = {1, 1, body.depth + 0.04}, arc = arc,
		sides = arc and 8 or 16,
		points = {
			{0.1, body.Y(hem) + 0.03},
			{wide, body.Y(hem)},
			{wide - flare * 0.25, body.Y(hem * 0.65)},
			{(wide + waist) / 2, body.Y(hem * 0.33)},
			{waist, body.Y(-0.02)},
			{waist - 0.03, body.Y(0.02)},
		},
	}
end

function Clothes.Skirt(color, hem, flare)
	return function(body) return In(color, Hanging(body, hem or -0.36, flare or 0.06, 0.008), 0.6) end
end

function Clothes.Apron(color, hem)
	return function(body)
		return In(color,
			{
				Hanging(body, hem or -0.3, 0.075, 0.022, {40, 140}),
				body.Shell(0, 0.24, 0.012, {55, 125}),
				body.Shell(-0.02, 0.025, 0.02),
				Both {
					Rod({body.Front(0.075, 0.23, 0.012), body.Front(0.07, 0.32, 0.012), {0.05, body.Y(0.37), -0.03}}, 0.012, 4),
				},
			}, 0.3)
	end
end

function Clothes.Dungarees(color)
	return function(body)
		local strap = {
			body.Front(0.072, 0.19, 0.008),
			body.Front(0.08, 0.3, 0.006),
			{0.085, body.Y(0.35), 0},
			body.Front(0.075, 0.29, -0.006),
			body.Front(0.04, 0.04, -0.006),
		}
		return {
			In(color, {
				body.Shell(-0.08, 0.06, 0.008),
				body.Shell(0.05, 0.21, 0.01, {55, 125}),
				Both { Rod(strap, 0.018, 4) },
			}, 0.3),
			In(Paint.Darker(color, 0.18), Slab({0.09, 0.07, 0.02}, body.Front(0, 0.1, 0.008))),
			In(c.Brass, Both { Ball(0.034, body.Front(0.072, 0.19, 0.022), 2) }),
		}
	end
end

function Clothes.Waistcoat(color)
	return function(body) return In(color, body.Shell(-0.08, 0.33, 0.012, {108, 432})) end
end

function Clothes.Belt(color, buckle)
	return function(body)
		return {
			In(color, body.Shell(-0.05, 0.005, 0.022)),
			buckle and In(buckle, Slab({0.06, 0.055, 0.02}, body.Front(0, -0.022, 0.024))) or {},
		}
	end
end

function Clothes.Stripes(color)
	return function(body)
		local stripes = {}
		for i = 0, 3 do stripes[i + 1] = body.Shell(0.085 * i, 0.085 * i + 0.04, 0.004) end
		return In(color, stripes, 0)
	end
end

function Clothes.Buttons(color, x)
	return function(body)
		local buttons = {}
		for i = 1, 3 do buttons[i] = Ball({0.034, 0.034, 0.02}, body.Front(x or 0, 0.32 - i * 0.09, 0.008), 2) end
		return In(color, x and Both(buttons) or buttons, 0)
	end
end

function Clothes.Collar(color)
	return function(body)
		return In(color, Both { Ball({0.12, 0.035, 0.13}, body.Front(0.052, 0.33, 0), 3, {42, 24, -12}) }, 0.1)
	end
end

function Clothes.BowTie(color)
	return function(body) return In(color, Both { Ball({0.07, 0.055, 0.035}, body.Front(0.034, 0.295, 0.018), 2) }) end
end

function Clothes.Scarf(color, tail)
	return function(body)
		return In(color, { Ring(0.085 * body.limb, 0.07, {0, body.Y(0.335), 0.005}, {10, 0, 0}),
			Slab({0.075, tail or 0.1, 0.03}, body.Front(0.045, 0.3 - (tail or 0.1) / 2, 0.018), {-10, 0, 8}) })
	end
end

-- Round the shoulders, over the upper arms, and down the back as far as it is long.
function Clothes.Cape(color, hem)
	return function(body)
		local wide = body.shoulder + 0.085
		local function Layer(low, flare, arc)
			return Lathe {
				arc = arc, sides = 14, scale = {1, 1, 0.78},
				points = {
					{0.1, body.Y(low) + 0.06},
					{wide + flare, body.Y(low)},
					{wide, body.Y(0.26)},
					{wide * 0.8, body.Y(0.345)},
					{0.06, body.Y(0.385)},
				},
			}
		end
		return In(color, { Layer(0.17, 0.02, {104, 436}), hem and Layer(hem, 0.04, {205, 335}) or {} })
	end
end

function Clothes.Spots(colors, count)
	return function(body)
		local spots = {}
		for i = 1, count do
			local height = 0.27 - (i * 0.37 % 1) * 0.3
			spots[i] = In(colors[i % #colors + 1], Group {
				scale = {1, 1, body.depth},
				Group {
					turn = {0, i * 137, 0},
					Slab({colors.size or 0.04, colors.size or 0.04, 0.014}, {0, body.Y(height), body.Radius(height)},
						{0, 0, colors.size and i * 7 or 45}),
				},
			}, 0)
		end
		return spots
	end
end

-- Where a satchel hangs, for the mesh.
function Clothes.SatchelPlace(body) return {-body.Radius(-0.05) * 0.85, body.Y(-0.12), 0.11}, {0, -42, 0} end

-- A bag on the left hip, on a strap over the right shoulder.
function Clothes.Satchel(color)
	return function(body)
		local hip = -body.Radius(-0.05)
		local strap = {
			{hip, body.Y(-0.02), 0.06},
			body.Front(-0.05, 0.1, 0.014),
			body.Front(0.07, 0.28, 0.014),
			{0.1, body.Y(0.345), 0},
			body.Front(0.07, 0.28, -0.014),
			body.Front(-0.05, 0.1, -0.014),
			{hip, body.Y(-0.02), -0.04},
		}
		local at, turn = Clothes.SatchelPlace(body)
		return {
			In(color, Rod(strap, 0.015, 4)),
			Group {
				at = at, turn = turn, bone = 'Hips',
				In(color, Slab({0.22, 0.17, 0.09})),
				In(Paint.Lighter(color, 0.15), Slab({0.23, 0.09, 0.1}, {0, 0.05, 0.003})),
			},
		}
	end
end

-- Anything else, measured from the middle of the back, from the neck, or from the left hand.
function Clothes.OnBack(shapes) return function(body) return Group { at = body.Front(0, 0.15, -0.001), shapes } end end
function Clothes.OnChest(shapes) return function(body) return Group { at = body.Front(0, 0.15, 0), shapes } end end
function Clothes.OnHead(shapes) return function(body) return body.OnHead(shapes) end end
function Clothes.InHand(shapes) return function(body) return body.InLeftHand(shapes) end end

return Clothes

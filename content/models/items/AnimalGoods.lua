-- What animals give, what is made of it, and the bottles that they are given.
local key, kind, breed = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'

local color
for _, good in ipairs(Include 'goods/Animals') do
	if good.model == key then color = good.color end
end
local O = {0, 0, 0}

local function Round(points, paint, more)
	more = more or {}
	more.sides = 18
	return s.Turned(points, O, paint, more)
end

local function Bottle(paint, mark)
	return {
		Round({{0, 0}, {0.07, 0}, {0.095, 0.04}, {0.095, 0.11}, {0.035, 0.17}, {0.035, 0.2}, {0.045, 0.21}, {0, 0.21}},
			s.Shade(paint, 0.8), { topColor = paint, shine = 0.9 }),
		s.Post(0.028, 0.045, {0, 0.205, 0}, c.WoodLight),
		s.Plate(0.048, 0.012, {0, 0.08, 0.088}, c.Paper, { sides = 14 }),
		s.At({0, 0.08, 0.102}, 0, mark),
	}
end

local makes = {}
function makes.mk()
	local band = ({ c.Blue, c.Gold, c.Rust })[tonumber(breed)]
	return {
		Round({{0, 0}, {0.07, 0}, {0.08, 0.015}, {0.08, 0.15}, {0.045, 0.22}, {0.045, 0.25}, {0, 0.25}}, s.Shade(color, 0.94),
			{ topColor = color, shine = 0.6 }),
		Round({{0.082, 0.055}, {0.082, 0.125}}, band),
		s.Post(0.053, 0.028, {0, 0.245, 0}, band, { sides = 14, round = 0.008 }),
		s.Ball({0.045, 0.045, 0.012}, {0, 0.09, 0.082}, c.White),
	}
end
function makes.eg()
	return Round({
		{0, 0}, {0.035, 0.007}, {0.06, 0.028}, {0.073, 0.062}, {0.071, 0.1}, {0.056, 0.14}, {0.032, 0.168}, {0, 0.18},
	}, s.Shade(color, 0.92), { topColor = color })
end
function makes.wl()
	return {
		s.Times(22, function(i)
			local height, angle = 1 - (2 * i - 1) / 22, i * 2.4
			local out = math.sqrt(1 - height * height)
			return s.Ball(0.06, {0.12 * out * math.cos(angle), 0.12 + 0.065 * height, 0.08 * out * math.sin(angle)},
				s.Shade(color, 0.9), { topColor = color, detail = 3 })
		end),
		s.Post(0.134, 0.035, {0.017, 0.12, 0}, c.Red, { turn = {0, 0, 90}, sides = 16 }),
	}
end
function makes.cl()
	return {
		s.Times(3, function(i)
			return s.Soft({0.3, 0.045, 0.22}, {0, (i - 1) * 0.04, 0}, s.Shade(color, 0.85 + i * 0.05),
				{ round = 0.02, turn = {0, i * 3, 0} })
		end),
		s.Soft({0.04, 0.134, 0.235}, {0, -0.003, 0}, c.ClothRed, { round = 0.01 }),
	}
end
function makes.AnimalMedicine()
	return Bottle(c.Leafy, {
		s.Box({0.06, 0.02, 0.004}, {0, -0.01, 0}, c.LeafyDark),
		s.Box({0.02, 0.06, 0.004}, {0, -0.03, 0}, c.LeafyDark),
	})
end
function makes.MiraclePotion()
	return Bottle(c.Pink, s.Cut({
		{0, -0.03}, {0.03, 0.005}, {0.018, 0.025}, {0, 0.012}, {-0.018, 0.025}, {-0.03, 0.005},
	}, 0.004, O, c.Red))
end
function makes.Money()
	return s.Times(5, function(i)
		return s.Post(0.08, 0.024, {i % 2 * 0.012, (i - 1) * 0.025, i % 3 * 0.006}, c.Brass,
			{ topColor = c.Gold, sides = 16, round = 0.006, shine = 0.9 })
	end)
end

return Object(key) { MeshRenderer { mesh = Shapes { floats = true, makes[kind]() } } }

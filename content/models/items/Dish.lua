-- A dish: its group's vessel and making, with its namesake's colour in it. Each is about 0.3 m across.
local key = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Mix = Include('models/people/kit/Paint').Mix

local dish = Include('goods/Dishes').byKey[key:sub(#'Item_' + 1)]
if not dish then return end
local color = dish.color or c.HairDark
local CRUST, CREAM, EGG, CHINA = '#DDA054', '#FBEFD0', '#F8D668', '#F6F1E6'
local O = {0, 0, 0}

local function Up(y) return {0, y, 0} end
local function Round(points, at, paint, more)
	more = more or {}
	more.sides = 20
	return s.Turned(points, at, paint, more)
end
local function Ball(size, at, paint, more)
	more = more or {}
	more.detail = more.detail or 4
	return s.Ball(size, at, paint, more)
end
local function Disc(radius, height, y, paint, top)
	return s.Post(radius, height, Up(y), paint, { sides = 20, round = height * 0.35, topColor = top })
end

-- What make(place, i) gives at places spread evenly over a disc.
local function Strewn(count, radius, y, make)
	return s.Times(count, function(i)
		local far, angle = radius * math.sqrt((i - 0.5) / count), i * 2.4
		return make({far * math.cos(angle), y, far * math.sin(angle)}, i)
	end)
end
local function Bits(count, radius, y, size, paint)
	return Strewn(count, radius, y, function(at, i)
		return Ball({size, size * 0.65, size * 0.85}, at, s.Shade(paint or color, 0.92 + i % 3 * 0.06),
			{ detail = 2, turn = {0, i * 50, 0} })
	end)
end
local function Herb(at)
	return s.Pair(function(side)
		return Ball({0.05, 0.012, 0.026}, {at[1] + side * 0.02, at[2], at[3]}, c.Leaf,
			{ detail = 2, turn = {0, side * 25, side * 20} })
	end)
end

local function Plate(rim)
	return {
		Round({{0, 0}, {0.1, 0}, {0.17, 0.024}, {0.165, 0.032}, {0.11, 0.016}, {0, 0.016}}, O, CHINA),
		Round({{0.15, 0.029}, {0.171, 0.022}, {0.166, 0.035}, {0.15, 0.031}}, O, rim or c.Blue),
	}
end
local function Bowl(paint)
	return Round({
		{0, 0}, {0.065, 0}, {0.07, 0.014}, {0.12, 0.05}, {0.145, 0.12}, {0.135, 0.124}, {0.11, 0.06}, {0, 0.04},
	}, O, s.Shade(paint, 0.88), { topColor = paint })
end
local function Spoon() return s.Rod({{0.05, 0.1, -0.03}, {0.13, 0.16, -0.08}, {0.17, 0.2, -0.1}}, 0.011, c.WoodLight) end
local function Soup(bowl, broth, bits) return { Bowl(bowl), Disc(0.128, 0.02, 0.085, broth), bits, Spoon() } end
local function Handles(x, y, paint)
	return s.Pair(function(side) return s.Soft({0.05, 0.018, 0.07}, {side * x, y, 0}, paint) end)
end
local function Tray(paint) return { s.Soft({0.32, 0.07, 0.22}, O, paint, { round = 0.025 }), Handles(0.17, 0.045, paint) } end
local function Fish(y)
	return Group {
		at = Up(y),
		Ball({0.24, 0.055, 0.1}, {-0.02, 0, 0}, Mix(color, CRUST, 0.45)),
		Ball(0.008, {-0.1, 0.02, 0.01}, c.Eye),
		s.Cut({{0, 0}, {0.07, -0.05}, {0.055, 0}, {0.07, 0.05}}, 0.016, {0.08, 0, 0}, Mix(color, c.WoodDark, 0.5),
			{ turn = {90, 0, 0} }),
		s.Times(3, function(i)
			return s.Soft({0.01, 0.008, 0.06}, {i * 0.04 - 0.09, 0.021, 0}, c.WoodDark, { turn = {0, 20, 0} })
		end),
	}
end
local function Jar(filling, lid)
	return {
		Round({{0, 0}, {0.085, 0}, {0.1, 0.02}, {0.1, 0.15}, {0.075, 0.19}, {0, 0.19}}, O, s.Shade(filling, 0.85),
			{ topColor = filling, shine = 0.8 }),
		Round({{0.102, 0.05}, {0.103, 0.125}}, O, c.Paper, { arc = {35, 145} }),
		Ball({0.05, 0.05, 0.012}, {0, 0.088, 0.103}, color),
		lid,
	}
end
local function Tart(filling, top)
	return {
		Round({{0, 0}, {0.125, 0}, {0.155, 0.055}, {0, 0.055}}, O, c.Steel),
		Disc(0.14, 0.02, 0.048, filling),
		top,
		s.Times(18, function(i)
			return Ball(0.022, {0.142 * math.cos(i * 0.349), 0.062, 0.142 * math.sin(i * 0.349)}, CRUST, { detail = 2 })
		end),
	}
end

local vessels = {}
function vessels.Salad()
	return {
		Bowl(c.Wood),
		Strewn(9, 0.1, 0.115, function(at, i)
			return Ball({0.1, 0.04, 0.075}, at, i % 2 == 0 and c.LeafLight or c.Cabbage,
				{ detail = 3, turn = {20, i * 137, 15} })
		end),
		Bits(6, 0.085, 0.145, 0.052),
	}
end
function vessels.Soup()
	return Soup(CHINA, Mix(color, CREAM, 0.25), {
		Round({{0.035, 0.105}, {0.045, 0.109}, {0.055, 0.105}}, O, CREAM),
		Herb(Up(0.112)),
	})
end
function vessels.Chowder() return Soup(c.RoofBlue, CREAM, { Bits(8, 0.1, 0.107, 0.04), Herb(Up(0.122)) }) end
function vessels.Porridge()
	return Soup(c.Door, CREAM, {
		Ball({0.22, 0.06, 0.22}, Up(0.105), '#F1DFB4', { puff = 0.005, puffSize = 0.03 }),
		dish.color and Bits(4, 0.05, 0.138, 0.045) or {},
	})
end
function vessels.Stew()
	return {
		Round({{0, 0}, {0.11, 0}, {0.135, 0.03}, {0.135, 0.14}, {0.122, 0.14}, {0.12, 0.05}, {0, 0.05}}, O, c.RoofRedDark,
			{ topColor = c.RoofRed }),
		Handles(0.15, 0.105, c.RoofRedDark),
		Disc(0.122, 0.02, 0.105, '#9A5E34'),
		Bits(7, 0.095, 0.13, 0.052),
		Group { turn = {0, 70, 0}, Bits(4, 0.08, 0.131, 0.04, c.Sand) },
	}
end
function vessels.Loaf()
	return {
		s.Soft({0.36, 0.02, 0.2}, O, c.WoodLight),
		Ball({0.29, 0.15, 0.16}, Up(0.07), s.Shade(CRUST, 0.85), { topColor = Mix(CRUST, color, 0.3), detail = 5 }),
		s.Times(3, function(i)
			return Ball({0.03, 0.03, 0.11}, {(i - 2) * 0.07, i == 2 and 0.135 or 0.125, 0}, Mix(color, CREAM, 0.3),
				{ turn = {0, 20, 0} })
		end),
	}
end
function vessels.Pickle() return Jar(Mix(color, c.Cabbage, 0.3), Disc(0.085, 0.035, 0.185, c.Brass)) end
function vessels.Jar()
	return Jar(s.Shade(color, 0.85), {
		Round({{0.11, 0.165}, {0.082, 0.19}, {0.085, 0.215}, {0, 0.225}}, O, c.ClothCream, { stray = 0.004 }),
		Disc(0.088, 0.012, 0.185, c.Red),
	})
end
function vessels.Omelette()
	return {
		Plate(),
		Ball({0.25, 0.085, 0.14}, Up(0.04), s.Shade(EGG, 0.92), { topColor = EGG, detail = 5 }),
		Group { scale = {1.7, 1, 0.6}, Bits(5, 0.05, 0.082, 0.032) },
		Herb {0.03, 0.03, 0.1},
	}
end
function vessels.Pasta()
	return {
		Plate(c.Red),
		s.Times(4, function(i)
			local r = 0.125 - i * 0.02
			return Round({{r - 0.03, 0}, {r, 0.004}, {r + 0.004, 0.014}, {r - 0.004, 0.024}, {r - 0.03, 0.024}},
				Up(i * 0.017), s.Shade(c.Wheat, 1.02 + i % 2 * 0.06), { stray = 0.006, seed = i })
		end),
		Bits(6, 0.045, 0.098, 0.046),
		Herb(Up(0.12)),
	}
end
function vessels.Gratin()
	return {
		Tray(c.ClothGreen),
		s.Soft({0.28, 0.03, 0.18}, Up(0.052), EGG),
		Group {
			scale = {1.4, 1, 0.85},
			Bits(6, 0.085, 0.083, 0.04),
			Group { turn = {0, 90, 0}, Bits(6, 0.08, 0.08, 0.035, CRUST) },
		},
	}
end
function vessels.Fritters()
	return {
		Plate(c.Leafy),
		Strewn(3, 0.085, 0.03, function(at, i)
			return Group {
				at = at, turn = {14, i * 120, 0},
				Ball({0.13, 0.05, 0.12}, Up(i * 0.008), CRUST, { puff = 0.006, puffSize = 0.03 }),
				Bits(4, 0.04, 0.022 + i * 0.008, 0.024),
			}
		end),
	}
end
function vessels.Grill()
	return { Plate(), Fish(0.045), Ball({0.07, 0.03, 0.04}, {0.02, 0.035, 0.1}, c.Yellow), Herb {-0.05, 0.03, 0.1} }
end
function vessels.Baked()
	return { Tray(c.RoofRed), Group { scale = {1.5, 1, 0.95}, Bits(12, 0.09, 0.07, 0.04, c.Sand) }, Fish(0.095) }
end
function vessels.Roast()
	return {
		Tray(c.Iron),
		Group { scale = {1.4, 1, 0.85}, Bits(7, 0.085, 0.085, 0.07, Mix(color, c.Rust, dish.color and 0.2 or 0)) },
		dish.color and Herb(Up(0.115)) or {},
	}
end
function vessels.Pan()
	return {
		Round({{0, 0}, {0.1, 0}, {0.135, 0.05}, {0.125, 0.05}, {0.1, 0.02}, {0, 0.02}}, O, '#4E5156'),
		s.Rod({{0.11, 0.04, -0.06}, {0.17, 0.06, -0.1}, {0.23, 0.07, -0.14}}, 0.016, c.WoodDark),
		Bits(9, 0.095, 0.045, 0.056),
		Group { turn = {0, 60, 0}, Bits(9, 0.09, 0.062, 0.024, c.LeafLight) },
	}
end
function vessels.Pie()
	return Tart(color, s.Times(3, function(i)
		local at, length = (i - 2) * 0.075, i == 2 and 0.28 or 0.23
		return {
			s.Soft({0.03, 0.014, length}, {at, 0.064, 0}, CRUST),
			s.Soft({length, 0.014, 0.03}, {0, 0.068, at}, s.Shade(CRUST, 1.08)),
		}
	end))
end
function vessels.Quiche() return Tart(EGG, Bits(10, 0.105, 0.069, 0.04)) end
function vessels.Cake()
	local sponge = Mix('#EDC27C', color, 0.2)
	return {
		Plate(c.Pink),
		Disc(0.11, 0.05, 0.016, sponge),
		Disc(0.113, 0.02, 0.06, color),
		Disc(0.11, 0.04, 0.076, sponge),
		Disc(0.117, 0.03, 0.108, c.White),
		s.Times(6, function(i)
			return Ball(0.022, {0.078 * math.cos(i * 1.047), 0.15, 0.078 * math.sin(i * 1.047)}, color, { detail = 3 })
		end),
	}
end
function vessels.Custard()
	return {
		Plate(c.Gold),
		Disc(0.11, 0.008, 0.016, '#B8763A'),
		Round({{0.09, 0.02}, {0.068, 0.11}, {0.055, 0.122}, {0, 0.124}}, O, Mix(EGG, color, 0.45), { shine = 0.6 }),
		Disc(0.064, 0.016, 0.112, '#B8763A'),
		Ball(0.024, Up(0.145), color),
	}
end
function vessels.Pancakes()
	return {
		Plate(),
		s.Times(4, function(i)
			return Group { at = {i % 2 * 0.008, 0, 0}, Disc(0.11, 0.026, i * 0.024 - 0.008, '#F3D497', CRUST) }
		end),
		Disc(0.07, 0.01, 0.11, s.Shade(color, 0.9)),
		Bits(3, 0.04, 0.13, 0.046),
	}
end
function vessels.Glass()
	return {
		Round({{0, 0}, {0.06, 0}, {0.062, 0.02}}, O, c.Foam),
		Round({{0.062, 0.02}, {0.078, 0.19}, {0, 0.19}}, O, s.Shade(color, 0.9),
			{ topColor = Mix(color, c.White, 0.15), shine = 0.8 }),
		Round({{0.078, 0.19}, {0.082, 0.225}, {0.075, 0.225}, {0.072, 0.19}}, O, c.Foam),
		s.Rod({{0.01, 0.18, 0}, {0.04, 0.28, 0}, {0.09, 0.3, 0}}, 0.009, c.Calm),
	}
end
function vessels.Sundae()
	return {
		Round({{0, 0}, {0.06, 0}, {0.015, 0.02}, {0.015, 0.06}, {0.08, 0.09}, {0.105, 0.14}, {0, 0.14}}, O, c.Sky,
			{ topColor = c.Foam, shine = 0.8 }),
		s.Pair(function(side) return Ball(0.052, {side * 0.045, 0.16, 0.01}, Mix(color, c.White, 0.35)) end),
		Ball(0.052, {0, 0.215, -0.01}, Mix(color, c.White, 0.15)),
		s.Soft({0.035, 0.12, 0.01}, {0.07, 0.18, -0.04}, CRUST, { turn = {0, 0, -20} }),
	}
end

return Object(key) { MeshRenderer { mesh = Shapes { floats = true, vessels[dish.vessel]() } } }

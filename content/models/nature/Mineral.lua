-- Stone, ore and gems as they are carried: Ob_min_or_01_nn is what the mine gives, 02 what is made of it.
local key, state, number = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Paint = Include 'models/people/kit/Paint'

local good = Include('goods/Materials').byKey[('Mtl_0%d_%s'):format(tonumber(state) - 1, number)]
local color, light, dark = good.color, Paint.Lighter(good.color, 0.35), s.Shade(good.color, 0.8)

local function Rock(size, paint)
	return Sphere {
		size = size, at = {0, size[2] * 0.42, 0}, detail = 3, stray = 0.025, strayScale = 0.12, seed = tonumber(number),
		color = s.Shade(paint, 0.85), topColor = paint,
	}
end

local function Crystal(radius, height, at, turn)
	return Lathe {
		points = {{radius * 0.8, 0}, {radius, height * 0.7}, {radius, height * 0.7}, {0, height}},
		sides = 5, at = at, turn = turn, color = dark, topColor = light, shine = 1,
	}
end

-- Each facet is a flat shape of its own, so that it catches the light alone.
local function Facets(from, to, paint)
	return s.Times(8, function(i)
		return Lathe {
			points = { from, to }, sides = 1, arc = {i * 45, i * 45 + 45},
			color = s.Shade(paint, 0.88 + i % 2 * 0.16),
			shine = 1,
		}
	end)
end

local function Bar(at, yaw)
	return s.At(at, yaw, s.Cut({{-0.06, 0}, {0.06, 0}, {0.044, 0.06}, {-0.044, 0.06}}, 0.24, {0, 0, 0}, dark,
		{ topColor = light, round = 0.008, shine = 0.9 }))
end
local function Brick(at, yaw)
	return s.Soft({0.24, 0.07, 0.115}, at, dark, { topColor = color, round = 0.01, turn = {0, yaw, 0} })
end

local forms = {}
function forms.Stone() return Rock({0.3, 0.21, 0.25}, color) end
function forms.Brick() return { Brick({0, 0, 0.062}, 0), Brick({0, 0, -0.062}, 3), Brick({0, 0.07, 0}, 60) } end
function forms.Bar() return { Bar({0.064, 0, 0}, 0), Bar({-0.064, 0, 0}, 0), Bar({0, 0.06, 0}, 0) } end
function forms.Ore()
	return {
		Rock({0.28, 0.21, 0.24}, '#7D756E'),
		s.Times(7, function(i)
			local angle, out = i * 2.4, 0.04 + i * 0.011
			return Box {
				size = {0.07, 0.06, 0.065},
				at = {out * math.cos(angle), 0.19 - i * i * 0.002, out * math.sin(angle)},
				turn = {i * 40, i * 65, i * 25}, round = 0.012, color = color, topColor = light, shine = 0.9,
			}
		end),
	}
end
function forms.Rough()
	return {
		Rock({0.24, 0.09, 0.2}, c.StoneDark),
		Crystal(0.055, 0.24, {0, 0.03, 0}, {0, 0, 6}),
		Crystal(0.04, 0.16, {0.04, 0.03, 0.02}, {10, 0, -35}),
		Crystal(0.036, 0.13, {-0.04, 0.03, 0.03}, {20, 0, 40}),
	}
end
function forms.Cut()
	return {
		Facets({0, 0}, {0.13, 0.13}, dark),
		Facets({0.13, 0.13}, {0.075, 0.185}, color),
		Facets({0.075, 0.185}, {0, 0.185}, light),
	}
end

return Object(key) { MeshRenderer { mesh = Shapes { floats = true, forms[good.form]() } } }

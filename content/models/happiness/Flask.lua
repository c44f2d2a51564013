-- The shapes of the Night Office's bottles: round flasks, 1.3 m high, that stand on their origin and face -z.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local flask = { MOUTH = 1.3 }

-- The belly is a ball with a flat foot, up to where the neck begins.
local function Belly(radius, foot)
	local points = {{0, foot}}
	for step = 0, 14 do
		local angle = math.rad(-56 + step * 8.8)
		table.insert(points, {radius * math.cos(angle), math.max(0.43 + radius * math.sin(angle), foot)})
	end
	return points
end

function flask.Glass()
	local points = Belly(0.52, 0)
	for _, point in ipairs {
		{0.16, 0.96}, {0.14, 1.04}, {0.14, 1.2}, {0.18, 1.23}, {0.19, 1.265}, {0.17, 1.3}, {0.13, 1.3},
	} do
		table.insert(points, point)
	end
	return Lathe { points = points, sides = 36, color = '#A9BCF5', material = 'Assets/materials/Glass.lua' }
end

-- Golden, or in a deep and a bright colour.
function flask.Liquid(deep, bright)
	local points = Belly(0.485, 0.035)
	for _, point in ipairs { {0.135, 0.94}, {0.115, 1}, {0, 1} } do table.insert(points, point) end
	local colors = deep and ("?{deep='%s',bright='%s'}"):format(deep, bright) or ''
	return Lathe {
		points = points, sides = 32, color = '#000000', topColor = '#FFFFFF',
		material = 'Assets/materials/Starlight.lua' .. colors,
	}
end

function flask.Halo(radius, at, color)
	return Disc {
		radius = radius, sides = 16, at = at, turn = {-90, 0, 0}, color = color, material = 'Assets/materials/Halo.lua',
	}
end

function flask.Cork()
	return Cylinder {
		radius = 0.115, top = 0.155, height = 0.27, at = {0, 1.17, 0}, round = 0.03, sides = 16, color = c.Wood,
		topColor = c.WoodLight, glow = 0.3,
	}
end

-- A ribbon round the neck, with the office's tag.
function flask.Tag(ribbon)
	return {
		Cylinder { radius = 0.152, height = 0.05, at = {0, 1.09, 0}, sides = 20, color = ribbon, glow = 0.3 },
		s.Rod({{0.1, 1.11, -0.12}, {0.22, 1.03, -0.2}, {0.3, 0.9, -0.3}}, 0.008, c.Sand, { glow = 0.3 }),
		Group {
			at = {0.31, 0.9, -0.33}, turn = {32, -25, 22},
			s.Cut({{-0.075, -0.22}, {0.075, -0.22}, {0.075, -0.03}, {0, 0.03}, {-0.075, -0.03}}, 0.008, {0, 0, 0}, c.Paper,
				{ glow = 0.45 }),
			flask.Star(0.05, {0, -0.12, -0.008}, c.AccentDark, 0.3),
		},
	}
end

function flask.Star(radius, at, color, glow)
	local points = s.Times(10, function(i)
		local angle, reach = math.rad(90 + i * 36), radius * (i % 2 == 0 and 1 or 0.52)
		return {reach * math.cos(angle), reach * math.sin(angle)}
	end)
	return Extrude { points = points, depth = radius * 0.3, round = radius * 0.1, at = at, color = color, glow = glow }
end

return flask

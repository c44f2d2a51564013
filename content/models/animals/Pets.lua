-- Dogs and cats. The number is the coat.
local name, kind, number = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Beast = Include 'models/animals/Beast'
local Coat = Include 'models/animals/Coat'
local In, Ball, Both, Rod = Paint.In, Paint.Ball, Paint.Both, Paint.Rod

-- Ginger, black, white, grey, brown, cream, patched, spotted, brindled, silver, sandy, smoky, tabby, tortoiseshell.
local coats = {
	{ '#E09448' }, { '#4A444E' }, { '#FAF5EA' }, { '#9A9AA2' }, { '#8E6040' }, { '#F2DDB4' },
	{ '#FAF5EA', 'patches', '#A8683C' }, { '#FAF5EA', 'spots', '#45404A' }, { '#A07A50', 'stripes', '#5E4636' },
	{ '#CDD2DA', 'stripes', '#A2A8B4' }, { '#DDBB84' }, { '#6E6E80' }, { '#B39468', 'stripes', '#6A543E' },
	{ '#54443E', 'patches', '#D98A44' },
}
local coat, marks, second = table.unpack(coats[tonumber(number)])
local pale, dark = Paint.Lighter(coat, 0.65), second or Paint.Darker(coat, 0.2)

local function PointedEars(radius, height, at)
	return In(dark, Both {
		Cone { radius = radius, height = height, at = at, turn = {0, 0, -20}, scale = {1, 1, 0.55}, sides = 8 },
	})
end

local function Dog(isCorgi)
	local body = {0.3, 0.3, isCorgi and 0.58 or 0.56}
	return {
		family = kind, body = body, neck = {0, 0.17, 0.12}, coat = coat, feet = pale, leg = 0.045,
		eyes = {0.075, 0.035, 0.125}, eyeSize = 0.05,
		trunk = { Coat(body, coat, marks, second), In(pale, Ball({0.2, 0.22, 0.18}, {0, -0.01, 0.21})) },
		head = {
			In(coat, Ball({0.31, 0.28, 0.29}, nil, 5), 0.2),
			In(pale, Ball({0.15, 0.12, 0.2}, {0, -0.05, 0.13})),
			In(c.Eye, Ball({0.055, 0.04, 0.04}, {0, -0.02, 0.225}, 2)),
			In(c.Pink, Ball({0.05, 0.02, 0.08}, {0, -0.105, 0.18}, 2, {30, 0, 0})),
			isCorgi and PointedEars(0.07, 0.18, {0.08, 0.08, -0.02})
				or In(dark, Both { Ball({0.07, 0.2, 0.13}, {0.16, 0, -0.01}, 3, {0, 0, 16}) }),
		},
		mane = In(c.Red, Paint.Ring(0.1, 0.035, {0, 0.06, 0.04}, {32, 0, 0})),
		tail = isCorgi and In(pale, Ball(0.11))
			or In(coat, Rod({{0, 0, 0}, {0, 0.08, -0.1}, {0, 0.21, -0.1}}, {0.03, 0.04, 0.012})),
	}
end

local function Cat(isLonghair)
	local body = isLonghair and {0.27, 0.25, 0.42} or {0.2, 0.2, 0.4}
	return {
		family = 'Cat', body = body, neck = {0, 0.12, 0.08}, coat = coat, feet = pale, leg = 0.032,
		eyes = {0.062, 0.012, 0.092}, eyeSize = 0.05,
		eyeColor = tonumber(number) == 2 and '#C9C24A' or nil,
		trunk = Coat(body, coat, marks, second, isLonghair and not marks and 0.015 or nil),
		head = {
			In(coat, Ball({isLonghair and 0.31 or 0.27, 0.22, 0.22}, nil, 5), 0.2),
			In(pale, Both { Ball({0.06, 0.045, 0.05}, {0.022, -0.04, 0.095}, 2) }),
			In(c.Pink, Ball({0.028, 0.02, 0.02}, {0, -0.018, 0.115}, 2)),
			PointedEars(0.055, 0.11, {0.07, 0.065, 0}),
		},
		mane = isLonghair and In(pale, Ball({0.24, 0.18, 0.18}, {0, 0.01, 0.06}, 4)) or {},
		tail = In(dark, Rod({{0, 0, 0}, {0, 0.05, -0.1}, {0, 0.2, -0.12}, {0.02, 0.29, -0.06}},
			isLonghair and {0.03, 0.06, 0.03} or 0.024)),
	}
end

return Beast(name, (kind == 'Dog' or kind == 'Cgi') and Dog(kind == 'Cgi') or Cat(kind == 'Bct'))

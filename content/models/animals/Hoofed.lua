-- Cows, sheep, horses and their young. The number is the breed.
local name, kind, number = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Beast = Include 'models/animals/Beast'
local Coat = Include 'models/animals/Coat'
local In, Ball, Both, Rod = Paint.In, Paint.Ball, Paint.Both, Paint.Rod

local breed, hoof, pink = tonumber(number), '#54443E', '#F0B3A8'

local function Ears(color, size, at, turn) return In(color, Both { Ball(size, at, 3, turn) }) end

-- Pied, fawn and shaggy.
local function Cow(isCalf)
	local coat, isShaggy = ({ c.White, '#D8A56C', '#B5683A' })[breed], breed == 3
	local body, dark = {0.72, 0.72, 1.25}, breed == 1 and '#45404A' or Paint.Darker(coat, 0.15)
	local horn = isShaggy and {{0.13, 0.17, 0}, {0.32, 0.2, 0.02}, {0.4, 0.38, 0.05}}
		or {{0.12, 0.17, 0}, {0.18, 0.24, 0}, {0.17, 0.32, 0}}
	return {
		family = 'Cow', size = isCalf and 0.6 or 1, body = body, neck = {0, 0.17, 0.36}, coat = coat, feet = hoof,
		leg = 0.09, eyes = {0.135, 0.06, 0.17}, eyeSize = 0.075,
		trunk = {
			Coat(body, coat, breed == 1 and 'patches', dark, isShaggy and 0.04 or nil),
			isCalf and {} or In(pink, Ball({0.3, 0.22, 0.3}, {0, -0.33, -0.14})),
		},
		head = {
			In(coat, Ball({0.46, 0.44, 0.46}, nil, 5), 0.2),
			In(pink, Ball({0.4, 0.25, 0.28}, {0, -0.11, 0.19}, 4)),
			In('#B9776F', Both { Ball(0.04, {0.075, -0.07, 0.315}, 2) }),
			Ears(dark, {0.22, 0.11, 0.06}, {0.28, 0.09, -0.02}, {0, 0, -14}),
			isCalf and {} or In(c.Sand, Both { Rod(horn, {0.04, 0.03, 0.01}) }),
			In(dark, Ball(isShaggy and {0.38, 0.17, 0.3} or {0.18, 0.09, 0.17}, {0, isShaggy and 0.16 or 0.2, 0.07})),
		},
		mane = isCalf and {} or Group { shine = 0.6, In(c.Brass, Ball({0.12, 0.14, 0.12}, {0, -0.2, 0.3})) },
		tail = {
			In(coat, Rod({{0, 0, 0}, {0, -0.06, -0.1}, {0, -0.34, -0.12}}, 0.024)),
			In(dark, Ball({0.1, 0.17, 0.1}, {0, -0.4, -0.12})),
		},
	}
end

-- The meadow sheep and the blackface, in wool or shorn.
local function Sheep(isLamb, isShorn)
	local wool, face = '#FAF2E2', breed == 1 and '#F0D6BC' or '#574C50'
	local body = isShorn and {0.44, 0.44, 0.72} or {0.7, 0.64, 0.9}
	return {
		family = 'Sep', size = isLamb and 0.6 or 1, body = body, neck = {0, 0.14, 0.24},
		coat = isShorn and '#F5DCD0' or wool, legs = face, feet = hoof, leg = 0.045, eyes = {0.088, 0.02, 0.12},
		eyeSize = 0.055,
		trunk = Coat(body, isShorn and '#F5DCD0' or wool, nil, nil, not isShorn and 0.055 or nil),
		head = {
			In(face, Ball({0.28, 0.3, 0.36}, {0, -0.02, 0.02}, 5, {20, 0, 0}), 0.2),
			In('#B9776F', Ball({0.06, 0.035, 0.03}, {0, -0.07, 0.19}, 2)),
			Ears(face, {0.19, 0.08, 0.05}, {0.19, 0.02, -0.02}, {0, 0, -22}),
			In(wool, Sphere { size = {0.28, 0.16, 0.26}, at = {0, 0.13, -0.02}, detail = 5, puff = 0.025, puffSize = 0.09 }),
		},
		tail = In(wool, Ball(0.15, {0, -0.04, -0.04})),
	}
end

-- Coat, mane, and marks in a second colour. The back is 1.15 m high.
local horses = {
	{ '#9A5C36', '#3C302F' }, { '#B8693A', '#8A4528' }, { '#46404A', '#2B2830' }, { '#BDBCC0', '#7D7C86' },
	{ '#CFAE78', '#54443E' },
	{ '#B88C84', '#6E4A44', 'spots', '#DCC6BE' },
	{ c.White, '#3C3840', 'patches', '#45404A' },
	{ '#A5A8B2', '#ECEAE8', 'spots', '#E4E4E8' },
	{ '#E6BC6C', '#FBF3E0' },
}
local unicorns = { { '#FDFAF6', '#F2B4D0' }, { '#6A62A4', '#BFD4F6' } }

local function Horse(colors, isUnicorn)
	local coat, hair, body = colors[1], colors[2], {0.6, 0.62, 1.25}
	return {
		family = 'Hrs', body = body, neck = {0, 0.52, 0.3}, coat = coat, feet = hoof, leg = 0.075,
		eyes = {0.125, 0.05, 0.09}, eyeSize = 0.07,
		trunk = Coat(body, coat, colors[3], colors[4]),
		head = {
			In(coat, { Ball({0.33, 0.36, 0.38}, nil, 5), Ball({0.25, 0.25, 0.42}, {0, -0.1, 0.17}, 4, {28, 0, 0}) }, 0.2),
			In(Paint.Mix(coat, pink, 0.5), Ball({0.24, 0.21, 0.2}, {0, -0.18, 0.3}, 4)),
			In(hoof, Both { Ball(0.03, {0.055, -0.15, 0.385}, 2) }),
			Ears(coat, {0.08, 0.2, 0.06}, {0.1, 0.21, -0.05}, {0, 0, -12}),
			In(hair, Ball({0.15, 0.1, 0.24}, {0, 0.16, 0.06}, 3, {24, 0, 0})),
			isUnicorn and Group {
				glow = 0.3,
				In(c.Gold, Cone { radius = 0.045, height = 0.34, at = {0, 0.14, 0.11}, turn = {32, 0, 0}, sides = 8 }),
			} or {},
		},
		mane = In(hair, Rod({{0, 0.17, -0.19}, {0, 0.42, -0.02}, {0, 0.63, 0.16}}, {0.06, 0.1, 0.07})),
		tail = In(hair, Rod({{0, 0, 0}, {0, 0.02, -0.14}, {0, -0.25, -0.24}, {0, -0.55, -0.2}}, {0.04, 0.1, 0.09, 0.02}, 7)),
	}
end

local kinds = {
	Cow = function() return Cow(false) end,
	Caf = function() return Cow(true) end,
	Sep = function() return Sheep(false, false) end,
	Ser = function() return Sheep(false, true) end,
	Lam = function() return Sheep(true, false) end,
	Hrs = function() return Horse(horses[breed]) end,
	Unc = function() return Horse(unicorns[breed], true) end,
}
return Beast(name, kinds[kind]())

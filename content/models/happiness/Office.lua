-- Mr Eventide's desk under the open night, with the shelves behind it. The desk's top lies at y = 0, and it is seen from -z.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local flask = Include 'models/happiness/Flask'

local NIGHT_WOOD, UNLIT = '#5A4C78', 'Assets/materials/Unlit.lua'
local office = { SHELF = {y = 0.3, z = 2.3}, PLACES = {-3.2, -2.52, -1.84, -1.16, 1.16, 1.84, 2.52} }

-- The Ladle, from the end of its handle to its bowl.
office.LADLE = { {-7.2, 1.75}, {-6.3, 2.4}, {-5.35, 2.5}, {-4.35, 2.35}, {-4.1, 1.45}, {-2.8, 1.5}, {-2.6, 2.55} }
office.SKY = 11.5

local function Hills(z, height, seed, color)
	local points = {{16, -6}}
	for i = 0, 48 do
		local x = 16 - i * 32 / 48
		table.insert(points, {x, height + 0.3 * math.sin(x * 0.5 + seed) + 0.13 * math.sin(x * 1.3 + seed * 2)})
	end
	table.insert(points, {-16, -6})
	return s.Cut(points, 0.05, {0, 0, z}, color, { material = UNLIT })
end

local function Moon(x, y)
	local points = {}
	for i = 0, 12 do table.insert(points, {0.5 * math.sin(math.rad(i * 15)), -0.5 * math.cos(math.rad(i * 15))}) end
	for i = 11, 1, -1 do table.insert(points, {0.24 * math.sin(math.rad(i * 15)), -0.5 * math.cos(math.rad(i * 15))}) end
	return {
		s.Cut(points, 0.02, {x, y, office.SKY}, '#FFF3D0', { material = UNLIT, turn = {0, 0, -24} }),
		flask.Halo(1.9, {x + 0.25, y - 0.1, office.SKY + 0.1}, '#4A4A80'),
	}
end

-- Where the stars of the Ladle belong, the sky has only pale rings.
local function Gaps()
	return s.Times(#office.LADLE, function(i)
		local x, y = table.unpack(office.LADLE[i])
		return s.Rod(s.Times(13, function(k)
			return {x + 0.09 * math.cos(k * math.pi / 6), y + 0.09 * math.sin(k * math.pi / 6), office.SKY + 0.2}
		end), 0.012, '#6C6CA8', { material = UNLIT, smooth = 1 })
	end)
end

function office.Backdrop()
	return {
		Disc { radius = 40, sides = 8, at = {0, 0, 13}, turn = {-90, 0, 0}, material = 'Assets/materials/NightSky.lua' },
		Moon(4.4, 2.35),
		Gaps(),
		Hills(11, -0.25, 1, '#41376C'),
		Hills(10, -0.9, 4, '#2C2854'),
		Hills(8, -1.5, 2, '#1C1C3E'),
		s.Times(16, function(i)
			return s.Box({0.05, 0.06, 0.02}, {i * 37 % 29 * 0.46 - 6.6, -1.15 + i * 13 % 7 * 0.06 - 0.3, 9.5}, c.Window,
				{ material = UNLIT })
		end),
	}
end

local function Birch(x, z, lean)
	return Group {
		at = {x, -2, z}, turn = {0, 0, lean},
		s.Post(0.15, 9, {0, -2, 0}, '#D8D0E0', { top = 0.1, sides = 12 }),
		s.Times(12, function(i)
			return s.At({0, 1.6 + i * 0.3, 0}, 130 + i * 47 % 100, s.Box({0.14, 0.035, 0.04}, {0, 0, 0.118 - i * 0.002},
				'#3A3450'))
		end),
	}
end

local function Shelf(from, to)
	local y, z, middle, width = office.SHELF.y, office.SHELF.z, (from + to) / 2, to - from
	return {
		s.Soft({width, 0.09, 0.8}, {middle, y - 0.09, z}, c.Wood, { fineness = 0.3 }),
		s.Box({width - 0.16, 2, 0.66}, {middle, y - 2.09, z}, NIGHT_WOOD),
		s.Times(4, function(i)
			return s.Times(2, function(row)
				local x, top = from + 0.08 + (i - 0.5) * (width - 0.16) / 4, y + 0.18 - row * 0.32
				return {
					s.Soft({0.6, 0.27, 0.05}, {x, top - 0.27, z - 0.34}, '#6C5C8C'),
					s.Ball(0.028, {x, top - 0.135, z - 0.38}, c.Brass, { glow = 0.25 }),
				}
			end)
		end),
	}
end

local function Lantern(at, size)
	return s.At(at, 20, {
		s.Post(0.1, 0.03, {0, 0, 0}, c.HairDark, { sides = 6 }),
		s.Post(0.075, 0.2, {0, 0.03, 0}, '#FFB65C', { top = 0.105, sides = 6, topColor = c.Window, material = UNLIT }),
		s.Post(0.15, 0.11, {0, 0.23, 0}, c.HairDark, { top = 0.02, sides = 6 }),
		s.Ball(0.025, {0, 0.36, 0}, c.Brass),
	}, size)
end

local function Desk()
	local function Book(y, yaw, color)
		return s.At({0, y, 0}, yaw, {
			s.Soft({0.62, 0.11, 0.44}, {0, 0, 0}, color),
			s.Box({0.57, 0.07, 0.43}, {0.02, 0.02, -0.015}, c.Paper),
		})
	end
	return {
		s.Times(5, function(i)
			return s.Soft({4.6, 0.12, 0.385}, {0, -0.12, i * 0.39 - 1.27}, s.Nth({c.Wood, '#A4744A', '#B98858'}, i),
				{ fineness = 0.25, shine = 0.15 })
		end),
		s.Box({4.3, 2, 1.7}, {0, -2.12, -0.1}, NIGHT_WOOD),
		s.Post(0.82, 0.008, {0, 0, 0}, c.Brass, { sides = 40 }),
		s.Post(0.78, 0.012, {0, 0, 0}, '#4A4488', { sides = 40 }),
		s.At({-1.55, 0, 0.1}, 0, { Book(0, 8, c.ClothRed), Book(0.11, -10, c.ClothBlue) }),
		s.At({-1.5, 0.22, 0.08}, 0, f.Candle(), 1.3),
		flask.Halo(0.3, {-1.5, 0.5, 0.14}, c.Amber),
		s.At({-1.05, 0, -0.62}, 0, f.Sheet(-24), 1.4),
		s.At({1.2, 0, -0.45}, 0, { f.Sheet(14), s.At({0.12, 0.012, 0.04}, 0, f.Sheet(-8)) }, 1.5),
		s.Turned({{0, 0}, {0.12, 0}, {0.13, 0.1}, {0.06, 0.15}, {0.07, 0.19}, {0, 0.19}}, {1.6, 0, 0.2}, '#2E3060',
			{ shine = 0.8 }),
		Leaf {
			length = 0.6, width = 0.13, bend = 15, at = {1.6, 0.15, 0.2}, turn = {0, 170, 22}, color = c.White,
			glow = 0.25,
		},
		s.Turned({{0, 0}, {0.08, 0}, {0.08, 0.05}, {0.025, 0.07}, {0.025, 0.13}, {0.055, 0.18}, {0, 0.23}}, {1.95, 0, -0.15},
			c.DoorRed),
	}
end

function office.Furniture()
	local y, z = office.SHELF.y, office.SHELF.z
	return {
		Desk(),
		Shelf(-3.65, -0.7),
		Shelf(0.7, 3.65),
		Lantern({3.2, y, z}, 1.6),
		flask.Halo(0.8, {3.2, y + 0.22, z + 0.3}, '#B87838'),
		s.Times(#office.PLACES, function(i)
			return s.Post(0.2, 0.02, {office.PLACES[i], y, z}, c.Brass, { sides = 16, glow = 0.1 })
		end),
		Birch(-4.5, 3.8, -3),
		Birch(-5.6, 5, 2),
		Birch(4.55, 3.8, 4),
		Birch(5.7, 5.4, -2),
	}
end

return office

-- What stands in the barn and in the pets' corner. Each faces +z.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local fittings = {}

local straws = { c.RoofStraw, '#EED283', c.Wheat }

-- Loose stalks within an oval, at a height.
local function Stalks(count, width, depth, height, seed)
	local chance = Chance(seed)
	return s.Times(count, function(i)
		local turn, out = i * 2.4, math.sqrt(i / count) / 2
		return Blade {
			length = chance(0.16, 0.3), width = 0.03, bend = 10, segments = 1, color = s.Nth(straws, i),
			at = {math.sin(turn) * out * width, height, math.cos(turn) * out * depth},
			turn = {chance(62, 86), chance(0, 360), 0},
		}
	end)
end

-- Below a sign with a sheaf that an animal in front doesn't cover, so that the trough can be found behind it.
function fittings.Trough()
	return { s.Box({0.74, 0.05, 0.42}, {0, 0.12, 0}, c.WoodDark),
		s.Box({0.56, 0.48, 0.05}, {0, 0.94, -0.34}, c.Wood, { topColor = c.WoodLight }),
		s.Times(5, function(i)
			return s.Rod({{(i - 3) * 0.02, 0.99, -0.3}, {(i - 3) * 0.02, 1.12, -0.28}, {(i - 3) * 0.08, 1.34, -0.29}}, 0.024, c.Wheat)
		end),
		s.Box({0.16, 0.05, 0.05}, {0, 1.1, -0.28}, c.Rust),
		s.Pair(function(side) return {
			s.Soft({0.06, 0.38, 0.54}, {side * 0.38, 0, 0}, c.WoodDark, { topColor = c.Wood }),
			s.Box({0.74, 0.22, 0.04}, {0, 0.12, side * 0.23}, c.Wood, { topColor = c.WoodLight, turn = {side * 12, 0, 0} }),
		} end) }
end

-- One helping of hay, or a heap of it.
function fittings.Hay(isHeaped)
	local height = isHeaped and 0.4 or 0.28
	return {
		s.Ball({0.66, height, 0.4}, {0, 0.02, 0}, '#A9B85A', { topColor = '#D9DC84', puff = 0.04, puffSize = 0.12 }),
		Stalks(14, 0.5, 0.26, height / 2 - 0.02, 2),
	}
end

function fittings.Bedding(seed)
	return {
		s.Ball({1.5, 0.12, 1.7}, {0, 0, 0}, '#CBA453', { topColor = '#EBCD7C', stray = 0.03, strayScale = 0.2, seed = seed }),
		Stalks(26, 1.35, 1.55, 0.03, seed),
	}
end

function fittings.Nest(seed)
	return {
		s.Soft({0.7, 0.2, 0.7}, {0, 0, 0}, c.Wood, { topColor = c.WoodLight }),
		s.Box({0.7, 0.5, 0.05}, {0, 0, -0.33}, c.Wood),
		s.Turned({{0, 0}, {0.32, 0}, {0.34, 0.08}, {0.27, 0.13}, {0.18, 0.06}, {0, 0.05}}, {0, 0.18, 0}, '#CBA453',
			{ topColor = '#EED283', stray = 0.02, strayScale = 0.08, seed = seed }),
		Stalks(8, 0.55, 0.55, 0.26, seed),
	}
end

-- A warm tub under a lamp. The egg lies half a metre up.
function fittings.Incubator()
	return {
		s.Turned({{0, 0}, {0.3, 0}, {0.37, 0.3}, {0.35, 0.5}, {0.29, 0.5}, {0.28, 0.44}, {0, 0.44}}, {0, 0, 0}, c.Door,
			{ sides = 16 }),
		s.Post(0.375, 0.04, {0, 0.28, 0}, c.Brass),
		s.Ball({0.56, 0.14, 0.56}, {0, 0.45, 0}, '#EED283'),
		s.Rod({{0.34, 0.3, 0}, {0.38, 0.95, 0}, {0.2, 1.2, 0}, {0, 1.14, 0}}, 0.018, c.Brass),
		s.Turned({{0.19, 0}, {0.15, 0.09}, {0.04, 0.17}, {0, 0.17}}, {0, 0.97, 0}, c.RoofRed),
		s.Ball(0.075, {0, 0.97, 0}, c.Yellow, { glow = 1 }),
	}
end

-- The animal book, open on a stand.
function fittings.Lectern()
	return {
		s.Post(0.2, 0.05, {0, 0, 0}, c.WoodDark),
		s.Post(0.045, 0.72, {0, 0, 0}, c.Wood),
		Group {
			at = {0, 0.72, 0}, turn = {14, 0, 0},
			s.Soft({0.6, 0.04, 0.42}, {0, 0, 0}, c.Wood),
			s.Box({0.52, 0.02, 0.35}, {0, 0.04, 0}, c.LeafDark),
			s.Pair(function(side)
				return {
					s.Soft({0.235, 0.035, 0.31}, {side * 0.122, 0.06, 0}, c.Paper),
					s.Times(3, function(i) return s.Box({0.15, 0.004, 0.015}, {side * 0.122, 0.095, i * 0.07 - 0.14}, c.InkSoft) end),
				}
			end),
			s.Box({0.025, 0.004, 0.42}, {0, 0.096, 0.04}, c.Red),
		},
	}
end

local glazes = { c.Blue, c.RoofRed, c.Leaf, c.Amber, c.Violet }
function fittings.Bowl(number)
	return s.Turned({{0, 0}, {0.2, 0}, {0.17, 0.11}, {0.14, 0.11}, {0.12, 0.03}, {0, 0.03}}, {0, 0, 0},
		s.Nth(glazes, number), { shine = 0.6 })
end

function fittings.Basket(number)
	return {
		s.Turned({{0, 0}, {0.33, 0}, {0.38, 0.13}, {0.33, 0.14}, {0.3, 0.03}, {0, 0.03}}, {0, 0, 0}, c.RoofStraw,
			{ sides = 16 }),
		s.Ball({0.6, 0.1, 0.6}, {0, 0.03, 0}, s.Nth(glazes, number)),
	}
end

return fittings

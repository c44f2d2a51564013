-- The props of the heart scenes and the wedding, facing +z. LuaScript/Modules/Props.lua calls them by these names.
local name, number = ...
local c, s, f = Include 'style/Palette', Include 'models/parts/Simple', Include 'models/rooms/Furnishings'
local Street, Shore = Include 'models/scenery/Street', Include 'models/scenery/Shore'

local function Trestle(width)
	return {
		s.Soft({width, 0.06, 0.55}, {0, 0.58, 0}, c.WoodLight),
		s.Pair(function(x) return s.Box({0.07, 0.58, 0.45}, {x * (width / 2 - 0.14), 0, 0}, c.Wood) end),
	}
end

local function Den()
	return {
		s.Times(11, function(i)
			local x, z = math.sin(i * 0.49 + 0.2), math.cos(i * 0.49 + 0.2)
			return s.Rod({{x * 0.62, 0, z * 0.62}, {-x * 0.1, 1.1 + i % 3 * 0.08, -z * 0.1}}, 0.035,
				s.Nth({c.Bark, c.BarkPale, c.Wood}, i))
		end),
		s.Post(0.52, 0.8, {0, 0, -0.04}, c.ClothBlue, { top = 0.1 }),
		s.Cut({{-0.22, 0}, {0.22, 0}, {0, 0.55}}, 0.3, {0, 0, 0.36}, c.HairDark),
		s.Post(0.02, 0.5, {0.75, 0, 0.45}, c.Wood),
		s.Box({0.4, 0.22, 0.03}, {0.75, 0.38, 0.47}, c.Paper, { turn = {0, 0, 8} }),
		s.Box({0.26, 0.04, 0.04}, {0.74, 0.47, 0.475}, c.Red),
	}
end

local function Dish()
	return {
		Trestle(1),
		s.Post(0.26, 0.025, {0, 0.64, 0}, c.White),
		s.Post(0.17, 0.14, {0, 0.66, 0}, c.White),
		s.Ball({0.38, 0.2, 0.38}, {0, 0.81, 0}, c.Amber),
		s.At({0.36, 0.64, 0}, 0, f.Candle()),
	}
end

-- The same on the day when somebody shut the door.
local function Flop()
	return {
		Trestle(1),
		s.Post(0.26, 0.025, {0, 0.64, 0}, c.White),
		s.Post(0.17, 0.14, {0, 0.66, 0}, c.White),
		s.Ball({0.33, 0.05, 0.33}, {0, 0.77, 0}, c.Rust),
		s.Ball({0.16, 0.03, 0.12}, {0.03, 0.785, 0.02}, c.WoodDark),
		s.At({0.36, 0.64, 0}, 0, f.Candle()),
	}
end

-- The next three lie in somebody's hands: eleven stamps, a catch on every side, and what both are about.
local function Envelope()
	return {
		s.Box({0.3, 0.02, 0.2}, {0, 0.03, 0.08}, c.Paper, { turn = {-35, 0, 0} }),
		s.Times(11, function(i)
			return s.Box({0.035, 0.008, 0.03}, {(i - 1) % 6 * 0.045 - 0.11, 0.075 - (i - 1) // 6 * 0.025, 0.05 + (i - 1) // 6 * 0.035},
				s.Nth({c.Red, c.ClothBlue, c.ClothGreen}, i), { turn = {-35, 0, 0} })
		end),
	}
end

local function Box()
	return {
		s.Soft({0.22, 0.16, 0.2}, {0, 0, 0.08}, c.WoodLight),
		s.Box({0.23, 0.02, 0.21}, {0, 0.1, 0.08}, c.WoodDark),
		s.Pair(function(x) return s.Box({0.02, 0.07, 0.05}, {x * 0.115, 0.06, 0.08}, c.Brass) end),
		s.Pair(function(z) return s.Box({0.05, 0.07, 0.02}, {0, 0.06, 0.08 + z * 0.105}, c.Brass) end),
	}
end

local function Band(radius, color, looks)
	return s.Times(10, function(i)
		local from, to = math.rad(i * 36), math.rad(i * 36 + 36)
		return s.Rod({{math.cos(from) * 0.05, 0.1 + math.sin(from) * 0.05, 0.1},
			{math.cos(to) * 0.05, 0.1 + math.sin(to) * 0.05, 0.1}}, radius, color, looks)
	end)
end

local function Ring()
	return { Band(0.012, c.Gold, { shine = 0.9, glow = 0.3 }), s.Ball(0.035, {0, 0.16, 0.1}, c.Sky, { shine = 1, glow = 0.5 }) }
end

-- Hedda's, of one piece of pearwood.
local function WoodenRing() return { Band(0.018, c.Amber, { shine = 0.5, glow = 0.2 }) } end

-- Each leans a little, so that they only stand side by side.
local function TwoGlasses()
	local outline = {{0.045, 0}, {0.012, 0.015}, {0.01, 0.09}, {0.05, 0.14}, {0.055, 0.24}, {0.045, 0.24}}
	return {
		s.Pair(function(side)
			return Group {
				at = {side * 0.065, 0, 0.1}, turn = {0, 0, side * 9},
				s.Turned(outline, {0, 0, 0}, c.Sky, { topColor = c.White, shine = 1, glow = 0.25 }),
			}
		end),
	}
end

local function Buns()
	return {
		Trestle(1.7),
		s.Times(40, function(i)
			return s.Ball({0.15, 0.1, 0.13}, {(i - 1) % 10 * 0.16 - 0.72, 0.68, (i - 1) // 10 * 0.125 - 0.19},
				s.Nth({c.Amber, c.Wheat, '#D9A05B'}, i))
		end),
	}
end

local function Birds()
	return {
		Trestle(1.3),
		s.Times(5, function(i)
			local wood = s.Nth({c.WoodLight, c.Wood, c.BarkPale}, i)
			return s.At({i * 0.24 - 0.72, 0.64, i % 2 * 0.16 - 0.06}, i * 50 - 140, {
				s.Ball({0.13, 0.13, 0.18}, {0, 0.07, 0}, wood),
				s.Ball(0.05, {0, 0.16, 0.06}, wood),
				s.Rod({{0, 0.16, 0.1}, {0, 0.155, 0.14}}, 0.01, c.Amber),
				s.Rod({{0, 0.08, -0.07}, {0, 0.17, -0.15}}, 0.022, wood),
			})
		end),
	}
end

local function Failures()
	return {
		Trestle(1.4),
		s.Times(7, function(i)
			return Group {
				at = {i * 0.18 - 0.72, 0.64, i % 2 * 0.2 - 0.1},
				turn = {0, 0, i * 37 % 40 - 20}, scale = {1 + i % 3 * 0.25, 1.3 - i % 4 * 0.2, 1},
				f.Bottle(i),
			}
		end),
	}
end

local function Case()
	return {
		s.Soft({0.7, 0.48, 0.24}, {0, 0, 0}, c.Leather),
		s.Pair(function(x) return s.Box({0.05, 0.49, 0.25}, {x * 0.2, 0, 0}, c.WoodDark) end),
		s.Rod({{-0.1, 0.47, 0}, {0, 0.56, 0}, {0.1, 0.47, 0}}, 0.018, c.WoodDark),
		s.Plate(0.07, 0.01, {0.02, 0.28, 0.12}, c.Blue),
		s.Box({0.11, 0.08, 0.01}, {-0.05, 0.08, 0.122}, c.Yellow),
	}
end

local function Arch()
	local function On(share) return {1.5 * math.cos(share * math.pi), 1.3 + 1.3 * math.sin(share * math.pi), 0} end
	return {
		s.Pair(function(x)
			return {
				s.Post(0.06, 1.35, {x * 1.5, 0, 0}, c.White),
				s.Post(0.05, 2.2, {x * 4.2, 0, 1}, c.White),
				Street.Pennants({x * 1.3, 2, 0}, {x * 4.2, 2.15, 1}, {c.White, c.Pink, c.Yellow}),
				s.Times(4, function(i) return s.Ball(0.17, {x * 1.5, i * 0.3 - 0.1, 0}, c.Leaf) end),
			}
		end),
		s.Times(15, function(i)
			return { s.Ball(0.2, On((i - 1) / 14), s.Nth({c.Leaf, c.LeafLight}, i)),
				s.At({0, 0.05, 0.16}, 0, s.Ball(0.1, On((i - 1) / 14), s.Nth({c.White, c.Blossom, c.Yellow}, i))) }
		end),
		s.Box({1.9, 0.02, 4.5}, {0, 0.02, 2}, c.ClothCream),
	}
end

local props = { ['17'] = Den, ['18'] = Dish, ['19'] = Buns, ['20'] = Birds, ['21'] = function() return Street.Bench(2) end,
	['22'] = function() return Shore.Boat(1) end, ['23'] = Failures, ['24'] = Case, Wed = Arch,
	['03_01'] = Flop, ['03_03'] = Envelope, ['03_04'] = Box, ['03_05'] = Ring, ['02_02'] = WoodenRing, nsp_02_01 = TwoGlasses }

Object(name) { MeshRenderer { mesh = Shapes { floats = true, table.unpack(props[number]()) } } }

-- What the last three chapters set up, facing +z. LuaScript/Modules/Props.lua has their names.
local name, number = ...
local c, s = Include 'style/Palette', Include 'models/parts/Simple'
local Street, Yard, look = Include 'models/scenery/Street', Include 'models/scenery/Yard', Include 'effects/Looks'
local Shining = Include 'story/props/Shining'

local function Lamps()
	return {
		Yard.Crate(1),
		s.Times(5, function(i)
			return s.At(i < 3 and {i * 0.28 - 0.42, 0.55, 0} or {i * 0.32 - 1.28, 0, 0.5}, 0, Street.Lantern())
		end),
	}
end

-- A coil, and its end that runs north into the mine.
local function Rope()
	local coil = s.Times(33, function(i) return {0.3 * math.sin(i * 0.785), i * 0.006, 0.3 * math.cos(i * 0.785)} end)
	return {
		s.Rod(coil, 0.028, '#C9B07A'),
		s.Rod({{0, 0.2, 0.3}, {0.9, 0.72, -0.5}, {0.3, 0.4, -2.4}, {0, 0.3, -4.6}}, 0.024, '#C9B07A'),
		s.At({-0.7, 0, 0.3}, 0, Street.Lantern(), 1.2),
	},
		Street.Glow({0, 0.05, -0.6}, 3)
end

-- A brown photograph on an easel: two children before a hedge, and something bright between them.
local function Print()
	local function Flat(size, at, color, glow)
		return s.Ball({size[1], size[2], 0.012}, at, color, { glow = glow or 0.3, detail = 5 })
	end
	local function Child(x, hair, clothes)
		return {
			s.Pair(function(side)
				return {
					s.Box({0.042, 0.12, 0.01}, {x + side * 0.028, -0.22, 0.02}, '#3E2E20'),
					Flat({0.012, 0.016}, {x * 0.9 + side * 0.024, 0.065, 0.05}, '#3A2A1C'),
				}
			end),
			Flat({0.15, 0.19}, {x, -0.07, 0.03}, clothes),
			s.Times(3, function(i) return s.Box({0.13, 0.012, 0.01}, {x, -0.15 + i * 0.035, 0.034}, '#3E2E20') end),
			Flat({0.17, 0.15}, {x, 0.11, 0.03}, hair),
			Flat({0.13, 0.12}, {x * 0.95, 0.07, 0.04}, '#F0DAB4'),
			s.Rod({{x * 0.8, -0.03, 0.04}, {x * 0.25, -0.04, 0.04}}, 0.013, '#E4C9A0'),
		}
	end
	return {
		s.Pair(function(x) return s.Rod({{x * 0.36, 0, 0}, {x * 0.1, 1.6, -0.1}}, 0.022, c.Wood) end),
		s.Rod({{0, 0, -0.6}, {0, 1.5, -0.1}}, 0.022, c.Wood),
		s.At({0, 1.14, 0.02}, 0, {
			s.Box({0.84, 0.64, 0.02}, {0, -0.32, -0.02}, c.Paper),
			s.Box({0.76, 0.56, 0.01}, {0, -0.28, -0.005}, '#A8875C', { topColor = '#E6D0A4', glow = 0.3 }),
			s.Times(6, function(i)
				return Flat({0.2, 0.26 + i % 2 * 0.05}, {
					i * 0.11 - 0.385, 0, 0.004 + i * 0.001,
				}, s.Nth({'#7A6040', '#6A5236'}, i))
			end),
			Child(-0.16, '#B4602E', '#FFF6E0'),
			Child(0.16, '#4A3624', '#6E4A2C'),
			Flat({0.11, 0.11}, {0, -0.02, 0.045}, '#F6E6B8', 0.7),
			Flat({0.05, 0.05}, {0, -0.02, 0.055}, c.White, 1),
		}),
	}
end

-- Toni's new one, of ruby glass, on a stool.
local function Lamp()
	return {
		s.Post(0.2, 0.05, {0, 0.45, 0}, c.WoodLight),
		s.Times(3, function(i)
			return s.At({0, 0, 0}, i * 120, s.Rod({{0, 0, 0.2}, {0, 0.46, 0.1}}, 0.022, c.Wood))
		end),
		s.Post(0.1, 0.04, {0, 0.5, 0}, c.Gold, { shine = 0.8 }),
		s.Ball({0.24, 0.27, 0.24}, {0, 0.66, 0}, '#E0483E', { topColor = '#FF9A6A', glow = 0.7, shine = 0.9 }),
		s.Post(0.1, 0.07, {0, 0.78, 0}, c.Gold, { top = 0.03, shine = 0.8 }),
		s.Rod({{-0.07, 0.82, 0}, {0, 0.95, 0}, {0.07, 0.82, 0}}, 0.01, c.Gold),
	},
		{ Shining(0.66, 0.9, '#FF8A5A') }
end

-- The eighth bottle, running over.
local function Spare()
	return {
		s.Turned({{0, 0}, {0.27, 0}, {0.3, 0.1}, {0.3, 0.52}, {0.12, 0.72}, {0.11, 0.88}, {0.14, 0.9}, {0.09, 0.9}},
			{0, 0, 0}, c.Gold, { topColor = '#FFE27A', sides = 16, shine = 0.9, glow = 0.6 }),
		s.Ball({0.32, 0.2, 0.32}, {0, 0.92, 0}, '#FFF2B8', { glow = 1 }),
		s.Ball({1.1, 0.05, 0.9}, {0, 0.02, 0}, '#FFE27A', { glow = 0.8 }),
	},
		{
			Object 'Overflow' {
				position = {0, 0.95, 0},
				look.Sparkles {
					loop = true, rate = 45, bursts = {}, shape = 'Cone', angle = 24,
					radius = 0.05, speed = {1.3, 2.1}, life = {1, 1.4}, gravity = 0.3,
				},
			},
			Shining(0.8, 1.3),
		}
end

local shapes, more = ({ Lamps, Rope, Print, Lamp, Spare })[tonumber(number) - 9]()
Object(name) { MeshRenderer { mesh = Shapes { floats = true, shapes } }, more or {} }

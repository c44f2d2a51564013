-- Gregor's little model of what he offers to build or enlarge.
local key, number = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'

local work = Include('goods/Works').byKey['CraftItem_' .. number]
if not work then return end
local level, O = work.level, {0, 0, 0}

local function Hut(width, height, wall, roof, at)
	local half, rise = width / 2, width * 0.45
	return s.At(at or O, 0, {
		s.Cut({{-half, 0}, {half, 0}, {half, height}, {0, height + rise}, {-half, height}}, 0.3, O, wall),
		s.Cut({
			{-half - 0.03, height - 0.03}, {0, height + rise}, {half + 0.03, height - 0.03},
			{half + 0.03, height + 0.01}, {0, height + rise + 0.045}, {-half - 0.03, height + 0.01},
		}, 0.35, O, roof),
	})
end
local function Pane(x, y) return s.Box({0.055, 0.06, 0.02}, {x, y, 0.15}, c.Window) end
local function Wings(make) return level == 3 and s.Pair(make) or make(1) end

local looks = {}
function looks.House()
	return {
		Hut(0.3, 0.2, c.Plaster, c.RoofRed),
		s.Box({0.07, 0.13, 0.02}, {0, 0, 0.15}, c.Door),
		Pane(-0.095, 0.07),
		Pane(0.095, 0.07),
		Pane(0, 0.2),
		s.Box({0.05, 0.14, 0.05}, {-0.08, 0.26, 0}, c.Stone),
		Wings(function(side)
			return s.At({side * 0.22, 0, -0.03}, 0, { Hut(0.18, 0.14, c.PlasterWarm, c.RoofRedDark), Pane(0, 0.05) })
		end),
	}
end
function looks.Barn()
	return {
		Hut(0.34, 0.22, '#BE5544', c.Iron),
		s.Box({0.18, 0.18, 0.016}, {0, 0, 0.15}, c.White),
		s.Pair(function(side) return s.Box({0.07, 0.155, 0.022}, {side * 0.04, 0, 0.15}, c.DoorRed) end),
		Pane(0, 0.24),
		Wings(function(side) return Hut(0.16, 0.13, c.DoorRed, c.Iron, {side * 0.23, 0, -0.03}) end),
	}
end
function looks.Bag()
	local leather = ({ c.WoodLight, c.ClothGreen, c.ClothRed })[level]
	return {
		s.Soft({0.32, 0.2 + level * 0.04, 0.16}, O, s.Shade(leather, 0.88), { round = 0.05 }),
		s.Soft({0.33, 0.13, 0.18}, {0, 0.08 + level * 0.04, 0}, leather, { round = 0.04 }),
		s.Rod({{-0.1, 0.2 + level * 0.04, 0}, {0, 0.3 + level * 0.04, 0}, {0.1, 0.2 + level * 0.04, 0}}, 0.014, c.Leather),
		s.Times(level, function(i)
			return s.Soft({0.04, 0.07, 0.02}, {(i - (level + 1) / 2) * 0.09, 0.055 + level * 0.04, 0.09}, c.Brass)
		end),
	}
end
function looks.Shelves()
	local height = 0.12 * (level + 1)
	return {
		s.Box({0.34, height, 0.015}, {0, 0, -0.06}, c.WoodDark),
		s.Pair(function(side) return s.Box({0.02, height + 0.02, 0.14}, {side * 0.17, 0, 0}, c.Wood) end),
		s.Times(level + 2, function(i) return s.Box({0.34, 0.02, 0.14}, {0, (i - 1) * 0.12, 0}, c.WoodLight) end),
		s.Times(2 * level + 2, function(i)
			return s.Post(0.035, 0.07, {(i % 2 - 0.5) * 0.15 + i % 3 * 0.015, 0.02 + (i - 1) // 2 * 0.12, 0.01},
				s.Nth({ c.Red, c.Leafy, c.Gold, c.Calm, c.Pink }, i), { sides = 10 })
		end),
	}
end
function looks.Refrigerator()
	return {
		s.Soft({0.26, 0.44, 0.22}, O, '#BFDDD3', { round = 0.04 }),
		s.Box({0.24, 0.008, 0.01}, {0, 0.29, 0.108}, c.Door),
		s.Pair(function(side) return s.Soft({0.018, 0.07, 0.025}, {-0.085, 0.26 + side * 0.06, 0.115}, c.Steel) end),
	}
end
function looks.Paint()
	return {
		s.Post(0.14, 0.22, O, c.Steel),
		s.Post(0.143, 0.11, {0, 0.05, 0}, work.color),
		s.Post(0.125, 0.01, {0, 0.22, 0}, work.color, { shine = 0.6 }),
		s.Rod({{0.02, 0.2, 0}, {0.13, 0.42, 0}}, 0.018, c.WoodLight),
	}
end
function looks.Outfit()
	return {
		s.Cut({
			{-0.12, 0}, {0.12, 0}, {0.12, 0.2}, {0.19, 0.15}, {0.24, 0.23}, {0.11, 0.34}, {-0.11, 0.34}, {-0.24, 0.23},
			{-0.19, 0.15}, {-0.12, 0.2},
		}, 0.05, O, work.color),
		s.Times(3, function(i) return s.Ball(0.014, {0, i * 0.08, 0.028}, c.Brass) end),
		s.Rod({{0, 0.33, 0}, {0, 0.4, 0}, {0.035, 0.42, 0}}, 0.008, c.Iron),
	}
end

return Object(key) { MeshRenderer { mesh = Shapes { floats = true, looks[work.look]() } } }

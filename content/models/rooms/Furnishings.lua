-- What the villagers' rooms are furnished with. Every function gives shapes that stand on the origin and face +z.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Stones = Include 'models/scenery/Stones'
local Street = Include 'models/scenery/Street'
local f = {}

local dyes = {c.ClothRed, c.ClothBlue, c.ClothYellow, c.ClothGreen, c.Violet, c.ClothCream, c.Rust}

function f.Counter(length, color)
	return {
		s.Box({length, 0.72, 0.65}, {0, 0, 0}, s.Shade(color, 0.85), { solid = true }),
		s.Soft({length + 0.15, 0.08, 0.8}, {0, 0.72, 0}, c.WoodLight),
		s.Times(length // 0.7, function(i)
			return s.Box({0.52, 0.48, 0.04}, {(i - 0.5) * length / (length // 0.7) - length / 2, 0.12, 0.325}, color)
		end),
	}
end

-- Its top is 0.68 high.
function f.Table(length, width, cloth)
	return {
		s.Block({length, 1, width}, {0, 0, 0}),
		s.Soft({length, 0.08, width}, {0, 0.6, 0}, c.Wood, { topColor = c.WoodLight }),
		cloth and s.Box({length + 0.02, 0.012, width * 0.45}, {0, 0.678, 0}, cloth) or {},
		s.Pair(function(x)
			return s.Pair(function(z)
				return s.Post(0.045, 0.6, {x * (length / 2 - 0.12), 0, z * (width / 2 - 0.12)}, c.WoodDark, { top = 0.065 })
			end)
		end),
	}
end

function f.Stool()
	return {
		s.Post(0.2, 0.06, {0, 0.34, 0}, c.WoodLight),
		s.Times(3, function(i) return s.At({0, 0, 0}, i * 120, s.Rod({{0, 0, 0.18}, {0, 0.35, 0.1}}, 0.025, c.Wood)) end),
	}
end

function f.Armchair(color)
	return {
		s.Block({0.9, 1, 0.8}, {0, 0, 0}),
		s.Soft({0.7, 0.4, 0.7}, {0, 0.05, 0.03}, color, { round = 0.1 }),
		s.Soft({0.8, 0.95, 0.22}, {0, 0.05, -0.3}, s.Shade(color, 0.85), { topColor = color, round = 0.1 }),
		s.Pair(function(side)
			return s.Soft({0.17, 0.55, 0.7}, {side * 0.4, 0.05, 0}, s.Shade(color, 0.88), { round = 0.08 })
		end),
		s.Ball({0.38, 0.34, 0.14}, {0, 0.6, -0.13}, c.ClothCream),
	}
end

-- What stands on shelves: each takes a number, which picks its size and colour.
function f.Books(i)
	return s.Times(3, function(k)
		return s.Box({0.07, 0.2 + (i + k) * 7 % 4 * 0.03, 0.18}, {k * 0.08 - 0.16, 0, 0}, s.Nth(dyes, i * 3 + k))
	end)
end
function f.Jar(i)
	return {
		s.Post(0.085, 0.15 + i % 3 * 0.04, {0, 0, 0}, s.Nth({c.Amber, c.Tomato, c.Leaf, c.Violet, c.Wheat}, i),
			{ shine = 0.6 }),
		s.Post(0.095, 0.035, {0, 0.15 + i % 3 * 0.04, 0}, c.ClothCream),
	}
end
function f.Dish(i)
	return Group {
		at = {0, 0.13, -0.05}, turn = {-12, 0, 0},
		s.Plate(0.125, 0.02, {0, 0, 0}, s.Nth({c.Blue, c.White, c.Door}, i)),
		s.Plate(0.075, 0.025, {0, 0, 0}, c.White),
	}
end
function f.Bottle(i)
	return s.At({0, 0, 0}, 0, Street.Bottle(s.Nth({'#58B5A8', c.Amber, c.Violet, c.Blue, c.Red, c.LeafLight}, i), 0.2),
		0.75 + i * 7 % 3 * 0.17)
end
function f.Towels(i)
	return s.Times(2 + i % 2, function(k)
		return s.Soft({0.26, 0.08, 0.24}, {0, k * 0.08 - 0.08, 0}, s.Nth({'#9CCDB8', c.White, c.Pink}, i + k))
	end)
end
function f.Letters(i)
	return s.Times(1 + i * 7 % 3, function(k)
		return s.Box({0.02, 0.16, 0.24}, {k * 0.04 - 0.08, 0, 0.02}, s.Nth({c.Paper, c.PaperEdge}, i + k),
			{ turn = {0, 0, 12} })
	end)
end
function f.Helmet(i)
	return {
		s.Turned({{0, 0}, {0.15, 0}, {0.11, 0.03}, {0.09, 0.12}, {0, 0.16}}, {0, 0, 0}, s.Nth({c.Yellow, c.ClothBlue}, i)),
		s.Plate(0.035, 0.04, {0, 0.09, 0.09}, c.Window, { glow = 0.6 }),
	}
end

-- Against a wall, full of what `Ware(i)` gives.
function f.Shelves(width, rows, Ware, color)
	local height, count = rows * 0.42 + 0.2, width // 0.3
	color = color or c.Wood
	return {
		s.Block({width, 2, 0.4}, {0, 0, 0.2}),
		s.Box({width, height, 0.05}, {0, 0, 0.08}, s.Shade(color, 0.7)),
		s.Box({width + 0.12, 0.06, 0.44}, {0, height, 0.22}, color),
		s.Pair(function(side) return s.Box({0.06, height, 0.4}, {side * width / 2, 0, 0.2}, color) end),
		s.Times(rows, function(row)
			return {
				s.Box({width, 0.05, 0.38}, {0, row * 0.42 - 0.27, 0.2}, color),
				s.Times(count, function(i)
					return (i * 5 + row * 3) % 11 > 0
						and s.At({(i - 0.5) * (width - 0.1) / count - width / 2 + 0.05, row * 0.42 - 0.22, 0.26}, 0,
							Ware(i + row * 4)) or {}
				end),
			}
		end),
	}
end

function f.Drawers(columns, rows)
	local width = columns * 0.36
	return {
		s.Box({width + 0.1, rows * 0.28 + 0.2, 0.42}, {0, 0, 0.21}, c.WoodDark, { solid = true }),
		s.Times(rows, function(row)
			return s.Times(columns, function(i)
				local at = {(i - 0.5) * 0.36 - width / 2, row * 0.28 - 0.15, (i * 7 + row * 5) % 13 == 0 and 0.46 or 0.34}
				return {
					s.Box({0.32, 0.24, 0.2}, at, s.Nth({c.Wood, c.WoodLight, '#C1935F'}, i * 2 + row)),
					s.Box({0.13, 0.06, 0.21}, {at[1], at[2] + 0.14, at[3]}, c.Paper),
					s.Box({0.04, 0.04, 0.25}, {at[1], at[2] + 0.06, at[3]}, c.Brass),
				}
			end)
		end),
	}
end

-- On a wall, by its middle.
function f.Picture(width, height, sky, ground)
	return {
		s.Box({width + 0.1, height + 0.1, 0.05}, {0, -height / 2 - 0.05, 0.03}, c.Brass),
		s.Box({width, height, 0.06}, {0, -height / 2, 0.03}, sky),
		s.Cut({
			{-width / 2, 0}, {width / 2, 0}, {width / 2, height * 0.3}, {0, height * 0.5}, {-width / 2, height * 0.35},
		}, 0.07, {0, -height / 2, 0.03}, ground),
		s.Plate(height * 0.1, 0.07, {width * 0.25, height * 0.25, 0}, c.White),
	}
end

function f.Rosette(color)
	return {
		s.Plate(0.11, 0.04, {0, 0, 0}, color),
		s.Plate(0.055, 0.05, {0, 0, 0}, c.White),
		s.Pair(function(side)
			return s.Box({0.05, 0.2, 0.03}, {side * 0.04, -0.26, 0.01}, color, { turn = {0, 0, side * 10} })
		end),
	}
end

local function Flames(width)
	return s.Times(4, function(i)
		return s.Turned({{0, 0}, {0.09, 0.06}, {0.05, 0.2}, {0, 0.3 + i % 2 * 0.1}}, {(i - 2.5) * width / 4, 0.08, 0},
			c.Orange, { topColor = c.Yellow, glow = 0.7, sway = 0.5, sides = 6 })
	end)
end

function f.Hearth()
	return {
		s.Block({1.7, 2, 0.8}, {0, 0, 0.4}),
		s.Pair(function(side) return s.At({side * 0.62, 0, 0.3}, 0, Stones.Courses(0.42, 1, 0.6, side + 3)) end),
		s.Box({0.9, 1, 0.2}, {0, 0, 0.15}, '#2E2420'),
		s.Soft({1.9, 0.14, 0.72}, {0, 1, 0.34}, c.WoodDark),
		s.At({0, 1.14, 0.2}, 0, Stones.Courses(1.3, 1.5, 0.4, 8)),
		s.Box({1.8, 0.05, 1}, {0, 0, 0.5}, c.StoneDark),
		s.Rod({{-0.3, 0.11, 0.5}, {0.3, 0.11, 0.44}}, 0.06, c.Bark),
		s.At({0, 0.03, 0.45}, 0, Flames(0.55)),
	}
end

function f.Kettle()
	return {
		s.Ball({0.26, 0.2, 0.26}, {0, 0.1, 0}, c.Rust, { shine = 0.6 }),
		s.Rod({{0.1, 0.08, 0}, {0.2, 0.19, 0}}, 0.02, c.Rust),
		s.Rod({{-0.09, 0.17, 0}, {0, 0.3, 0}, {0.09, 0.17, 0}}, 0.012, c.HairDark),
	}
end

function f.Stove(width)
	return {
		s.Soft({width, 0.65, 0.65}, {0, 0.1, 0.4}, '#45464C', { solid = true }),
		s.Soft({width + 0.08, 0.05, 0.72}, {0, 0.75, 0.4}, '#5C5E66'),
		s.Post(0.08, 1.9, {width / 2 - 0.2, 0.8, 0.2}, '#45464C'),
		s.Pair(function(side) return s.Box({0.08, 0.1, 0.5}, {side * (width / 2 - 0.1), 0, 0.4}, '#45464C') end),
		s.Box({0.34, 0.22, 0.02}, {0, 0.28, 0.725}, c.Orange, { glow = 0.7 }),
		s.Times(3, function(i) return s.Box({0.03, 0.24, 0.03}, {i * 0.09 - 0.18, 0.27, 0.73}, '#45464C') end),
		s.At({-width / 4, 0.8, 0.5}, 0, f.Kettle()),
	}
end

function f.Plant(seed)
	local chance = Chance(seed)
	return {
		s.Turned({{0.16, 0}, {0.24, 0.38}, {0.2, 0.38}, {0, 0.34}}, {0, 0, 0}, s.Nth({c.RoofRed, c.Blue, c.Plaster}, seed),
			{ solid = true }),
		s.Times(10, function(i)
			return Leaf {
				length = chance(0.55, 0.95), width = 0.2, bend = 65, at = {0, 0.34, 0},
				turn = {chance(3, 22), i * 137.5, 0}, color = c.LeafDark, topColor = c.LeafLight,
			}
		end),
	}
end

function f.RoundRug(radius, first)
	return s.Times(5, function(i)
		return s.Post(radius * (1.2 - i * 0.2), 0.01 + i * 0.003, {0, 0, 0},
			i % 2 == 0 and c.ClothCream or s.Nth(dyes, first + i // 2), { sides = 24, scale = {1, 1, 0.78} })
	end)
end

function f.Candle()
	return {
		s.Post(0.07, 0.02, {0, 0, 0}, c.Brass),
		s.Post(0.025, 0.15, {0, 0.02, 0}, c.White),
		s.Ball({0.04, 0.08, 0.04}, {0, 0.21, 0}, c.Yellow, { glow = 1 }),
	}
end
function f.Sheet(yaw)
	return s.At({0, 0, 0}, yaw, {
		s.Box({0.24, 0.008, 0.32}, {0, 0, 0}, c.Paper),
		s.Times(3, function(i) return s.Box({0.16, 0.012, 0.015}, {0, 0, i * 0.07 - 0.14}, c.InkSoft) end),
	})
end

-- About its middle, with its head towards -z.
function f.Bed()
	return {
		s.Soft({1.25, 0.25, 2}, {0, 0.12, 0}, c.Wood),
		s.Soft({1.3, 0.95, 0.1}, {0, 0, -1}, c.WoodDark, { topColor = c.Wood }),
		s.Soft({1.3, 0.58, 0.1}, {0, 0, 1}, c.WoodDark, { topColor = c.Wood }),
		s.Soft({1.15, 0.16, 1.9}, {0, 0.33, 0}, c.White, { round = 0.07 }),
		s.Soft({0.7, 0.14, 0.38}, {0, 0.47, -0.7}, c.White, { round = 0.07 }),
		s.Times(12, function(i)
			return s.Soft({0.42, 0.2, 0.36}, {(i % 3 - 1) * 0.4, 0.34, (i - 1) // 3 * 0.34 - 0.24}, s.Nth(dyes, i * 3),
				{ round = 0.05 })
		end),
	}
end

-- A partition of a stable that reaches out from the wall.
function f.Partition(length, color)
	return {
		s.Block({0.15, 1.5, length}, {0, 0, length / 2}),
		s.Soft({0.15, 1.25, 0.15}, {0, 0, length}, c.WoodDark),
		s.Times(3, function(i)
			return s.Box({0.06, 0.24, length}, {0, i * 0.32 - 0.2, length / 2}, s.Shade(color, 0.9 + i % 2 * 0.1))
		end),
	}
end

function f.Manger()
	return {
		s.Cut({{-0.12, 0}, {0.12, 0}, {0.28, 0.35}, {-0.28, 0.35}}, 1.1, {0, 0.3, 0.35}, c.Wood,
			{ turn = {0, 90, 0}, solid = true }),
		s.Ball({1, 0.3, 0.45}, {0, 0.66, 0.35}, c.RoofStraw, { puff = 0.05, puffSize = 0.09 }),
	}
end

-- Tools on a rail, by its middle.
function f.Tools(count)
	return {
		s.Box({count * 0.32, 0.08, 0.05}, {0, 0.3, 0.04}, c.WoodDark),
		s.Times(count, function(i)
			local x, length = (i - 0.5 - count / 2) * 0.3, 0.4 + i * 7 % 3 * 0.14
			return {
				s.Box({0.035, length, 0.035}, {x, 0.36 - length, 0.09}, c.WoodLight),
				s.Box({0.08 + i % 3 * 0.06, 0.26 - i % 3 * 0.08, 0.04}, {x, 0.26 - length, 0.09}, c.Steel, { shine = 0.5 }),
			}
		end),
	}
end

return f

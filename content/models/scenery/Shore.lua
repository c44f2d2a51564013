-- What the sea has left on the Strand, and those who live by it. Every function takes a seed and gives shapes.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Shore = {}

local stripes = {c.RoofBlue, c.ClothRed, c.ClothYellow, c.Door}
local weathered = {'#B99A74', '#C7AA83', '#AA8C69', '#CDB490'}

-- Planks side by side along x, with their tops at the origin's height. They are swept clear of snow.
function Shore.Decking(length, width, seed)
	local chance, count = Chance(seed), math.floor(length / 0.285 + 0.5)
	return s.Times(count, function(i)
		return s.Box({length / count - 0.025, 0.07, width + chance(-0.06, 0.06)},
			{(i - 0.5) / count * length - length / 2, -0.07, chance(-0.03, 0.03)},
			s.Nth(weathered, math.floor(chance(1, 9))), { turn = {0, chance(-1, 1), 0}, outdoors = false })
	end)
end

function Shore.Boardwalk(seed) return { passable = true, s.At({0, 0.035, 0}, 0, Shore.Decking(2, 1.9, seed)) } end

-- A hull along x, open at the top.
function Shore.Hull(length, width, depth, color, trim)
	return Group {
		scale = {length / 2, depth, width / 2},
		s.Turned({{0, 0}, {0.5, 0.08}, {0.82, 0.4}, {0.96, 0.78}}, {0, 0, 0}, s.Shade(color, 0.85),
			{ topColor = color, sides = 18 }),
		s.Turned({{0.96, 0.78}, {1.02, 0.8}, {1.02, 1}, {0.9, 1}}, {0, 0, 0}, trim, { sides = 18 }),
		s.Turned({{0.9, 1}, {0.76, 0.5}, {0, 0.4}}, {0, 0, 0}, c.WoodDark, { topColor = c.WoodLight, sides = 18 }),
	}
end

-- The first is for rowing; the others have a mast.
function Shore.Boat(kind)
	return {
		s.Block({2.8, 1, 1.1}, {0, 0, 0}),
		Shore.Hull(3, 1.25, 0.55, s.Nth(stripes, kind), c.White),
		s.Pair(function(side) return s.Box({0.25, 0.04, 1}, {side * 0.5, 0.42, 0}, c.WoodLight) end),
		s.Rod({{-1, 0.5, 0.2}, {1.1, 0.62, -0.25}}, 0.025, c.WoodLight),
		kind > 1 and {
			s.Rod({{0.4, 0.3, 0}, {0.4, 3.2, 0}}, 0.04, c.Wood),
			-- The sail fills away from the mast.
			Group {
				at = {0.35, 0.95, 0}, turn = {0, 0, 90}, sway = 0.3,
				s.Cut({{0, 0}, {2.1, 0}, {0, 1.6}}, 0.02, {0, 0, 0}, c.ClothCream),
			},
			Blade { length = 0.45, width = 0.18, at = {0.4, 3.1, 0}, turn = {0, 0, 90}, color = c.Red, sway = 0.5 },
		} or {},
	}
end

-- A net that hangs from a line along x.
function Shore.Net(width, height, at)
	local columns, rows = math.floor(width / 0.2), math.floor(height / 0.2)
	return Group {
		at = at, sway = 0.3,
		s.Times(columns + 1, function(i)
			return s.Box({0.018, height, 0.012}, {(i - 1) / columns * width - width / 2, -height, 0}, '#5E7F78')
		end),
		s.Times(rows + 1, function(i) return s.Box({width, 0.018, 0.012}, {0, (1 - i) / rows * height, 0}, '#5E7F78') end),
		s.Times(columns // 3, function(i)
			return s.Ball(0.06, {i * 0.6 - width / 2 - 0.2, -height, 0.02}, s.Nth({c.Orange, c.White}, i))
		end),
	}
end

function Shore.NetPoles()
	return {
		s.Block({2.8, 2, 0.15}, {0, 0, 0}),
		s.Pair(function(side) return s.Post(0.055, 2.1, {side * 1.4, 0, 0}, weathered[3]) end),
		s.Rod({{-1.5, 1.85, 0}, {1.5, 1.85, 0}}, 0.03, weathered[1]),
		Shore.Net(2.5, 1.3, {0, 1.83, 0.03}),
	}
end

function Shore.Creel()
	return {
		blot = 0.6,
		s.Block({0.75, 0.8, 0.55}, {0, 0, 0}),
		s.Box({0.75, 0.05, 0.55}, {0, 0, 0}, c.WoodDark),
		s.Ball({0.3, 0.12, 0.2}, {0, 0.1, 0}, c.Rust),
		s.Times(4, function(i)
			return s.Rod({
				{i * 0.22 - 0.55, 0, -0.25}, {i * 0.22 - 0.55, 0.33, -0.17}, {i * 0.22 - 0.55, 0.33, 0.17},
				{i * 0.22 - 0.55, 0, 0.25},
			}, 0.018, c.WoodLight)
		end),
		s.Times(3, function(i)
			return s.Rod({
				{-0.36, 0.39 - math.abs(i - 2) * 0.13, i * 0.22 - 0.44},
				{0.36, 0.39 - math.abs(i - 2) * 0.13, i * 0.22 - 0.44},
			}, 0.014, '#5E7F78')
		end),
	}
end

-- Its waterline is a little above the origin.
function Shore.Buoy()
	return {
		s.Block({0.9, 1.6, 0.9}, {0, 0, 0}),
		s.Turned({{0, 0}, {0.5, 0.05}, {0.52, 0.35}, {0.36, 0.5}}, {0, 0, 0}, c.Red),
		s.Turned({{0.36, 0.5}, {0.27, 0.85}}, {0, 0, 0}, c.White),
		s.Turned({{0.27, 0.85}, {0.14, 1.4}, {0, 1.42}}, {0, 0, 0}, c.Red),
		s.Ball(0.13, {0, 1.5, 0}, c.ClothYellow),
	}
end

function Shore.Lifebelt()
	return {
		passable = true,
		Group {
			turn = {90, 0, 0},
			s.Times(8, function(i)
				return s.Turned({{0.17, 0}, {0.23, -0.06}, {0.3, 0}, {0.23, 0.06}, {0.17, 0}}, {0, 0, 0},
					i % 2 == 0 and c.Red or c.White, { arc = {i * 45, i * 45 + 45}, sides = 2 })
			end),
		},
	}
end

function Shore.Bollard()
	return {
		s.Post(0.14, 0.6, {0, 0, 0}, weathered[3], { topColor = weathered[4], solid = true }),
		s.Times(2, function(i) return s.Post(0.165, 0.045, {0, 0.26 + i * 0.055, 0}, c.Sand) end),
	}
end

function Shore.Hut(kind)
	local color = s.Nth(stripes, kind)
	return {
		blot = 1.7, crown = {2.2, 3.2},
		s.Block({1.9, 2, 1.8}, {0, 0, 0}),
		s.Times(7, function(i) return s.Box({0.26, 1.8, 1.7}, {i * 0.26 - 1.04, 0.1, 0}, i % 2 == 1 and color or c.White) end),
		s.Cut({{-0.91, 0}, {0.91, 0}, {0, 0.6}}, 1.68, {0, 1.9, 0}, c.White),
		s.Plate(0.12, 0.02, {0, 2.12, 0.84}, color),
		s.Pair(function(side)
			return s.Soft({1.3, 0.08, 2}, {side * 0.52, 2.17, 0}, s.Shade(color, 0.85), { turn = {0, 0, -side * 33} })
		end),
		s.Box({0.7, 1.5, 0.04}, {0, 0.15, 0.86}, s.Shade(color, 0.8)),
		s.Ball(0.035, {0.24, 0.9, 0.9}, c.Brass),
		s.Box({1, 0.12, 0.4}, {0, 0, 1}, weathered[2]),
	}
end

function Shore.Parasol(kind)
	return {
		s.Pillar(0.1, 2),
		Group {
			turn = {-8, 0, 10}, sway = 0.15,
			s.Post(0.025, 2, {0, 0, 0}, c.White),
			s.Times(10, function(i)
				return s.Turned({{0, 0.36}, {1.05, 0}, {0.6, 0.28}, {0, 0.42}}, {0, 1.62, 0},
					i % 2 == 0 and s.Nth(stripes, kind) or c.White,
					{ arc = {i * 36, i * 36 + 36}, sides = 1 })
			end),
		},
		s.Times(5, function(i)
			return s.Box({0.7, 0.015, 0.28}, {0.8, 0, i * 0.28 - 0.3}, i % 2 == 0 and c.White or s.Nth(stripes, kind + 1))
		end),
	}
end

function Shore.Deckchair(kind)
	return {
		blot = 0.7,
		s.Block({0.65, 0.8, 1}, {0, 0, 0}),
		s.Pair(function(side)
			return {
				s.Rod({{side * 0.3, 0, 0.5}, {side * 0.3, 0.9, -0.5}}, 0.022, c.WoodLight),
				s.Rod({{side * 0.3, 0, -0.5}, {side * 0.3, 0.36, 0.5}}, 0.022, c.WoodLight),
			}
		end),
		s.Times(5, function(i)
			return s.Cut({{-0.48, 0.36}, {0, 0.24}, {0.5, 0.86}, {0.48, 0.88}, {0, 0.27}, {-0.48, 0.38}}, 0.11,
				{i * 0.11 - 0.33, 0, 0}, i % 2 == 1 and s.Nth({c.ClothRed, c.Violet}, kind) or c.White,
				{ turn = {0, 90, 0} })
		end),
	}
end

function Shore.Sandcastle()
	return {
		passable = true,
		s.Post(0.5, 0.15, {0, 0, 0}, '#D9C08E', { top = 0.4 }),
		s.Post(0.19, 0.4, {0, 0.1, 0}, '#DEC797', { top = 0.14 }),
		s.Times(4, function(i)
			return s.At({0, 0, 0}, i * 90 + 30, s.Post(0.11, 0.3, {0, 0, 0.38}, '#DEC797', { top = 0.08 }))
		end),
		s.Rod({{0, 0.5, 0}, {0, 0.75, 0}}, 0.008, c.WoodDark),
		Blade { length = 0.18, width = 0.1, at = {0, 0.7, 0}, turn = {0, 0, -90}, color = c.Red, sway = 0.3 },
		s.Post(0.08, 0.15, {0.8, 0, 0.2}, c.Blue, { top = 0.1 }),
	}
end

function Shore.Driftwood()
	return {
		passable = true,
		s.Rod({{-0.8, 0.05, 0}, {-0.2, 0.1, 0.12}, {0.3, 0.07, -0.05}, {0.8, 0.2, 0.1}}, 0.075, '#B5A793',
			{ topColor = '#DDD3C2' }),
		s.Rod({{0, 0.1, 0.05}, {0.3, 0.25, 0.45}}, 0.035, '#CFC4B2'),
	}
end

function Shore.Wrack(seed)
	return {
		passable = true,
		s.Times(5, function(i)
			return Leaf {
				length = 0.3, width = 0.07, bend = 25, segments = 2, fold = 0, at = {i * 0.04, 0.035, 0},
				turn = {75, i * 67, 0}, color = '#6B7448', topColor = '#8C8F55',
			}
		end),
	}
end

function Shore.Gull()
	return {
		passable = true,
		s.Ball({0.17, 0.17, 0.34}, {0, 0.17, 0}, c.White),
		s.Ball(0.065, {0, 0.3, 0.11}, c.White),
		s.Plate(0.018, 0.08, {0, 0.29, 0.16}, c.Amber, { top = 0.004 }),
		s.Pair(function(side)
			return {
				s.Ball({0.05, 0.11, 0.32}, {side * 0.07, 0.19, -0.06}, c.Steel),
				s.Post(0.008, 0.1, {side * 0.03, 0, 0}, c.Amber),
				s.Ball(0.01, {side * 0.045, 0.32, 0.15}, c.Eye),
			}
		end),
	}
end

return Shore

-- Rock, and what is built of it. Every function takes a seed and gives shapes.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Stones = {}

local greys = {c.Stone, c.StoneWarm, '#A9A398', '#BDB09C'}

-- Mossy, so that nobody takes it for one that a hammer can break.
function Stones.Boulder(seed)
	return {
		blot = 1.1,
		s.Pillar(0.65, 1),
		s.Ball({1.4, 0.8, 1.1}, {0, 0.15, 0}, '#7F7B78', { topColor = c.Stone, stray = 0.13, strayScale = 0.45, seed = seed }),
		s.Ball({1.05, 0.3, 0.85}, {-0.05, 0.45, -0.03}, 'hedge', {
			tone = {0.3, 0.9}, puff = 0.05, puffSize = 0.16, seed = seed,
		}),
		s.Ball({0.5, 0.34, 0.45}, {0.7, 0.06, 0.3}, c.StoneDark, { topColor = c.Stone, stray = 0.05, seed = seed + 1 }),
	}
end

-- Pillars of three heights, the lowest in front, with turf on their ledges.
local function Buttress(seed, edge, fineness, detail)
	local chance = Chance(seed * 11)
	return s.Times(5, function(i)
		local height = ({5.2, 4.9, chance(2.6, 3.8), chance(1.5, 2.3), chance(0.6, 1)})[i]
		local width = i < 3 and 1.9 or chance(1, 1.6)
		local at = {
			({-0.65, 0.7, -0.5, 0.55, -0.2})[i] * (seed % 2 * 2 - 1) + chance(-0.2, 0.2),
			-0.3,
			({-0.6, -0.7, -0.05, 0.15, 0.45})[i],
		}
		return Group {
			at = at,
			turn = {chance(-7, -2), chance(15, 75), chance(-4, 4)},
			s.Soft({width, height, width * 0.85}, {0, 0, 0}, '#6F6A6B', {
				topColor = s.Nth(greys, seed + i), round = edge, fineness = fineness, stray = 0.17, strayScale = 0.6,
				seed = seed * 5 + i,
			}),
			(i + seed) % 3 > 0 and s.Ball({width * 1.15, 0.36, width}, {0, height + 0.02, 0}, 'grass', {
				tone = {0, 0.45}, shade = 0.94, puff = 0.08, puffSize = 0.25, detail = detail,
			}) or {},
		}
	end)
end

-- A part of a cliff, 5 m tall.
function Stones.Crag(seed)
	return { passable = true, coarse = { from = 30, Buttress(seed, 0.07, 1.8, 3) }, Buttress(seed, 0.14, 0.55, 4) }
end

function Stones.Pebbles(seed)
	local function Strewn(smallest)
		local chance = Chance(seed)
		return s.Times(3, function(i)
			local size = 0.3 / i
			return s.Ball({size, size * 0.55, size * 0.8}, {(i - 1) * chance(-0.2, 0.2), 0.01, (i - 1) * 0.13},
				c.StoneDark, { topColor = s.Nth(greys, i), detail = i > 1 and smallest or 2, turn = {0, i * 50, 0} })
		end)
	end
	return { passable = true, coarse = { from = 28, Strewn(1) }, Strewn(2) }
end

-- Courses of stones along x, standing on the origin.
function Stones.Courses(length, height, depth, seed, colors, course)
	local chance, stones, rows = Chance(seed), {}, math.max(1, math.floor(height / (course or 0.26) + 0.5))
	for row = 0, rows - 1 do
		local x = -length / 2
		while x < length / 2 - 0.01 do
			local width = chance(1.3, 2.3) * height / rows
			if length / 2 - x - width < 0.2 then width = length / 2 - x end
			local color = s.Nth(colors or greys, math.floor(chance(1, 9)))
			stones[#stones + 1] = s.Box({width - 0.03, height / rows - 0.025, depth + chance(-0.03, 0.04)},
				{x + width / 2, row * height / rows, 0}, s.Shade(color, 0.88), { topColor = color })
			x = x + width
		end
	end
	return { s.Box({length - 0.04, height - 0.03, depth - 0.07}, {0, 0, 0}, '#6E655C'), stones }
end

function Stones.Wall(seed)
	local function Laid(width, edge, stray)
		return {
			Stones.Courses(2, 0.6, 0.42, seed, nil, 0.2),
			s.Times(5, function(i)
				return s.Soft({width, 0.14, 0.52}, {i * 0.4 - 1.2, 0.58, 0}, s.Nth(greys, i + seed),
					{ round = edge, stray = stray, seed = i })
			end),
			s.Ball({0.6, 0.16, 0.5}, {0.3, 0.68, 0.03}, 'hedge', { puff = 0.03, puffSize = 0.12 }),
		}
	end
	return { coarse = { from = 28, Laid(0.37, 0, 0) }, s.Block({2, 2, 0.5}, {0, 0, 0}), Laid(0.38, 0.05, 0.02) }
end

Stones.Bricks = {'#C47A5A', '#B8684C', '#D08C68', '#AE6A52'}

-- The first is low enough to look over, the second tall.
function Stones.BrickWall(kind)
	local height = kind == 1 and 0.7 or 1.7
	return {
		s.Block({2, 2, 0.4}, {0, 0, 0}),
		Stones.Courses(2, height, 0.32, kind, Stones.Bricks, 0.19),
		s.Soft({2, 0.1, 0.44}, {0, height - 0.02, 0}, c.StoneWarm),
	}
end

function Stones.GatePost()
	return {
		s.Block({0.6, 2, 0.6}, {0, 0, 0}),
		Stones.Courses(0.56, 1.4, 0.56, 3, Stones.Bricks, 0.19),
		s.Soft({0.72, 0.12, 0.72}, {0, 1.38, 0}, c.StoneWarm),
		s.Ball(0.19, {0, 1.66, 0}, c.Stone, { topColor = c.StoneWarm }),
	}
end

function Stones.Cairn(seed)
	return {
		blot = 0.7,
		s.Pillar(0.35, 1),
		s.Times(5, function(i)
			local size = 0.85 - i * 0.13
			return s.Ball({size, 0.22, size * 0.85}, {i % 2 * 0.04, i * 0.16 - 0.1, 0}, c.StoneDark,
				{ topColor = s.Nth(greys, i + seed), turn = {0, i * 50, 0} })
		end),
	}
end

function Stones.Milestone()
	return { blot = 0.5, s.Soft({0.4, 0.75, 0.24}, {0, -0.1, 0}, c.Stone, { round = 0.11, topColor = c.White, solid = true }),
		s.Box({0.2, 0.035, 0.02}, {0, 0.42, 0.12}, c.Ink), s.Box({0.13, 0.035, 0.02}, {0, 0.33, 0.12}, c.Ink) }
end

-- Flat stones in a row along x.
function Stones.Steps(seed)
	local chance = Chance(seed)
	return {
		passable = true,
		s.Times(3, function(i)
			return s.Post(chance(0.24, 0.3), 0.04, {i * 0.667 - 1.33, 0, chance(-0.1, 0.1)}, s.Nth(greys, i + seed),
				{ sides = 7, turn = {0, i * 40, 0} })
		end),
	}
end

return Stones

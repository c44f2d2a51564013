-- What grows by itself. Every function takes a seed and gives shapes; their colours follow the season.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Plants = {}

local function Around(angle, radius, y) return {math.sin(math.rad(angle)) * radius, y, math.cos(math.rad(angle)) * radius} end

-- A cloud of foliage, shingled with single leaves that break its outline.
local function Foliage(slot, size, at, tone, seed, leaves)
	local chance, leaf = Chance(seed), 0.16 + size[1] * 0.13
	return Group {
		at = at, slot = slot,
		Sphere {
			size = size, detail = size[1] > 1.5 and 5 or 4, stray = size[1] * 0.07, strayScale = size[1] * 0.3,
			seed = seed, tone = {tone[1], tone[2] * 0.85},
		},
		s.Times(leaves, function(i)
			local up = 1 - 1.45 * (i - 0.5) / leaves
			local out = Around(i * 137.5, math.sqrt(1 - up * up) * size[1] * 0.5, up * size[2] * 0.5)
			return Group {
				at = out,
				turn = {math.deg(math.acos(up)), i * 137.5, 0},
				Leaf {
					length = leaf * chance(0.85, 1.2), width = leaf * 0.72, segments = 2, fold = 0, bend = 30,
					turn = {58, chance(-45, 45), 0},
					tone = tone[1] + (tone[2] - tone[1]) * math.min(1, 0.55 + up * 0.45 + chance(-0.15, 0.2)),
				},
			}
		end),
	}
end

local function Trunk(height, radius, lean, dark, light)
	return {
		Tube {
			points = {{0, -0.2, 0}, {lean * 0.3, height * 0.4, 0}, {lean, height, 0}},
			radii = {radius * 1.5, radius, radius * 0.9, radius * 0.6},
			sides = 8, smooth = 3, color = dark, topColor = light,
		},
		s.Times(4, function(i)
			return s.Rod({{0, radius * 1.6, 0}, Around(i * 90 + lean * 200, radius * 2.4, -0.05)}, radius * 0.5, dark,
				{ sides = 5 })
		end),
		s.Pair(function(side)
			return s.Rod({{lean * 0.6, height * 0.6, 0}, {lean + side * 0.6, height * 1.05, side * 0.2}}, radius * 0.4, light)
		end),
		s.Pillar(radius * 1.7, 2),
	}
end

local function RoundTree(slot, seed, height, spread)
	local chance = Chance(seed * 3)
	local lean = chance(-0.18, 0.18)
	return {
		blot = 1.5, coarse = 0.42, crown = {3, height + 2.2, 2.4},
		Group {
			sway = 0.55,
			Trunk(height, 0.18, lean, c.WoodDark, c.Bark),
			Foliage(slot, {1.9, 1.6, 1.9}, {lean, height + 0.95, 0}, {0.3, 1}, seed, 64),
			s.Times(4, function(i)
				local size = chance(1.25, 1.5)
				return Foliage(slot, {size, size * 0.82, size},
					Around(i * 90 + chance(0, 45), spread, height + chance(0.1, 0.5)), {0, 0.8}, seed + i, 40)
			end),
		},
	}
end

function Plants.Oak(seed) return RoundTree('leaf', seed, 1.9, 0.8) end
function Plants.Cherry(seed) return RoundTree('cherry', seed + 7, 1.7, 0.95) end

function Plants.Birch(seed)
	local chance = Chance(seed * 5)
	return {
		blot = 1, coarse = 0.36, crown = {2, 4.5},
		Group {
			sway = 0.8,
			Trunk(2.4, 0.1, chance(-0.2, 0.2), '#D9D4C8', c.White),
			s.Times(7, function(i)
				return s.Box({0.11, 0.035, 0.12}, {chance(-0.05, 0.05), 0.25 + i * 0.2, i % 2 * 0.1 - 0.05}, c.HairDark,
					{ turn = {0, i * 70, 0} })
			end),
			Foliage('maple', {1.25, 1.9, 1.25}, {0, 3.1, 0}, {0.25, 1}, seed, 60),
			s.Times(3, function(i)
				return Foliage('maple', {0.95, 1.1, 0.95}, Around(i * 120 + seed * 40, 0.5, 2.2 + i * 0.16), {0, 0.75},
					seed + i, 28)
			end),
		},
	}
end

function Plants.Willow(seed)
	local chance = Chance(seed)
	return {
		blot = 2, crown = {3.1, 4.2},
		Group {
			sway = 0.35,
			Trunk(2.3, 0.24, 0.2, c.WoodDark, c.Bark),
			Foliage('maple', {2.7, 1.4, 2.7}, {0.15, 2.9, 0}, {0.3, 1}, seed, 50),
			s.Times(46, function(i)
				return Group {
					at = {0.15, 0, 0}, turn = {0, i * 137.5, 0},
					Leaf {
						length = chance(1.6, 2.5), width = 0.3, widest = 0.35, bend = 62, fold = 0,
						at = {0, chance(2.9, 3.25), chance(0.6, 1.1)},
						turn = {122, 0, 0}, slot = 'maple', tone = {chance(0.5, 1), 0.45}, sway = 0.8,
					},
				}
			end),
		},
	}
end

function Plants.Pine(seed)
	return {
		blot = 1.5, coarse = 0.42, crown = {2.4, 4, 1.8},
		s.Pillar(0.45, 2),
		Group {
			sway = 0.6,
			s.Post(0.2, 1.2, {0, -0.2, 0}, c.WoodDark, { top = 0.14, topColor = c.Bark }),
			s.Times(5, function(i)
				local r, y = 1.42 - i * 0.22, 0.15 + i * 0.56
				return {
					s.Turned({{0, 0.1}, {r * 0.92, -0.04}, {r, 0.05}, {r * 0.66, 0.42}, {0, 1.2}}, {0, y, 0}, 'pine', {
						sides = 14, stray = 0.07, strayScale = 0.3, seed = seed + i, tone = {0.1 + i * 0.1, 0.5 + i * 0.1},
					}),
					s.Times(9 - i, function(k)
						return Group {
							turn = {0, k * 360 / (9 - i) + i * 25, 0},
							Leaf {
								length = 0.55, width = 0.42, segments = 2, fold = 0, bend = -18,
								at = {0, y + 0.36, r * 0.7}, turn = {136, 0, 0}, slot = 'pine', tone = 0.35 + i * 0.12,
								sway = 0.15,
							},
						}
					end),
				}
			end),
		},
	}
end

local function Shrub(seed, blossoms)
	return {
		blot = 1, coarse = 0.3, s.Pillar(0.5, 1),
		Group {
			sway = 0.2,
			Foliage('hedge', {1.05, 0.9, 1.05}, {0, 0.3, 0}, {0, 0.95}, seed, 42),
			Foliage('hedge', {0.75, 0.6, 0.75}, {0.5, 0.18, 0.2}, {0, 0.75}, seed + 3, 18),
			blossoms or {},
		},
	}
end

function Plants.Bush(seed) return Shrub(seed) end

-- Five petals round a heart, facing up.
local function Bloom(color, radius, heart)
	return {
		s.Times(5, function(i)
			return Group {
				turn = {0, i * 72, 0},
				Disc {
					radius = radius * 0.52, sides = 5, at = {0, 0, radius * 0.55}, turn = {-14, 0, 0},
					[color:sub(1, 1) == '#' and 'color' or 'slot'] = color, tone = 0.6,
				},
			}
		end),
		Disc { radius = radius * 0.32, sides = 5, at = {0, 0.015, 0}, slot = heart or 'petal2', tone = 0.2 },
	}
end
Plants.Bloom = Bloom

function Plants.Roses(seed)
	local chance, slot = Chance(seed), s.Nth({'petal', 'petal3', 'petal2'}, seed)
	return Shrub(seed + 4, s.Times(13, function(i)
		return Group {
			at = {0, 0.27, 0}, turn = {chance(5, 75), i * 137.5, 0},
			Group { at = {0, 0.64, 0}, Bloom(slot, 0.1, 'petal3') },
		}
	end))
end

function Plants.Hedge(seed)
	local chance = Chance(seed)
	return {
		coarse = 0.35,
		s.Block({2, 2, 0.9}, {0, 0, 0}),
		Box {
			size = {2.25, 1.05, 0.85}, at = {0, 0.42, 0}, round = 0.3, fineness = 0.4, stray = 0.07, seed = seed,
			slot = 'hedge', tone = {0, 0.65},
		},
		s.Times(96, function(i)
			local lean = chance(-115, 115)
			return Group {
				at = {i / 48 - 1, 0.52, 0}, turn = {lean, 0, 0},
				Leaf {
					length = 0.27, width = 0.19, segments = 2, fold = 0, at = {0, 0.45, 0}, turn = {60, i * 137, 0},
					slot = 'hedge',
					tone = 0.85 - math.abs(lean) / 200 + chance(-0.15, 0.15),
					sway = 0.12,
				},
			}
		end),
	}
end

function Plants.Bramble(seed)
	local chance = Chance(seed)
	return {
		coarse = 0.4,
		s.Pillar(0.9, 1.5),
		Group {
			sway = 0.2,
			Group { shade = 0.85, Foliage('hedge', {2.1, 1.3, 2.1}, {0, 0.2, 0}, {0, 0.55}, seed, 60) },
			s.Times(6, function(i)
				return s.At({0, 0, 0}, i * 61, {
					s.Rod({{0, 0.5, 0.2}, {0.1, chance(1, 1.25), 0.7}, {0.3, 0.35, 1.35}}, 0.022, '#7A4A4A'),
					s.Ball(0.06, {0.12, 0.82, 0.6}, '#4A3358'),
					Leaf {
						length = 0.28, width = 0.2, segments = 2, fold = 0, at = {0.1, 1, 0.7}, turn = {70, 60, 0},
						slot = 'hedge', tone = 0.7,
					},
				})
			end),
		},
	}
end

-- A few wild flowers of one slot's colour.
function Plants.Flowers(seed)
	local slot = s.Nth({'petal3', 'petal', 'petal2'}, seed)
	local heart = slot == 'petal2' and 'petal3' or 'petal2'
	local function Grown(bloom)
		local chance = Chance(seed)
		return s.Times(3, function(i)
			local height = chance(0.14, 0.3)
			return Group { at = Around(i * 120, 0.13, 0), turn = {chance(-12, 12), i * 120, chance(-12, 12)}, sway = 0.16,
				Blade { length = height, width = 0.025, bend = 0, segments = 1, slot = 'stem' },
				Leaf { length = 0.17, width = 0.07, segments = 2, fold = 0, turn = {50, 40, 0}, slot = 'stem' },
				Group { at = {0, height, 0}, bloom } }
		end)
	end
	-- From afar, five petals are one round spot.
	local spot = {
		Disc { radius = 0.062, sides = 5, slot = slot, tone = 0.6 },
		Disc { radius = 0.025, sides = 3, at = {0, 0.015, 0}, slot = heart, tone = 0.2 },
	}
	return { passable = true, coarse = { from = 28, Grown(spot) }, Grown(Bloom(slot, 0.062, heart)) }
end

-- Tall spikes, for cottage walls.
function Plants.Lupins(seed)
	local chance, slot = Chance(seed), s.Nth({'petal', 'petal2', 'petal3'}, seed)
	return {
		passable = true,
		s.Times(5, function(i)
			local height = chance(0.3, 0.6)
			return Group {
				at = Around(i * 137, 0.05 + i * 0.04, 0), turn = {chance(0, 10), i * 137, 0}, sway = 0.35,
				s.Rod({{0, 0, 0}, {0, height, 0}}, 0.012, 'stem'),
				s.Turned({{0, 0}, {0.06, 0.04}, {0.04, 0.18}, {0, 0.32}}, {0, height, 0}, slot, { sides = 6 }),
				s.Pair(function(side)
					return Leaf {
						length = 0.3, width = 0.13, segments = 2, fold = 0, turn = {40, side * 70, 0}, slot = 'stem',
					}
				end),
			}
		end),
	}
end

function Plants.Fern(seed)
	local chance = Chance(seed)
	return {
		passable = true,
		s.Times(7, function(i)
			return Leaf {
				length = chance(0.45, 0.65), width = 0.16, bend = 80, segments = 3, fold = 0, turn = {18, i * 51.4, 0},
				slot = 'stem', tone = {0, 0.7}, sway = 0.25,
			}
		end),
	}
end

function Plants.Clover(seed)
	local function Leaves(sides)
		local chance = Chance(seed)
		return s.Times(9, function(i)
			return Disc {
				radius = chance(0.045, 0.075), sides = sides,
				at = Around(i * 137.5, i * 0.028, chance(0.03, 0.07)),
				turn = {chance(-15, 15), i * 50, 0}, slot = 'stem', tone = chance(0.2, 0.7),
			}
		end)
	end
	return { passable = true, coarse = { from = 28, Leaves(3) }, Leaves(5) }
end

function Plants.Reeds(seed)
	local chance = Chance(seed)
	return {
		passable = true,
		s.Times(9, function(i)
			return Blade {
				length = chance(0.6, 1.05), width = 0.06, at = Around(i * 137, 0.12, -0.05),
				turn = {chance(2, 14), i * 137, 0}, slot = 'reed', sway = 0.6,
			}
		end),
		s.Times(2, function(i)
			return Group {
				at = Around(i * 170, 0.08, 0), turn = {5, i * 170, 0}, sway = 0.6,
				s.Rod({{0, 0, 0}, {0, 0.9 + i * 0.1, 0}}, 0.01, 'reed'),
				s.Post(0.03, 0.17, {0, 0.68 + i * 0.1, 0}, c.Leather, { sides = 5 }),
			}
		end),
	}
end

function Plants.Marram(seed)
	local chance = Chance(seed)
	return {
		passable = true,
		s.Times(9, function(i)
			return Blade {
				length = chance(0.3, 0.55), width = 0.035, bend = 50, at = Around(i * 137, 0.06, 0),
				turn = {chance(5, 25), i * 137, 0}, slot = 'reed', tone = {0.3, 1}, sway = 0.4,
			}
		end),
	}
end

function Plants.Lilies(seed)
	local chance = Chance(seed)
	return {
		passable = true,
		s.Times(4, function(i)
			local r = chance(0.18, 0.33)
			return s.Turned({{r, 0.015}, {0, 0.02}}, Around(i * 137, i * 0.2, i * 0.002), 'stem', {
				arc = {i * 80 + 18, i * 80 + 342}, tone = chance(0.3, 0.9),
			})
		end),
		s.Times(8, function(i)
			return Leaf {
				length = 0.15, width = 0.08, segments = 2, bend = -25, at = {0.14, 0.03, -0.14},
				turn = {i % 2 * 25 + 35, i * 45, 0}, slot = 'petal', tone = {1, 0.5}, sway = 0.05,
			}
		end),
	}
end

function Plants.Stump()
	return {
		blot = 0.8,
		s.Post(0.36, 0.42, {0, 0, 0}, c.WoodDark, { top = 0.29, topColor = c.Bark, stray = 0.03, solid = true }),
		s.Post(0.25, 0.02, {0, 0.42, 0}, c.WoodLight),
		s.Times(3, function(i)
			return s.At(Around(20 + i * 22, 0.45, 0), 0, {
				s.Post(0.025, 0.08 + i * 0.02, {0, 0, 0}, c.White),
				s.Ball({0.15, 0.08, 0.15}, {0, 0.1 + i * 0.02, 0}, c.Red),
			})
		end),
	}
end

function Plants.Log()
	return {
		s.Block({2, 1, 0.5}, {0, 0, 0}),
		s.Post(0.25, 2, {-1, 0.2, 0}, c.WoodDark, { turn = {0, 0, -90}, topColor = c.Bark, stray = 0.02 }),
		s.Post(0.2, 2.04, {-1.02, 0.2, 0}, c.WoodLight, { turn = {0, 0, -90} }),
		s.Ball({0.8, 0.14, 0.36}, {0.3, 0.42, 0}, 'hedge', { puff = 0.03, puffSize = 0.12 }),
		s.At({-0.5, 0, 0.35}, 0, Plants.Fern(2), 0.8),
	}
end

return Plants

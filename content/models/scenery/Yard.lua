-- What stands about in yards and gardens. Every function takes a seed and gives shapes that face +z.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Plants = Include 'models/scenery/Plants'
local Yard = {}

function Yard.Barrel(kind)
	return {
		blot = 0.65,
		s.Pillar(0.36, 1),
		s.Turned({{0.27, 0}, {0.34, 0.22}, {0.355, 0.42}, {0.34, 0.62}, {0.28, 0.82}, {0.24, 0.82}, {0.24, 0.76}}, {0, 0, 0},
			c.WoodDark, { topColor = c.Wood }),
		s.Post(0.25, 0.02, {0, 0.75, 0}, kind == 2 and c.WaterDeep or c.WoodLight, { shine = kind == 2 and 0.8 or 0 }),
		s.Pair(function(side) return s.Turned({{0.346, -0.03}, {0.346, 0.03}}, {0, 0.42 + side * 0.22, 0}, c.Iron) end),
	}
end

local wares = {c.Tomato, c.Cabbage, c.Carrot, c.Turnip, c.Yellow}

-- The first is shut; the others are open and full of something.
function Yard.Crate(kind)
	local height = kind == 1 and 0.55 or 0.3
	return {
		blot = 0.65,
		s.Block({0.7, 1, 0.55}, {0, 0, 0}),
		s.Box({0.64, height - 0.04, 0.48}, {0, 0, 0}, c.WoodDark),
		s.Times(kind == 1 and 3 or 2, function(i)
			return s.Box({0.68, 0.13, 0.52}, {0, (i - 1) * (kind == 1 and 0.2 or 0.16) + 0.01, 0}, c.Wood,
				{ topColor = c.WoodLight })
		end),
		s.Pair(function(x)
			return s.Pair(function(z) return s.Box({0.07, height + 0.03, 0.07}, {x * 0.32, 0, z * 0.24}, c.Wood) end)
		end),
		kind > 1 and s.Times(6, function(i)
			return s.Ball(0.105, {(i % 3 - 1) * 0.19, 0.32, i > 3 and 0.1 or -0.1}, s.Nth(wares, kind - 1))
		end) or {},
	}
end

function Yard.Sack(kind)
	return {
		blot = 0.5,
		s.Pillar(0.26, 1),
		s.Ball({0.55, 0.62, 0.48}, {0, 0.26, 0}, '#C2A877', { topColor = c.Sand, stray = 0.025, seed = kind }),
		kind == 1 and {
			s.Turned({{0.1, 0}, {0.06, 0.06}, {0.13, 0.17}, {0, 0.14}}, {0, 0.52, 0}, c.Sand),
			s.Post(0.075, 0.03, {0, 0.56, 0}, c.Leather),
		} or {
			s.Turned({{0.2, 0}, {0.26, 0.05}, {0.22, 0.1}}, {0, 0.46, 0}, c.Sand),
			s.Ball({0.42, 0.2, 0.42}, {0, 0.54, 0}, s.Nth({c.Wheat, c.Rust, c.Cabbage}, kind - 1)),
		},
	}
end

function Yard.Pot(seed)
	return {
		blot = 0.45,
		s.Pillar(0.24, 1),
		s.Turned({{0.15, 0}, {0.21, 0.26}, {0.245, 0.26}, {0.245, 0.34}, {0.2, 0.34}, {0, 0.3}}, {0, 0, 0}, c.RoofRedDark,
			{ topColor = '#DD8A63' }),
		Group {
			at = {0, 0.3, 0}, sway = 0.15,
			s.Ball({0.46, 0.32, 0.46}, {0, 0.12, 0}, 'hedge', { puff = 0.04, puffSize = 0.12 }),
			s.Times(6, function(i)
				return Group {
					at = {0, 0.06, 0}, turn = {i * 10, i * 137, 0},
					Group { at = {0, 0.27, 0}, Plants.Bloom(s.Nth({'petal', 'petal2', 'petal3'}, seed), 0.075) },
				}
			end),
		},
	}
end

function Yard.Bucket()
	return {
		passable = true,
		s.Turned({{0.13, 0}, {0.18, 0.3}, {0.16, 0.3}, {0.155, 0.24}}, {0, 0, 0}, c.Iron, { topColor = c.Steel }),
		s.Post(0.155, 0.01, {0, 0.23, 0}, c.Water),
		s.Rod({{-0.17, 0.28, 0}, {0, 0.44, 0.06}, {0.17, 0.28, 0}}, 0.01, c.Iron),
	}
end

function Yard.Fence(seed)
	return {
		s.Block({2, 2, 0.2}, {0, 0, 0}),
		s.Pair(function(side)
			return s.Soft({0.14, 0.95, 0.14}, {side * 0.94, -0.05, 0}, c.WoodDark,
				{ topColor = c.WoodLight, stray = 0.015, seed = side })
		end),
		s.Box({2, 0.12, 0.05}, {0, 0.62, 0.08}, c.WoodLight, { turn = {0, 0, 1.2} }),
		s.Box({2, 0.12, 0.05}, {0, 0.3, 0.08}, c.Wood, { turn = {0, 0, -1} }),
	}
end

function Yard.Rails()
	return {
		s.Block({2, 2, 0.2}, {0, 0, 0}),
		s.Pair(function(side)
			return s.Soft({0.13, 1.05, 0.13}, {side * 0.95, -0.05, 0}, c.PaperShade, { topColor = c.White })
		end),
		s.Times(2, function(i) return s.Box({2, 0.11, 0.05}, {0, 0.05 + i * 0.36, 0.07}, c.White) end),
	}
end

function Yard.Pickets()
	return {
		s.Block({2, 2, 0.15}, {0, 0, 0}),
		s.Times(2, function(i) return s.Box({2, 0.06, 0.04}, {0, i * 0.25 - 0.1, -0.03}, c.PaperEdge) end),
		s.Times(9, function(i)
			return s.Cut({{-0.06, 0}, {0.06, 0}, {0.06, 0.55}, {0, 0.65}, {-0.06, 0.55}}, 0.03,
				{i * 0.222 - 1.11, i % 2 * -0.04, 0}, c.PaperShade, { topColor = c.White })
		end),
	}
end

function Yard.Bale()
	return {
		blot = 0.8,
		s.Soft({1, 0.5, 0.6}, {0, 0, 0}, '#C9A24F', {
			topColor = '#EBCD7C', round = 0.09, fineness = 0.2, stray = 0.025, strayScale = 0.12, solid = true,
		}),
		s.Pair(function(side) return s.Box({0.03, 0.525, 0.635}, {side * 0.24, 0, 0}, c.Leather) end),
	}
end

function Yard.Rick(seed)
	return {
		blot = 1.9, crown = {2.4, 3},
		s.Pillar(1.15, 2),
		s.Rod({{0, 2, 0}, {0.04, 2.7, 0}}, 0.04, c.WoodDark),
		s.Turned({{1, 0}, {1.15, 0.5}, {1.15, 1}}, {0, 0, 0}, '#B8914A', {
			topColor = c.RoofStraw, sides = 18, stray = 0.05, strayScale = 0.15, seed = seed,
		}),
		s.Times(3, function(i)
			local r = 1.7 - i * 0.38
			return s.Turned({{r - 0.25, 0}, {r, 0.02}, {r * 0.7, 0.42}, {0, 0.85}}, {0, 0.5 + i * 0.36, 0}, '#CBA453',
				{ topColor = '#EED283', sides = 22, stray = 0.06, strayScale = 0.13, seed = i })
		end),
	}
end

function Yard.Wheel(radius)
	return Group {
		turn = {90, 0, 0},
		s.Turned({{radius - 0.07, -0.04}, {radius, -0.04}, {radius, 0.04}, {radius - 0.07, 0.04}, {radius - 0.07, -0.04}},
			{0, 0, 0}, c.WoodDark, { sides = 16 }),
		s.Post(0.07, 0.14, {0, -0.07, 0}, c.Iron),
		s.Times(4, function(i)
			return s.Box({radius * 2 - 0.1, 0.04, 0.04}, {0, -0.02, 0}, c.WoodLight, { turn = {0, i * 45, 0} })
		end),
	}
end

function Yard.Cart(kind)
	return {
		blot = 1.5,
		s.Block({2, 1.2, 1.4}, {0, 0, 0}),
		s.Pair(function(side) return s.At({0, 0.48, side * 0.64}, 0, Yard.Wheel(0.48)) end),
		Group {
			at = {0, 0.55, 0}, turn = {0, 0, -11},
			s.Box({1.8, 0.07, 1.1}, {0, 0, 0}, c.Wood),
			s.Pair(function(side)
				return {
					s.Box({1.8, 0.3, 0.05}, {0, 0.1, side * 0.54}, c.Door),
					s.Box({0.05, 0.3, 1.1}, {side * 0.88, 0.1, 0}, c.Door),
					s.Rod({{0.6, 0, side * 0.4}, {2.3, -0.04, side * 0.35}}, 0.04, c.WoodDark),
				}
			end),
			kind == 1 and s.Ball({1.6, 0.9, 1}, {0, 0.35, 0}, c.RoofStraw,
				{ topColor = '#EED283', puff = 0.08, puffSize = 0.16 }) or s.Times(5, function(i)
				return s.Ball({0.5, 0.4, 0.5}, {i * 0.3 - 0.9, 0.3, (i % 2 - 0.5) * 0.45}, c.Pumpkin, { topColor = c.Amber })
			end),
		},
	}
end

function Yard.Barrow()
	return {
		blot = 0.8,
		s.Block({1.2, 1, 0.6}, {0, 0, 0}),
		s.At({0.55, 0.2, 0}, 0, Yard.Wheel(0.2)),
		s.Cut({{-0.3, 0}, {0.25, 0}, {0.5, 0.28}, {-0.42, 0.28}}, 0.55, {0, 0.28, 0}, c.ClothGreen),
		s.Ball({0.75, 0.2, 0.46}, {0.02, 0.56, 0}, c.SoilDark, { puff = 0.03, puffSize = 0.1 }),
		s.Pair(function(side)
			return {
				s.Rod({{0.55, 0.2, side * 0.08}, {-0.95, 0.45, side * 0.28}}, 0.025, c.Wood),
				s.Rod({{-0.3, 0.32, side * 0.2}, {-0.34, 0, side * 0.22}}, 0.025, c.Wood),
			}
		end),
	}
end

function Yard.Trough()
	return {
		blot = 1,
		s.Soft({1.5, 0.42, 0.55}, {0, 0, 0}, c.StoneDark, { topColor = c.StoneWarm, solid = true }),
		s.Box({1.3, 0.02, 0.37}, {0, 0.41, 0}, c.WaterDeep, { shine = 0.9 }),
	}
end

function Yard.Woodpile(seed)
	local chance = Chance(seed)
	return { blot = 1, s.Block({1.5, 1, 0.6}, {0, 0, 0}), s.Times(3, function(row)
		return s.Times(7 - row, function(i)
			local at = {(i - (8 - row) / 2) * 0.25, row * 0.21 - 0.09, chance(-0.33, -0.26)}
			return { s.Plate(0.125, 0.58, at, c.Bark, { sides = 7 }), s.Plate(0.095, 0.595, at, c.WoodLight, { sides = 7 }) }
		end)
	end) }
end

function Yard.Planks()
	return {
		blot = 1.3,
		s.Block({2.4, 1, 0.8}, {0, 0, 0}),
		s.Pair(function(side) return s.Box({0.12, 0.1, 0.9}, {side * 0.8, 0, 0}, c.WoodDark) end),
		s.Times(10, function(i)
			return s.Box({2.3, 0.07, 0.23}, {i * 7 % 5 * 0.05, 0.1 + (i - 1) // 3 * 0.08, (i % 3 - 1) * 0.26},
				s.Nth({c.WoodLight, '#E0BA85', c.Wood}, i * 2 + i // 3))
		end),
	}
end

function Yard.Hive()
	return {
		blot = 0.6,
		s.Pillar(0.35, 1),
		s.Post(0.3, 0.35, {0, 0, 0}, c.Bark),
		s.Times(5, function(i)
			return s.Ball({0.68 - i * i * 0.018, 0.16, 0.68 - i * i * 0.018}, {0, 0.31 + i * 0.1, 0}, '#C9A24F',
				{ topColor = '#EBCD7C' })
		end),
		s.Plate(0.05, 0.03, {0, 0.43, 0.31}, c.HairDark),
	}
end

function Yard.Scarecrow()
	return {
		blot = 0.5,
		s.Pillar(0.15, 1),
		s.Rod({{0, 0, 0}, {0, 1.4, 0}}, 0.035, c.WoodDark),
		s.Rod({{-0.7, 1.12, 0}, {0.7, 1.18, 0}}, 0.03, c.RoofStraw),
		s.Rod({{-0.48, 1.13, 0}, {0.48, 1.17, 0}}, 0.08, c.ClothBlue),
		Group { at = {0, 1.22, 0}, sway = 0.25, s.Post(0.25, 0.62, {0, -0.62, 0}, c.ClothBlue, { top = 0.15 }) },
		s.Box({0.12, 0.12, 0.02}, {0.06, 0.75, 0.22}, c.Red),
		s.Ball(0.19, {0, 1.42, 0}, c.Sand),
		s.Pair(function(side) return s.Ball(0.025, {side * 0.07, 1.44, 0.17}, c.Eye) end),
		s.Turned({{0, 0}, {0.36, 0}, {0.17, 0.06}, {0.12, 0.2}, {0, 0.22}}, {0, 1.54, 0}, c.RoofStraw, { turn = {-10, 0, 8} }),
	}
end

-- A cloth that hangs from its upper edge and blows about, the more the lower.
function Yard.Cloth(width, length, at, color)
	return Group {
		at = at, sway = 0.7,
		s.Times(3, function(i) return s.Box({width, length / 3 + 0.02, 0.02}, {0, -length * i / 3, 0}, color) end),
	}
end

function Yard.Washing(seed)
	local colors = {c.White, c.ClothRed, c.ClothCream, c.ClothBlue, c.ClothYellow, c.Pink}
	return {
		s.Pair(function(side) return s.Post(0.05, 1.8, {side * 1.7, 0, 0}, c.Wood, { solid = true }) end),
		s.Rod({{-1.7, 1.72, 0}, {0, 1.58, 0}, {1.7, 1.72, 0}}, 0.012, c.Sand),
		s.Times(4, function(i)
			return Yard.Cloth(0.45 + i % 2 * 0.18, 0.5 + i * 7 % 3 * 0.14,
				{i * 0.72 - 1.8, 1.58 + (i - 2.5) ^ 2 * 0.025, 0}, s.Nth(colors, i + seed))
		end),
	}
end

function Yard.BirdTable()
	return {
		blot = 0.5,
		s.Post(0.05, 1.1, {0, 0, 0}, c.WoodDark, { solid = true }),
		s.Box({0.5, 0.04, 0.42}, {0, 1.1, 0}, c.Wood),
		s.Cut({{-0.14, 0}, {0.14, 0}, {0.14, 0.2}, {0, 0.32}, {-0.14, 0.2}}, 0.24, {0, 1.14, 0}, c.Plaster),
		s.Plate(0.045, 0.01, {0, 1.3, 0.12}, c.HairDark),
		s.Pair(function(side)
			return s.Box({0.28, 0.03, 0.34}, {side * 0.1, 1.39, 0}, c.RoofRed, { turn = {0, 0, -side * 40} })
		end),
		s.Ball({0.13, 0.1, 0.09}, {0.19, 1.19, 0.15}, c.Blue),
		s.Ball(0.035, {0.14, 1.25, 0.15}, c.Blue),
	}
end

function Yard.Hen(kind)
	local feathers = s.Nth({c.White, c.Rust, c.Wheat}, kind)
	return {
		passable = true,
		Group {
			outdoors = false, -- it shakes the snow off
			s.Ball({0.3, 0.28, 0.4}, {0, 0.15, 0}, feathers),
			s.Ball(0.09, {0, 0.34, 0.13}, feathers),
			s.Ball({0.06, 0.22, 0.16}, {0, 0.28, -0.19}, feathers),
			s.Ball({0.03, 0.08, 0.1}, {0, 0.44, 0.13}, c.Red),
			s.Plate(0.025, 0.06, {0, 0.33, 0.2}, c.Amber, { top = 0.004 }),
			s.Pair(function(side) return s.Ball(0.013, {side * 0.06, 0.36, 0.19}, c.Eye) end),
		},
	}
end

-- Three plants in their soil, with fewer faces if they are far away.
local function Planted(kind, isFar)
	local detail = isFar and 2 or 3
	local grown = {
		function(i)
			return {
				s.Ball(0.17, {0, 0.17, 0}, c.Cabbage, { detail = detail }),
				s.Times(5, function(k)
					return Leaf {
						length = 0.32, width = 0.26, segments = 2, fold = 0, turn = {35, k * 72 + i * 30, 0},
						at = {0, 0.06, 0}, color = c.LeafDark, topColor = c.LeafLight,
					}
				end),
			}
		end,
		function(i)
			return s.Times(7, function(k)
				return Group {
					turn = {k * 2.5, k * 137 + i * 40, 0}, sway = 0.5,
					Blade { length = 0.6, width = 0.03, bend = 0, segments = 1, slot = 'reed' },
					isFar and Blade {
						length = 0.2, width = 0.06, bend = 0, segments = 1, at = {0, 0.53, 0}, slot = 'ripe2', tone = 1,
					} or s.Ball({0.055, 0.22, 0.055}, {0, 0.62, 0}, 'ripe2', { detail = 1 }),
				}
			end)
		end,
		function(i)
			return Group {
				sway = 0.4,
				s.Rod({{0, 0, 0}, {0, 1, 0}}, 0.02, 'stem'),
				s.Times(3, function(k)
					return Leaf {
						length = 0.3, width = 0.2, segments = 2, at = {0, k * 0.22, 0}, turn = {50, k * 137, 0},
						slot = 'stem',
					}
				end),
				Group {
					at = {0, 1.02, 0.03}, turn = {50, 0, 0},
					Plants.Bloom('ripe2', 0.2),
					s.Post(0.085, 0.04, {0, 0, 0}, 'ripe', { shade = 0.35 }),
				},
			}
		end,
		function(i)
			return {
				s.Ball({0.4, 0.3, 0.4}, {0, 0.16, 0}, 'ripe', { detail = detail }),
				s.Post(0.025, 0.08, {0, 0.29, 0}, 'stem'),
				Leaf { length = 0.35, width = 0.3, segments = 2, at = {0.1, 0.08, 0.1}, turn = {60, i * 80, 0}, slot = 'stem' },
			}
		end,
	}
	return {
		-- Its top is one face. Points between the plants would lie in their shade, where snow melts even in a winter
		-- that hides the plants.
		s.Soft({2.05, 0.2, 0.6}, {0, -0.1, 0}, c.SoilDark,
			{ topColor = c.Soil, round = isFar and 0 or 0.1, fineness = 3 }),
		s.Times(3, function(i) return s.At({i * 0.667 - 1.33, 0.04, 0}, 0, grown[kind](i)) end),
	}
end

-- 2 m of a row that is tended to perfection: cabbages, wheat, sunflowers or pumpkins.
function Yard.Row(kind)
	return { passable = true, coarse = { from = 28, Planted(kind, true) }, Planted(kind) }
end

function Yard.Mailbox()
	return {
		blot = 0.5,
		s.Pillar(0.25, 1.4),
		s.Soft({0.11, 0.9, 0.11}, {0, 0, 0}, c.WoodDark),
		s.Soft({0.38, 0.36, 0.52}, {0, 0.85, 0}, c.RoofRedDark, { topColor = c.RoofRed, round = 0.12 }),
		s.Box({0.2, 0.035, 0.02}, {0, 1.05, 0.26}, c.HairDark),
		s.Ball(0.025, {0, 0.96, 0.27}, c.Brass),
		-- Its flag is down: a balloon tells of post.
		s.Rod({{0.2, 1, 0.1}, {0.2, 1, -0.26}}, 0.012, c.Iron),
		s.Box({0.015, 0.15, 0.1}, {0.2, 1.01, -0.2}, c.Yellow),
	}
end

function Yard.ShippingBox()
	return {
		blot = 1.2,
		s.Block({1.4, 1.2, 0.9}, {0, 0, 0}),
		s.Box({1.26, 0.66, 0.76}, {0, 0, 0}, c.WoodDark),
		s.Times(3, function(i)
			return s.Soft({1.32, 0.2, 0.82}, {0, i * 0.22 - 0.2, 0}, c.Wood, { topColor = c.WoodLight })
		end),
		s.Pair(function(side)
			return {
				s.Box({0.1, 0.7, 0.86}, {side * 0.6, 0, 0}, c.WoodDark),
				s.Box({0.07, 0.02, 0.7}, {side * 0.4, 0.82, -0.08}, c.Iron, { turn = {8, 0, 0} }),
			}
		end),
		s.Soft({1.44, 0.1, 0.96}, {0, 0.71, 0}, c.RoofRedDark, { topColor = c.RoofRed, turn = {8, 0, 0} }),
		s.Plate(0.15, 0.02, {0, 0.36, 0.41}, c.Paper),
		s.Ball({0.15, 0.15, 0.04}, {0, 0.34, 0.43}, c.TurnipTop),
		s.Ball({0.06, 0.1, 0.03}, {0, 0.44, 0.43}, c.Leaf),
	}
end

-- Its bell hangs in the pasture's script: village/barn/Pasture.lua.
function Yard.Bell()
	return {
		blot = 0.5,
		s.Soft({0.14, 1.9, 0.14}, {0, 0, 0}, c.WoodDark, { topColor = c.Wood, solid = true }),
		s.Soft({0.65, 0.1, 0.1}, {0.25, 1.72, 0}, c.Wood),
	}
end

return Yard

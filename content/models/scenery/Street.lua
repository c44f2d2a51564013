-- What the village has put up for everybody. Every function takes a seed and gives shapes that face +z.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Yard = Include 'models/scenery/Yard'
local Street = {}

local glass = 'Assets/materials/Window.lua'
local bright = {c.Red, c.Yellow, c.Blue, c.White, c.ClothGreen}

-- A lantern that stands on its place and lights up at dusk.
function Street.Lantern()
	return {
		passable = true,
		s.Post(0.1, 0.03, {0, 0, 0}, c.HairDark, { sides = 6 }),
		s.Post(0.075, 0.2, {0, 0.03, 0}, c.Window, { top = 0.105, material = glass }),
		s.Post(0.15, 0.11, {0, 0.23, 0}, c.HairDark, { top = 0.02, sides = 6 }),
		s.Ball(0.025, {0, 0.36, 0}, c.Brass),
	}
end

-- The light in the air round a lantern.
function Street.Halo(at, radius)
	return Object 'Halo' {
		position = at, BillBoard {},
		MeshRenderer { castsShadow = false, mesh = Shapes {
			floats = true,
			Disc { radius = radius, turn = {90, 0, 0}, color = '#FFFFFF', material = 'Assets/materials/LampGlow.lua' },
		} },
	}
end
function Street.Glow(at, radius) return Copy 'Assets/models/LampGlow.lua' { position = at, scale = {radius, 1, radius} } end

function Street.LampPost()
	return {
		blot = 0.5,
		s.Pillar(0.14, 2),
		s.Turned({{0.15, 0}, {0.13, 0.25}, {0.06, 0.4}, {0.04, 1.9}, {0.09, 1.96}, {0, 1.97}}, {0, 0, 0}, '#3F5A52',
			{ topColor = '#587E72', sides = 8 }),
		s.Rod({{-0.25, 1.75, 0}, {0.25, 1.75, 0}}, 0.018, '#3F5A52'),
		s.At({0, 1.95, 0}, 0, Street.Lantern(), 1.45),
		objects = function() return { Street.Glow({0, 0.04, 0}, 2.6), Street.Halo({0, 2.1, 0}, 0.85) } end,
	}
end

function Street.StoneLantern()
	return {
		blot = 0.7,
		s.Pillar(0.35, 1.5),
		s.Post(0.36, 0.14, {0, 0, 0}, c.StoneDark, { sides = 6 }),
		s.Post(0.15, 0.55, {0, 0.14, 0}, c.Stone, { top = 0.12 }),
		s.Post(0.2, 0.1, {0, 0.68, 0}, c.StoneWarm, { top = 0.32, sides = 6 }),
		s.Times(4, function(i) return s.At({0, 0.78, 0}, i * 90 + 45, s.Box({0.07, 0.28, 0.07}, {0, 0, 0.2}, c.Stone)) end),
		s.Turned({{0, 0}, {0.42, 0}, {0.4, 0.06}, {0.14, 0.22}, {0, 0.26}}, {0, 1.05, 0}, c.StoneDark,
			{ topColor = c.Stone, sides = 6 }),
		s.Ball(0.07, {0, 1.36, 0}, c.Gold),
	}
end

function Street.Bench(kind)
	local paint = s.Nth({c.Wood, c.Door, c.RoofBlue}, kind)
	return {
		blot = 1,
		s.Block({1.5, 1, 0.55}, {0, 0, 0}),
		s.Times(3, function(i) return s.Soft({1.5, 0.05, 0.14}, {0, 0.36, i * 0.16 - 0.28}, paint) end),
		s.Times(2, function(i) return s.Soft({1.5, 0.13, 0.04}, {0, 0.36 + i * 0.17, -0.22 - i * 0.03}, paint) end),
		s.Pair(function(side)
			return {
				s.Box({0.07, 0.36, 0.42}, {side * 0.6, 0, 0.02}, c.HairDark),
				s.Box({0.06, 0.5, 0.05}, {side * 0.6, 0.33, -0.3}, c.HairDark),
			}
		end),
	}
end

function Street.Signpost(seed)
	return {
		blot = 0.45,
		s.Soft({0.12, 1.6, 0.12}, {0, 0, 0}, c.WoodDark, { topColor = c.Wood, solid = true }),
		s.Post(0.11, 0.12, {0, 1.6, 0}, c.RoofRed, { top = 0.01 }),
		s.Times(3, function(i)
			return Group {
				at = {0, 1.58 - i * 0.23, 0.08}, turn = {0, 0, (i + seed) % 2 * 180 + i * 3 - 6},
				s.Cut({{-0.2, -0.08}, {0.5, -0.08}, {0.62, 0}, {0.5, 0.08}, {-0.2, 0.08}}, 0.04, {0, 0, 0},
					s.Nth({c.WoodLight, c.Plaster, '#A9C3B4'}, i + seed)),
				s.Box({0.3 + i * 0.04, 0.03, 0.05}, {0.17, -0.015, 0}, c.Ink),
			}
		end),
	}
end

-- Pennants on a string from one point to another.
function Street.Pennants(from, to, colors)
	local length = math.sqrt((to[1] - from[1]) ^ 2 + (to[3] - from[3]) ^ 2)
	local function At(t)
		return {
			from[1] + (to[1] - from[1]) * t,
			from[2] + (to[2] - from[2]) * t - t * (1 - t) * length * 0.3,
			from[3] + (to[3] - from[3]) * t,
		}
	end
	local count = math.floor(length / 0.36)
	return {
		s.Rod({At(0), At(0.25), At(0.5), At(0.75), At(1)}, 0.01, c.Sand),
		s.Times(count - 1, function(i)
			return Blade {
				length = 0.3, width = 0.24, segments = 1, bend = 0, at = At(i / count),
				turn = {180, -math.deg(math.atan(to[3] - from[3], to[1] - from[1])), 0},
				color = s.Nth(colors or bright, i), sway = 0.4,
			}
		end),
	}
end

function Street.Bunting()
	return {
		s.Pair(function(side)
			return {
				s.Post(0.05, 2.5, {side * 2.5, 0, 0}, c.White, { solid = true }),
				s.Ball(0.08, {side * 2.5, 2.55, 0}, c.Gold),
			}
		end),
		Street.Pennants({-2.5, 2.45, 0}, {2.5, 2.45, 0}),
	}
end

-- Stripes that slope down towards +z from the origin, with a scalloped hem.
function Street.Awning(width, reach, color, other)
	local count = math.floor(width / 0.36) // 2 * 2 + 1
	return s.Times(count, function(i)
		local x, stripe = (i - 0.5) / count * width - width / 2, i % 2 == 1 and color or other or c.White
		return {
			s.Box({width / count, 0.03, reach * 1.08}, {x, -reach * 0.2, reach / 2}, stripe, { turn = {22, 0, 0} }),
			Group {
				at = {x, -reach * 0.4 - 0.02, reach - 0.01}, sway = 0.12,
				s.Plate(width / count / 2, 0.02, {0, 0, 0}, stripe, { sides = 10, scale = {1, 1, 0.8} }),
			},
		}
	end)
end

function Street.Stall(kind)
	return {
		blot = 1.5, crown = {2.4, 2.7, 1.4},
		s.Block({2, 2, 1}, {0, 0, 0}),
		s.Box({1.9, 0.62, 0.8}, {0, 0, 0}, c.WoodDark, { topColor = c.Wood }),
		s.Soft({2.05, 0.06, 0.95}, {0, 0.62, 0}, c.WoodLight),
		s.Pair(function(x)
			return s.Pair(function(z) return s.Post(0.035, 1.95 - z * 0.12, {x * 0.95, 0, z * 0.3 - 0.15}, c.Wood) end)
		end),
		s.At({0, 2.15, -0.6}, 0, Street.Awning(2.2, 0.95, s.Nth({c.ClothRed, c.ClothGreen, c.ClothBlue}, kind))),
		s.Times(3, function(i) return s.At({i * 0.62 - 1.24, 0.68, 0.12}, 0, Yard.Crate(i + kind), 0.8) end),
	}
end

-- Its two shelves, at 0.55 and 0.8, are for the goods; the jar for the money has a bracket of its own.
function Street.HonestyStall()
	return {
		blot = 1.4,
		s.Block({2.2, 2, 0.9}, {0, 0, 0}),
		s.Pair(function(side) return s.Box({0.08, 1.85, 0.08}, {side * 1.04, 0, -0.42}, c.Door) end),
		s.Times(2, function(i)
			return {
				s.Soft({2.1, 0.05, 0.44}, {0, 0.25 + i * 0.25, 0.64 - i * 0.42}, c.WoodLight),
				s.Box({2, 0.25 + i * 0.25, 0.36}, {0, 0, 0.64 - i * 0.42}, c.Door),
			}
		end),
		s.Soft({2.4, 0.06, 0.6}, {0, 1.84, -0.4}, c.RoofStraw, { turn = {18, 0, 0} }),
		s.Box({2, 0.3, 0.03}, {0, 1.22, -0.42}, '#4A5550'),
		s.Box({0.9, 0.035, 0.04}, {0, 1.36, -0.42}, c.White),
		s.At({1.2, 0.5, 0.22}, 0, {
			s.Soft({0.32, 0.05, 0.28}, {0, 0, 0}, c.Wood),
			s.Post(0.085, 0.19, {0, 0.05, 0}, '#CFE8E2', { shine = 0.9 }),
			s.Post(0.095, 0.04, {0, 0.24, 0}, c.Red),
			s.Post(0.088, 0.05, {0, 0.06, 0}, c.Gold),
		}),
	}
end

function Street.Board()
	return {
		blot = 1.1,
		s.Block({1.9, 2, 0.35}, {0, 0, 0}),
		s.Pair(function(side) return s.Soft({0.13, 1.95, 0.13}, {side * 0.85, 0, 0}, c.WoodDark) end),
		s.Box({1.65, 1, 0.06}, {0, 0.65, 0}, '#B98A5B'),
		s.Pair(function(side)
			return s.Soft({2.15, 0.06, 0.4}, {0, 1.93, side * 0.15}, c.RoofRedDark,
				{ topColor = c.RoofRed, turn = {side * 30, 0, 0} })
		end),
		s.Times(6, function(i)
			return Group {
				at = {(i % 3 - 1) * 0.5 + i % 2 * 0.06, i > 3 and 0.72 or 1.18, 0.04},
				turn = {0, 0, i * 37 % 14 - 7},
				s.Box({0.3, 0.36, 0.01}, {0, 0, 0}, s.Nth({c.Paper, '#FBE9B0', c.Paper, c.BlossomLight}, i)),
				s.Ball(0.02, {0, 0.32, 0.01}, c.Red),
				s.Times(2, function(k) return s.Box({0.19, 0.018, 0.016}, {0, k * 0.08, 0}, c.InkSoft) end),
			}
		end),
	}
end

function Street.Sundial()
	return {
		blot = 1.4,
		s.Post(0.95, 0.12, {0, 0, 0}, c.StoneDark, { topColor = c.Stone, sides = 8 }),
		s.Pillar(0.6, 1.2),
		s.Turned({{0.42, 0.12}, {0.4, 0.22}, {0.2, 0.3}, {0.26, 0.5}, {0.16, 0.72}, {0.5, 0.84}, {0.5, 0.92}, {0, 0.92}},
			{0, 0, 0}, c.Stone, { topColor = c.StoneWarm }),
		s.Post(0.42, 0.02, {0, 0.92, 0}, c.Brass, { shine = 0.7 }),
		s.Cut({{-0.25, 0}, {0.25, 0}, {0.25, 0.36}}, 0.025, {0, 0.94, 0}, '#A87C30', { turn = {0, 70, 0} }),
		s.Times(12, function(i) return s.At({0, 0.94, 0}, i * 30, s.Box({0.02, 0.006, 0.09}, {0, 0, 0.34}, c.Ink)) end),
	}
end

-- A wheel of coloured stones in the paving, 7 m across: a star with seven points, and seven small ones in its ring.
function Street.PavingStar()
	local function Flat(points, height, color)
		return Group { turn = {-90, 0, 0}, s.Cut(points, height, {0, 0, 0}, color) }
	end
	local function Star(points, reach, inner)
		return s.Times(points * 2, function(i)
			local angle, radius = math.rad(i * 180 / points), i % 2 == 0 and reach or inner
			return {radius * math.sin(angle), radius * math.cos(angle)}
		end)
	end
	local function Ring(radius, count, size, colors)
		return s.Times(count, function(i)
			return s.At({0, 0, 0}, i * 360 / count,
				s.Box({size[1], 0.03, size[2]}, {0, -0.012, radius}, s.Nth(colors, i), { fineness = 0.5 }))
		end)
	end
	return {
		passable = true,
		Group {
			outdoors = false, -- it is swept of snow, as the paving is
			Ring(3.3, 42, {0.46, 0.3}, {'#B9826E', '#C9957C', '#AE7767'}),
			Ring(2.95, 42, {0.4, 0.26}, {'#E6D7BC', '#DCC9AA'}),
			Flat(Star(7, 2.6, 1.25), 0.026, '#8496AE'),
			Flat(Star(7, 1.9, 0.9), 0.042, '#E8D9B8'),
			s.Times(7, function(i)
				return s.At({0, 0, 0}, (i + 0.5) * 360 / 7,
					Group { at = {0, 0, 2.15}, Flat(Star(5, 0.34, 0.15), 0.055, '#E3B456') })
			end),
		},
	}
end

function Street.Table(kind)
	return {
		blot = 0.9,
		s.Pillar(0.5, 1),
		s.Post(0.05, 0.62, {0, 0, 0}, c.WoodDark),
		s.Post(0.25, 0.04, {0, 0, 0}, c.WoodDark),
		s.Turned({{0.56, 0.5}, {0.52, 0.66}, {0, 0.66}}, {0, 0, 0}, s.Nth({c.ClothRed, c.ClothCream, c.ClothGreen}, kind),
			{ sides = 16 }),
		s.Post(0.33, 0.01, {0, 0.66, 0}, c.White),
		s.Pair(function(side)
			return {
				s.At({side * 0.82, 0, 0}, -side * 90, Street.Chair()),
				s.Turned({{0.05, 0}, {0.11, 0.07}, {0.09, 0.07}, {0, 0.05}}, {side * 0.3, 0.67, 0.05}, c.Blue),
			}
		end),
		s.Post(0.035, 0.14, {0, 0.67, -0.1}, c.Water),
		s.Ball(0.055, {0, 0.86, -0.1}, c.Yellow),
	}
end

function Street.Chair()
	return {
		s.Block({0.4, 0.8, 0.4}, {0, 0, 0}),
		s.Soft({0.4, 0.05, 0.4}, {0, 0.34, 0}, c.WoodLight),
		s.Box({0.36, 0.16, 0.03}, {0, 0.6, -0.17}, c.Wood),
		s.Pair(function(side)
			return {
				s.Box({0.045, 0.34, 0.045}, {side * 0.16, 0, 0.16}, c.Wood),
				s.Box({0.045, 0.8, 0.045}, {side * 0.16, 0, -0.17}, c.Wood),
			}
		end),
	}
end

function Street.Planter(seed)
	local Plants = Include 'models/scenery/Plants'
	return {
		blot = 1.1,
		s.Soft({1.7, 0.34, 0.6}, {0, 0, 0}, c.StoneDark, { topColor = c.StoneWarm, solid = true }),
		s.Box({1.5, 0.02, 0.42}, {0, 0.335, 0}, c.SoilDark),
		s.Times(4, function(i)
			return {
				s.Ball({0.42, 0.26, 0.38}, {i * 0.38 - 0.95, 0.38, 0}, 'hedge'),
				s.At({i * 0.38 - 0.95, 0.36, 0}, i * 50, Plants.Flowers(i + seed), 1.35),
			}
		end),
	}
end

-- A slate on legs, with today's news in chalk.
function Street.Easel()
	return {
		blot = 0.5,
		s.Block({0.6, 1, 0.4}, {0, 0, 0}),
		s.Pair(function(side) return s.Box({0.58, 0.9, 0.04}, {0, 0, side * 0.13}, c.Wood, { turn = {-side * 15, 0, 0} }) end),
		Group {
			at = {0, 0.45, 0.15}, turn = {-15, 0, 0},
			s.Box({0.46, 0.62, 0.02}, {0, -0.25, 0}, '#46524E'),
			s.Times(3, function(i) return s.Box({0.38 - i * 0.06, 0.03, 0.03}, {0, 0.36 - i * 0.15, 0}, c.White) end),
		},
	}
end

function Street.Bottle(color, glow)
	return {
		s.Turned({{0, 0}, {0.07, 0}, {0.075, 0.16}, {0.028, 0.23}, {0.028, 0.3}}, {0, 0, 0}, color,
			{ sides = 7, shine = 0.9, glow = glow or 0.08 }),
		s.Post(0.024, 0.04, {0, 0.3, 0}, c.WoodLight),
	}
end

function Street.Shelter()
	return {
		crown = {3.6, 2.8, 1.6},
		s.Block({3.2, 2, 0.3}, {0, 0, -0.7}),
		s.Times(8, function(i)
			return s.Box({0.38, 1.95, 0.05}, {i * 0.39 - 1.75, 0, -0.7}, s.Nth({c.Door, '#7FA999'}, i))
		end),
		s.Pair(function(side) return s.Soft({0.13, 2.1, 0.13}, {side * 1.5, 0, 0.25}, c.White, { solid = true }) end),
		s.Soft({3.6, 0.1, 1.4}, {0, 2.05, -0.25}, c.RoofRedDark, { topColor = c.RoofRed, turn = {-7, 0, 0} }),
		s.At({0.3, 0, -0.25}, 0, Street.Bench(1)),
		s.Box({0.45, 0.6, 0.02}, {-1, 0.85, -0.66}, c.Paper),
		s.Times(4, function(i) return s.Box({0.3, 0.02, 0.03}, {-1, 0.86 + i * 0.11, -0.66}, c.InkSoft) end),
		s.Post(0.035, 2, {2.3, 0, 0.7}, c.Iron, { solid = true }),
		s.Plate(0.28, 0.04, {2.3, 2, 0.73}, c.Yellow),
		s.Box({0.34, 0.17, 0.02}, {2.3, 1.93, 0.78}, c.ClothGreen),
	}
end

function Street.Rug(kind)
	local colors = ({
		{c.ClothRed, c.ClothYellow, c.ClothBlue}, {c.ClothBlue, c.ClothCream, c.ClothRed},
		{c.ClothGreen, c.ClothCream, c.Amber}, {c.Violet, c.Gold, '#4A4468'},
	})[kind]
	return {
		passable = true,
		Group {
			outdoors = false, -- whoever lays it out keeps it clear of snow
			s.Times(4, function(i)
				return s.Box({2.3 - i * 0.3, 0.012 + i * 0.003, 1.7 - i * 0.3}, {0, 0, 0}, colors[i % 2 == 1 and 1 or 2])
			end),
			s.Times(3, function(i)
				return s.Box({0.22, 0.03, 0.22}, {i * 0.34 - 0.68, 0, 0}, colors[3], { turn = {0, 45, 0} })
			end),
		},
	}
end

function Street.MineCart()
	return {
		blot = 1,
		s.Block({1.3, 1.2, 0.9}, {0, 0, 0}),
		s.Cut({{-0.48, 0}, {0.48, 0}, {0.62, 0.52}, {-0.62, 0.52}}, 0.75, {0, 0.2, 0}, '#5F666C',
			{ topColor = c.Iron, round = 0.03 }),
		s.Pair(function(x)
			return s.Pair(function(z) return s.Plate(0.17, 0.06, {x * 0.33, 0.17, z * 0.4 - 0.03}, c.HairDark) end)
		end),
		s.Times(6, function(i)
			return s.Ball(0.19, {(i % 3 - 1) * 0.33, 0.74, i > 3 and 0.14 or -0.14}, i == 5 and c.Rust or c.StoneDark,
				{ detail = 2, turn = {i * 40, i * 70, 0} })
		end),
	}
end

function Street.Track()
	return {
		passable = true,
		s.Times(4, function(i) return s.Box({0.16, 0.035, 1.05}, {i * 0.5 - 1.25, 0, 0}, c.WoodDark) end),
		s.Pair(function(side) return s.Box({2, 0.04, 0.05}, {0, 0.03, side * 0.38}, c.Iron, { shine = 0.5 }) end),
	}
end

-- A reed screen, for bathers.
function Street.Screen()
	return {
		s.Block({2, 2, 0.2}, {0, 0, 0}),
		s.Times(16, function(i)
			return s.Post(0.06, 1.5 + i * 7 % 4 * 0.04, {i * 0.125 - 1.06, 0, 0}, '#BFA564',
				{ topColor = '#DFCB8C', sides = 5 })
		end),
		s.Times(2, function(i) return s.Box({2, 0.06, 0.16}, {0, i * 0.75 - 0.35, 0}, c.WoodDark) end),
	}
end

return Street

-- What makes the player's larger houses a home. Every function gives shapes that stand on the origin and face +z.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local comforts = {}

local rags = {c.ClothBlue, c.ClothCream, c.Rust, c.ClothCream, c.ClothGreen, c.ClothCream, c.ClothYellow}

-- Its stripes lie across x.
function comforts.RagRug(length, width, first)
	local stripes = length // 0.16
	return s.Times(stripes, function(i)
		return s.Box({length / stripes, 0.014, width - i % 2 * 0.04}, {(i - 0.5) * length / stripes - length / 2, 0, 0},
			s.Nth(rags, first + i))
	end)
end

-- Against a wall: cupboards with a basin, and a loaf on its board.
function comforts.Sink(length, color)
	return s.At({0, 0, 0.36}, 0, {
		f.Counter(length, color),
		s.Soft({0.62, 0.07, 0.5}, {0, 0.78, 0.02}, c.White, { shine = 0.6 }),
		s.Box({0.5, 0.01, 0.38}, {0, 0.845, 0.02}, c.Water, { shine = 0.8 }),
		s.Rod({{0, 0.8, -0.28}, {0, 1.08, -0.26}, {0, 1.1, -0.12}, {0, 1.02, -0.08}}, 0.022, c.Brass),
		s.Soft({0.42, 0.03, 0.3}, {length / 2 - 0.35, 0.8, 0.05}, c.Wood),
		s.Ball({0.3, 0.16, 0.18}, {length / 2 - 0.35, 0.89, 0.05}, '#D9A05B'),
		s.Times(3, function(i) return s.At({i * 0.19 - length / 2, 0.8, i % 2 * 0.16 - 0.14}, 0, f.Jar(i)) end),
		s.Box({0.26, 0.36, 0.02}, {0.1, 0.36, 0.38}, c.ClothRed),
	})
end

-- Copper pans and bunches of herbs on a rail, by its middle.
function comforts.Pans(count)
	return {
		s.Box({count * 0.34, 0.05, 0.05}, {0, 0, 0.04}, c.WoodDark),
		s.Times(count, function(i)
			local x, radius = (i - 0.5 - count / 2) * 0.33, 0.1 + i % 3 * 0.02
			if i % 2 == 0 then
				return s.Turned({{0, 0}, {0.09, 0.06}, {0.02, 0.3}, {0, 0.34}}, {x, -0.34, 0.1},
					s.Nth({c.LeafDark, c.Violet}, i // 2), { topColor = c.LeafLight, sides = 7 })
			end
			return {
				s.Box({0.03, 0.2, 0.02}, {x, -0.18, 0.07}, c.Iron),
				s.Plate(radius, 0.05, {x, -0.16 - radius, 0.04}, c.Rust, { shine = 0.7 }),
			}
		end),
	}
end

local function Clock()
	return { s.Soft({0.34, 0.36, 0.14}, {0, 0, 0}, c.Wood, { round = 0.06 }), s.Plate(0.12, 0.02, {0, 0.2, 0.065}, c.White) }
end

-- With a clock and candles on its mantelpiece. The clock's hands are an object of their own.
function comforts.Fireside()
	return {
		f.Hearth(),
		s.At({0, 1.14, 0.55}, 0, Clock()),
		s.Pair(function(x) return s.At({x * 0.75, 1.14, 0.5}, 0, f.Candle()) end),
		s.At({0.42, 1.14, 0.56}, 0, f.Bottle(2)),
		s.At({-0.42, 1.14, 0.56}, 0, f.Books(2)),
	}
end

function comforts.HandsOfClock(x, z)
	local function Hand(name, length)
		return Object(name) { MeshRenderer { mesh = Shapes { floats = true, s.Box({0.015, length, 0.01}, {0, 0, 0}, c.Ink) } } }
	end
	return Object 'Clock' {
		position = {x, 1.34, z + 0.64},
		Hand('Hours', 0.065), Hand('Minutes', 0.095),
		ClockAnimation { hourhands = {'Hours'}, minutehands = {'Minutes'} },
	}
end

function comforts.Logs()
	return {
		s.Turned({{0.18, 0}, {0.25, 0.34}, {0.21, 0.34}, {0, 0.28}}, {0, 0, 0}, c.RoofStraw, { solid = true }),
		s.Times(5, function(i)
			return s.At({0, 0, 0}, i * 72, s.Rod({{0, 0.2, 0.06}, {0, 0.48 + i % 2 * 0.08, 0.14}}, 0.055,
				s.Nth({c.Bark, c.BarkPale}, i)))
		end),
	}
end

function comforts.FloorLamp()
	return {
		s.Pillar(0.12, 1.4),
		s.Post(0.16, 0.04, {0, 0, 0}, c.WoodDark),
		s.Post(0.025, 1.2, {0, 0, 0}, c.WoodDark),
		s.Post(0.25, 0.32, {0, 1.15, 0}, c.Window, { top = 0.14, glow = 0.5 }),
	}
end

-- A bench for pulling boots on, with a pair below it and a hat on top.
function comforts.BootBench()
	return {
		s.Block({1.2, 0.5, 0.36}, {0, 0, 0}),
		s.Soft({1.2, 0.06, 0.36}, {0, 0.36, 0}, c.Wood, { topColor = c.WoodLight }),
		s.Pair(function(x)
			return {
				s.Box({0.07, 0.36, 0.3}, {x * 0.5, 0, 0}, c.WoodDark),
				s.Post(0.06, 0.26, {x * 0.09 - 0.15, 0, 0.06}, c.ClothGreen),
				s.Soft({0.12, 0.08, 0.22}, {x * 0.09 - 0.15, 0, 0.12}, c.ClothGreen),
			}
		end),
		s.Turned({{0, 0}, {0.22, 0}, {0.12, 0.03}, {0.1, 0.11}, {0, 0.13}}, {0.28, 0.42, 0}, c.RoofStraw),
		s.Post(0.122, 0.035, {0.28, 0.45, 0}, c.ClothRed),
	}
end

-- It looks along +x.
function comforts.RockingHorse()
	return {
		s.Pair(function(z)
			return {
				s.Rod({{-0.42, 0.14, z * 0.13}, {-0.2, 0.03, z * 0.13}, {0.2, 0.03, z * 0.13}, {0.42, 0.14, z * 0.13}}, 0.025,
					c.ClothRed),
				s.Pair(function(x) return s.Rod({{x * 0.24, 0.04, z * 0.13}, {x * 0.15, 0.34, z * 0.04}}, 0.028, c.WoodLight) end),
			}
		end),
		s.Ball({0.52, 0.22, 0.2}, {0, 0.38, 0}, c.WoodLight),
		s.Rod({{0.18, 0.4, 0}, {0.27, 0.62, 0}}, 0.06, c.WoodLight),
		s.Ball({0.25, 0.13, 0.12}, {0.33, 0.64, 0}, c.WoodLight),
		s.Rod({{0.12, 0.48, 0}, {0.22, 0.7, 0}}, 0.03, c.WoodDark),
		s.Rod({{-0.25, 0.42, 0}, {-0.35, 0.28, 0}}, 0.028, c.WoodDark),
		s.Soft({0.18, 0.05, 0.22}, {-0.02, 0.46, 0}, c.ClothBlue),
	}
end

function comforts.Bricks()
	return s.Times(4, function(i)
		return s.At(({{0, 0, 0}, {0.15, 0, 0.02}, {0.07, 0.13, 0.01}, {-0.2, 0, 0.2}})[i], i * 17, s.Soft({
			0.13, 0.13, 0.13,
		}, {0, 0, 0}, s.Nth({c.Red, c.Blue, c.Yellow, c.Leaf}, i)))
	end)
end

-- The Plough in gold, on a wall, by its middle.
function comforts.Stars()
	return s.Times(7, function(i)
		return s.Plate(0.07, 0.04, {(i - 4) * 0.3, ({0, 0.12, 0.15, 0.1, -0.1, -0.08, 0.16})[i], 0}, c.Gold,
			{ glow = 0.3, sides = 5 })
	end)
end

return comforts

-- What is put up for a festival, and taken down again.
local c, s = Include 'style/Palette', Include 'models/parts/Simple'
local Street, Yard, look = Include 'models/scenery/Street', Include 'models/scenery/Yard', Include 'effects/Looks'
local Fair = {}

local BRIGHT = { c.Red, c.Yellow, c.Blue, c.Pink, c.Leafy }

local function Round(i, count, radius, y)
	return {radius * math.sin(i * 2 * math.pi / count), y, radius * math.cos(i * 2 * math.pi / count)}
end
local function Leaves(count, length, y)
	return s.Times(count, function(i)
		return Leaf {
			length = length, width = length * 0.36, bend = 40, at = {0, y, 0}, turn = {14, i * 360 / count, 0},
			color = s.Nth({c.Leaf, c.LeafLight}, i),
		}
	end)
end
local function Flower(at, lean, color, radius)
	local head = {at[1] * lean, at[2], at[3] * lean}
	return { s.Rod({{at[1], 0.05, at[3]}, head}, 0.012, c.Leaf), s.Ball(radius, head, color) }
end

local function Pumpkin(radius)
	return {
		s.Times(8, function(i)
			return s.At({0, 0, 0}, i * 45, s.Ball({radius * 0.95, radius * 1.5, radius * 1.2},
				{0, radius * 0.72, radius * 0.42}, '#D9742E', { topColor = c.Pumpkin }))
		end),
		s.Post(radius * 0.12, radius * 0.4, {0, radius * 1.35, 0}, c.LeafDark),
	}
end

-- A hat with a garden on it, its brim at the origin.
local gardens = {
	function()
		return { s.Ball({0.4, 0.34, 0.4}, {0, 0.2, 0}, c.Turnip, { topColor = c.TurnipTop }), Leaves(6, 0.42, 0.33) }
	end,
	function()
		return s.Times(9, function(i)
			return Flower(Round(i, 9, 0.15, 0.3 + i % 3 * 0.08), 1.7, s.Nth({c.Red, c.Yellow, c.Pink}, i), 0.07)
		end)
	end,
	function() return { s.Ball(0.2, {0, 0.22, 0}, c.Cabbage), Leaves(8, 0.36, 0.04) } end,
	function()
		return {
			s.Post(0.025, 0.45, {0, 0, 0}, c.Bark),
			s.Ball(0.24, {0, 0.58, 0}, c.Leaf),
			s.Times(6, function(i) return s.Ball(0.05, Round(i, 6, 0.22, 0.52 + i % 2 * 0.12), c.Red) end),
		}
	end,
	function()
		return {
			s.Rod({{0, 0, 0}, {0, 0.55, 0}}, 0.02, c.Leaf),
			Leaves(4, 0.26, 0.1),
			s.Plate(0.21, 0.02, {0, 0.62, 0.02}, c.Yellow),
			s.Plate(0.11, 0.04, {0, 0.62, 0.02}, c.WoodDark),
		}
	end,
	function()
		return s.Times(5, function(i)
			return Group {
				turn = {20, i * 72, 0},
				s.Post(0.015, 0.36, {0, 0.06, 0.03}, c.Carrot, { top = 0.06 }),
				s.At({0, 0, 0.03}, 0, Leaves(3, 0.18, 0.4)),
			}
		end)
	end,
	function() return s.At({0, 0.08, 0}, 0, Pumpkin(0.22)) end,
}
function Fair.GardenHat(number)
	return {
		passable = true,
		s.Turned({{0, 0}, {0.38, -0.02}, {0.39, 0.01}, {0.25, 0.04}, {0.23, 0.12}, {0, 0.13}}, {0, 0, 0}, c.RoofStraw),
		s.Times(10, function(i) return s.Ball(0.05, Round(i, 10, 0.3, 0.05), s.Nth(BRIGHT, i * number)) end),
		s.Nth(gardens, number)(),
	}
end

function Fair.Maypole()
	return {
		blot = 0.8,
		s.Post(0.08, 3.4, {0, 0, 0}, c.White, { solid = true }),
		s.At({0, 3.35, 0}, 0, Fair.GardenHat(2), 1.8),
		s.Times(10, function(i)
			return s.Rod({{0, 3.3, 0}, Round(i, 10, 0.45, 1.8), Round(i, 10, 1.1, 0)}, 0.022, s.Nth(BRIGHT, i))
		end),
	}
end

function Fair.HatStand(number)
	return {
		blot = 0.4,
		s.Post(0.04, 1.05, {0, 0, 0}, c.Wood, { solid = true }),
		s.Post(0.2, 0.05, {0, 0, 0}, c.WoodDark),
		s.At({0, 1.05, 0}, 0, Fair.GardenHat(number)),
	}
end

-- Paper lanterns on a line between two poles.
function Fair.Lanterns()
	local function At(t) return {(t - 0.5) * 5, 2.45 - t * (1 - t) * 1.2, 0} end
	return {
		s.Pair(function(side) return s.Post(0.05, 2.5, {side * 2.5, 0, 0}, c.WoodDark, { solid = true }) end),
		s.Rod({At(0), At(0.25), At(0.5), At(0.75), At(1)}, 0.01, c.Sand),
		s.Times(7, function(i)
			return s.At({0, -0.15, 0}, 0, s.Ball({0.26, 0.3, 0.26}, At(i / 8),
				s.Nth({'#FFB45C', '#FF8A6A', '#FFE08A'}, i), { glow = 0.85 }))
		end),
		objects = function() return Street.Glow({0, 0.05, 0.8}, 3.4) end,
	}
end

-- A long table, laid.
function Fair.Feast()
	return {
		s.Soft({3.6, 0.16, 0.85}, {0, 0.5, 0}, c.White),
		s.Box({3.62, 0.01, 0.3}, {0, 0.66, 0}, c.ClothRed),
		s.Block({3.6, 0.7, 0.85}, {0, 0, 0}),
		s.Pair(function(x)
			return { s.Box({0.08, 0.5, 0.7}, {x * 1.5, 0, 0}, c.Wood), s.At({x * 1.1, 0.67, 0}, 0, Street.Lantern()) }
		end),
		s.Turned({{0, 0}, {0.2, 0}, {0.26, 0.24}, {0.22, 0.24}, {0, 0.2}}, {0, 0.66, 0}, c.Rust),
		s.Times(10, function(i)
			local x, z = (i - 1) // 2 * 0.75 - 1.5, i % 2 * 0.56 - 0.28
			return {
				s.Post(0.12, 0.015, {x, 0.66, z}, c.Sky),
				s.Ball({0.14, 0.09, 0.12}, {x, 0.71, z}, s.Nth({c.Amber, c.Tomato, c.Cabbage}, i)),
			}
		end),
		objects = function() return Street.Glow({0, 0.04, 0}, 2.6) end,
	}
end

-- They stand in a crate.
function Fair.Rockets()
	return {
		passable = true,
		s.Times(5, function(i)
			return Group {
				at = {i * 0.1 - 0.3, 0.4, i % 2 * 0.14 - 0.07},
				turn = {0, 0, 27 - i * 9},
				s.Post(0.012, 0.5, {0, 0, 0}, c.WoodLight),
				s.Post(0.055, 0.3, {0, 0.45, 0}, s.Nth(BRIGHT, i)),
				s.Post(0.075, 0.14, {0, 0.75, 0}, c.Gold, { top = 0.005 }),
			}
		end),
	}
end

-- A fountain of sparks, low enough for the play camera.
function Fair.Sparkler(number)
	local color = s.Nth({'#FFE08A', '#FF9C8A', '#A8D8FF'}, number)
	return {
		s.Post(0.13, 0.35, {0, 0, 0}, c.Red, { top = 0.03, solid = true }),
		objects = function()
			return {
				Street.Glow({0, 0.05, 0}, 2),
				Object 'Sparks' {
					position = {0, 0.35, 0},
					look.Sparkles {
						loop = true, rate = 60, bursts = {}, shape = 'Cone', angle = 12, radius = 0.02,
						speed = {2.6, 3.8}, life = {0.9, 1.4}, size = {0.1, 0.2}, gravity = 0.4, endColor = color,
					},
				},
			}
		end,
	}
end

-- Rockets that burst high above their place, one after another.
function Fair.Fireworks()
	return {
		passable = true,
		s.Post(0.1, 0.1, {0, -1, 0}, c.HairDark),
		objects = function()
			return s.Times(7, function(i)
				local color = s.Nth({'#FF7A6A', '#FFD860', '#8AD0FF', '#F0A0FF', '#A8F08A'}, i)
				return Object 'Burst' {
					position = {i * 3 - 12, 7 + i * 5 % 7 * 0.8, i % 3 * 2},
					look.Sparkles {
						loop = true, duration = 2.6 + i * 0.17,
						bursts = {{ time = i * 3 % 7 * 0.33, count = 130 }},
						radius = 0.05, speed = {2, 2.5}, life = {1.3, 1.7}, size = {0.5, 0.75}, gravity = 0.06,
						color = color, endColor = color, sizeOverLife = {{0, 0.6}, {0.6, 1}, {1, 0}},
					},
				}
			end)
		end,
	}
end

function Fair.Pumpkin(number)
	return { blot = 0.3 + number * 0.2, Pumpkin(0.15 + number * 0.17), s.Pillar(0.15 + number * 0.17, 0.8) }
end

-- The great beam scales: a pumpkin in one pan, and room for a mayor in the other.
function Fair.Scales()
	return {
		blot = 1,
		s.Turned({{0.4, 0}, {0.3, 0.2}, {0.1, 0.35}, {0.07, 2.5}, {0, 2.5}}, {0, 0, 0}, c.WoodDark, { solid = true }),
		s.Ball(0.14, {0, 2.6, 0}, c.Brass, { shine = 0.7 }),
		s.Soft({3.1, 0.12, 0.12}, {0, 2.35, 0}, c.Brass, { shine = 0.7 }),
		s.Plate(0.3, 0.04, {0, 1.8, 0.08}, c.Paper),
		s.Box({0.03, 0.26, 0.02}, {0, 1.8, 0.13}, c.Red),
		s.Pair(function(side)
			return {
				s.Post(0.66, 0.05, {side * 1.45, 0, 0}, c.Brass, { shine = 0.7 }),
				s.Pair(function(x)
					return s.Rod({{side * 1.45, 2.35, 0}, {side * 1.45 + x * 0.62, 0.05, -0.15}}, 0.014, c.Iron)
				end),
			}
		end),
		s.At({-1.45, 0.05, 0}, 0, Pumpkin(0.56)),
		s.Pillar(0.6, 1, {-1.45, 0, 0}),
	}
end

-- Somebody in snow, known by one thing: Pell's chain, Ulf's lamps, Trudy's hat, Nils's lifebelt,
-- Rosalba's ladle, Midge's clipboard.
local likenesses = {
	function()
		return {
			s.Times(3, function(i) return s.Ball(0.22 - i * 0.04, {0, 1.36 + i * 0.18, 0}, c.SnowShade) end),
			s.Times(12, function(i) return s.Ball(0.055, Round(i, 12, 0.31, 0.92 - math.cos(i * 0.52) * 0.1), c.Gold) end),
		}
	end,
	function()
		return {
			s.Ball({0.54, 0.3, 0.54}, {0, 1.42, 0}, c.ClothBlue),
			s.Times(3, function(i) return s.Ball(0.07, Round(i - 2, 9, 0.26, 1.46), '#FFE9A8', { glow = 1 }) end),
		}
	end,
	function() return s.Post(0.6, 0.2, {0, 1.38, -0.04}, c.RoofStraw, { top = 0.14 }) end,
	function()
		return s.Times(14, function(i) return s.Ball(0.12, Round(i, 14, 0.44, 0.66), i // 2 % 2 == 0 and c.Red or c.White) end)
	end,
	function()
		return {
			s.Post(0.34, 0.2, {0, 0.88, 0}, c.ClothRed, { top = 0.2 }),
			s.Post(0.025, 1.5, {0.55, 0, 0.1}, c.Steel),
			s.Ball({0.26, 0.26, 0.14}, {0.55, 1.58, 0.1}, c.Steel),
		}
	end,
	function()
		return {
			s.Box({0.3, 0.4, 0.03}, {0, 0.6, 0.38}, c.WoodLight),
			s.Pair(function(x) return s.Ball(0.13, {x * 0.3, 1.34, 0}, c.HairBrown) end),
		}
	end,
}
function Fair.SnowNeighbour(number)
	return {
		blot = 0.6,
		s.Ball(0.43, {0, 0.36, 0}, c.SnowShade, { topColor = c.Snow, solid = true }),
		s.Ball(0.32, {0, 0.8, 0}, c.Snow),
		s.Ball(0.25, {0, 1.22, 0}, c.Snow),
		s.Post(0.045, 0.22, {0, 1.2, 0.22}, c.Carrot, { top = 0.005, turn = {90, 0, 0} }),
		s.Nth(likenesses, number)(),
		s.Pair(function(x)
			return {
				s.Ball(0.03, {x * 0.09, 1.28, 0.22}, c.Eye),
				s.Rod({{x * 0.28, 0.88, 0}, {x * 0.66, 1.1, 0.05}}, 0.018, c.Bark),
			}
		end),
	}
end

function Fair.Brazier()
	return {
		s.Turned({{0.22, 0}, {0.08, 0.3}, {0.36, 0.6}, {0, 0.56}}, {0, 0, 0}, c.Iron, { solid = true }),
		s.Ball({0.52, 0.24, 0.52}, {0, 0.6, 0}, '#FF9A44', { glow = 1 }),
		objects = function()
			return {
				Street.Glow({0, 0.05, 0}, 3.2),
				Object 'Embers' {
					position = {0, 0.7, 0},
					look.Sparkles {
						loop = true, rate = 12, bursts = {}, radius = 0.2, gravity = -0.15, life = {0.7, 1.2},
						endColor = c.Orange,
					},
				},
			}
		end,
	}
end

-- Mr Eventide's stepladder with all of its steps let out. It leans north.
function Fair.Ladder()
	return {
		s.Pillar(0.3, 1),
		Group {
			turn = {-17, 0, 0},
			s.Pair(function(x) return s.Post(0.04, 34, {x * 0.3, 0, 0}, c.WoodLight, { glow = 0.25 }) end),
			s.Times(84, function(i) return s.Box({0.6, 0.05, 0.06}, {0, i * 0.4, 0}, c.WoodLight, { glow = 0.25 }) end),
		},
	}
end

return Fair

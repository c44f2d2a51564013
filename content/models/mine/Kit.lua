-- What the pieces of the mine have in common. Walls come in stretches of two cells; an opening takes the place of one.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local kit = { CELL = (Include 'tables/shared/Mine').CELL, THICK = 0.7, ROCK = 'Assets/materials/MineRock.lua' }
kit.STRETCH = 2 * kit.CELL

-- The colours of the six sets: copper earth, iron slate, silver blue, gold sandstone, platinum violet, and embers.
kit.sets = {
	{ floor = '#857260', rock = '#85695A', crystal = '#7FD6B4' },
	{ floor = '#66786F', rock = '#587069', crystal = '#F0A65A' },
	{ floor = '#5C7498', rock = '#4E6896', crystal = '#A6E4FA' },
	{ floor = '#988650', rock = '#9C8248', crystal = '#FFE9A0' },
	{ floor = '#766C9C', rock = '#685A98', crystal = '#F6B8EC' },
	{ floor = '#64484A', rock = '#5E3A3E', crystal = '#FF8A3C' },
}

-- A block of rock that stands on its place, and gets lighter upwards.
function kit.Crag(size, at, color, seed, yaw)
	return s.Soft(size, at, s.Shade(color, 0.62), {
		topColor = color, round = 0.16, fineness = 0.5, stray = 0.12, strayScale = 0.6, seed = seed,
		turn = {0, yaw or 0, 0}, material = kit.ROCK,
	})
end

function kit.Crystals(at, color, scale)
	return Group {
		at = at, scale = scale,
		s.Times(5, function(i)
			local height = 0.75 - i * 0.1
			return Group {
				turn = {i == 1 and 6 or 32, i * 97, 0},
				s.Turned({{0.05, -0.1}, {0.1, height * 0.75}, {0, height}}, {0, 0, 0}, s.Shade(color, 0.6),
					{ topColor = color, sides = 5, glow = 0.45, shine = 0.9 }),
			}
		end),
	}
end

function kit.Lantern(at)
	return Group {
		at = at,
		s.Post(0.12, 0.04, {0, 0, 0}, c.HairDark, { sides = 6 }),
		s.Post(0.09, 0.24, {0, 0.04, 0}, c.Window, { top = 0.12, glow = 1 }),
		s.Post(0.18, 0.13, {0, 0.28, 0}, c.HairDark, { top = 0.02, sides = 6 }),
	}
end

function kit.Lamplight(position)
	return Object 'Lamp' { position = position, Light { color = '#FFB866', intensity = 3.2, range = 8 } }
end

function kit.Floor(set, width, depth, z)
	return Object 'Floor' {
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				s.Box({width, 0.3, depth}, {0, -0.3, z or 0}, kit.sets[set].floor, {
					fineness = 6, material = 'Assets/materials/mt_minedig.lua',
				}),
			},
		},
	}
end

-- Boards across an opening.
function kit.Sill()
	return Object 'Sill' {
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				s.Times(2, function(i) return s.Box({2 * kit.CELL, 0.05, 0.16}, {0, -0.02, i * 0.18 - 0.27}, c.WoodDark) end),
			},
		},
	}
end

function kit.Wall(set, kind, position, yaw)
	return Copy(('Assets/models/mine/Mine_0%d_Wall_%s.prefab')
		:format(set, kind)) { position = position, rotation = {0, yaw or 0, 0} }
end

-- A corner of a floor, beyond the place where two walls meet.
function kit.Corner(set, x, z)
	return kit.Wall(set, 'Corner', {x, 0, z}, math.deg(math.atan(x > 0 and 1 or -1, z > 0 and 1 or -1)))
end

-- The sides of a floor of that many cells, each with its yaw, its distance from the middle, and its stretches.
function kit.Sides(columns, rows)
	return s.Times(4, function(i)
		local across, away = i % 2 == 1 and columns or rows, i % 2 == 1 and rows or columns
		return {
			name = ({'front', 'right', 'back', 'left'})[i],
			yaw = (i - 1) * 90, distance = away * kit.CELL / 2, stretches = across // 2,
		}
	end)
end

-- How far from the middle of its side a stretch has its own middle.
function kit.Along(side, stretch) return (stretch - 0.5 - side.stretches / 2) * kit.STRETCH end

local kinds = { 'Plain', 'Lamp', 'Rough', 'Crystal', 'Lamp', 'Plain', 'Timber' }

-- The stretches `first` to `last` of a side, as seen from the floor's middle with that side ahead. Their collider is
-- low, so that it takes no touches from the floor behind it.
function kit.Run(set, side, first, last)
	local middle, length = kit.Along(side, (first + last) / 2), (last - first + 1) * kit.STRETCH
	return Object 'Wall' {
		layer = 'Stage',
		BoxCollider { center = {middle, 0.2, side.distance + kit.THICK / 2}, size = {length, 0.9, kit.THICK} },
		s.Times(last - first + 1, function(i)
			return kit.Wall(set, s.Nth(kinds, first + i + side.yaw // 45 + side.stretches + set),
				{kit.Along(side, first + i - 1), 0, side.distance})
		end),
	}
end

return kit

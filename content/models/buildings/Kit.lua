-- What buildings are made of. A building's origin is its door: the front lies in the plane z 0 and faces +z, and
-- the rest reaches back from there. Every function but the last three gives shapes.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Plants = Include 'models/scenery/Plants'
local Stones = Include 'models/scenery/Stones'
local Street = Include 'models/scenery/Street'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'
local b = {}

b.Glass = 'Assets/materials/Window.lua'

-- How a wall of some length and height is faced. It lies in the plane z 0.
local faces = {}

function faces.plaster(length, height, wall)
	local chance = Chance(length * 10 // 1)
	return s.Times(length // 1.2, function(i)
		return s.Box({chance(0.2, 0.34), 0.12, 0.04}, {chance(-0.45, 0.45) * length, chance(0.5, height - 0.3), 0},
			s.Shade(wall.color, 0.9))
	end)
end

function faces.timber(length, height, wall)
	local bays, trim = math.max(2, length // 1.5), wall.trim or c.Timber
	return {
		s.Box({length, 0.1, 0.07}, {0, 0.78, 0}, trim),
		s.Times(bays - 1, function(i) return s.Box({0.11, height, 0.06}, {i * length / bays - length / 2, 0, 0}, trim) end),
		s.Pair(function(side)
			return s.Box({0.09, 0.95, 0.05}, {side * (length / 2 - 0.33), height - 0.85, 0}, trim,
				{ turn = {0, 0, side * 38} })
		end),
	}
end

function faces.boards(length, height, wall)
	local count = length // 0.3
	return s.Times(count, function(i)
		local color = s.Shade(wall.color, 0.92 + i * 7 % 4 * 0.04)
		return s.Box({length / count - 0.025, height, 0.06}, {(i - 0.5) * length / count - length / 2, 0, 0},
			s.Shade(color, 0.86), { topColor = color, fineness = 1 })
	end)
end

function faces.clapboard(length, height, wall)
	return s.Times(height // 0.24, function(i)
		return s.Box({length, 0.26, 0.04}, {0, (i - 1) * 0.24, 0.01}, s.Shade(wall.color, 0.88), {
			topColor = s.Shade(wall.color, 1 + i % 2 * 0.04),
			turn = {-8, 0, 0}, fineness = 1.2,
		})
	end)
end

function faces.stone(length, height, wall) return Stones.Courses(length, height, 0.12, 7, wall.stones, 0.3) end
function faces.brick(length, height) return Stones.Courses(length, height, 0.1, 9, Stones.Bricks, 0.21) end

-- A solid block of walls on a stone plinth: { width, depth, height, color, face, trim, x, z }.
function b.Walls(wall)
	local width, depth, height, trim = wall.width, wall.depth, wall.height, wall.trim or c.Timber
	local function Face(length)
		return {
			faces[wall.face or 'plaster'](length, height, wall),
			Stones.Courses(length + 0.1, 0.3, 0.2, length // 1, nil, 0.3),
		}
	end
	return Group {
		at = {wall.x or 0, 0, wall.z or 0},
		s.Box({width, height, depth}, {0, 0, -depth / 2}, s.Shade(wall.color, 0.86), { topColor = wall.color, solid = true }),
		Face(width),
		s.Pair(function(side)
			return {
				s.At({side * width / 2, 0, -depth / 2}, side * 90, Face(depth)),
				s.Soft({0.2, height, 0.2}, {side * width / 2, 0, 0}, trim),
			}
		end),
		s.Box({width + 0.16, 0.15, depth + 0.16}, {0, height - 0.12, -depth / 2}, trim),
	}
end

-- How a slope is covered. It falls along +x from the ridge, and is `length` long along z.
local covers = {}

local function Shingles(outline, step)
	return function(fall, length, roof, seed)
		local chance, rows, columns = Chance(seed), fall // step + 1, length // 0.44
		return s.Times(rows, function(row)
			return s.Times(columns + row % 2, function(i)
				local z = math.max(0.25, math.min(columns - 0.25, i - 0.5 - row % 2 * 0.5)) * length / columns - length / 2
				return s.Cut(outline, 0.05, {fall * row / rows, 0.09, z}, s.Shade(roof.color, chance(0.86, 1.06)),
					{ turn = {90, 0, 0} })
			end)
		end)
	end
end

-- Rows overlap because each is tilted a little.
local function Tilted(cover)
	return function(fall, length, roof, seed)
		local rows = cover(fall, length, roof, seed)
		for row, shapes in ipairs(rows) do
			local x = fall * row / #rows
			rows[row] = Group { at = {x, 0, 0}, turn = {0, 0, 7}, Group { at = {-x, 0, 0}, shapes } }
		end
		return rows
	end
end
covers.tiles = Tilted(Shingles({{-0.5, -0.21}, {-0.07, -0.21}, {0.05, -0.1}, {0.05, 0.1}, {-0.07, 0.21}, {-0.5, 0.21}}, 0.42))
covers.slate = Tilted(Shingles({{-0.55, -0.21}, {0.04, -0.21}, {0.04, 0.21}, {-0.55, 0.21}}, 0.48))

function covers.plain(fall, length, roof)
	local rows = fall // 0.6 + 1
	return s.Times(rows, function(row)
		return s.Box({fall / rows * 1.2, 0.07, length}, {fall * (row - 0.5) / rows, 0.04, 0},
			s.Shade(roof.color, 0.9 + row % 2 * 0.08), { turn = {0, 0, 5}, fineness = 4 })
	end)
end

function covers.thatch(fall, length, roof, seed)
	local rows = fall // 0.95 + 1
	return s.Times(rows, function(row)
		return s.Soft({fall / rows * 1.35, 0.34, length}, {fall * (row - 0.55) / rows, 0, 0}, s.Shade(roof.color, 0.8),
			{
				topColor = s.Shade(roof.color, 1.04), round = 0.15, fineness = roof.isFar and 0.5 or 0.24,
				stray = 0.05, strayScale = 0.2, seed = seed + row, turn = {0, 0, 7},
			})
	end)
end

function covers.turf(fall, length, roof, seed)
	local chance = Chance(seed)
	return {
		s.Soft({fall + 0.1, 0.28, length}, {fall / 2, 0, 0}, 'grass', {
			tone = {0.9, 0}, round = 0.13, fineness = 0.3, puff = 0.1, puffSize = 0.45,
		}),
		s.Times(26, function(i)
			return s.At({chance(0.2, fall), 0.33, chance(-0.47, 0.47) * length}, i * 50,
				i % 3 == 0 and Plants.Marram(i) or Plants.Flowers(i), 1.2)
		end),
	}
end

-- Two slopes on walls of that width and depth: { width, depth, y, rise, color, cover, gable, x, z }. The eaves face
-- the front, unless `gabled` turns the gable there. Thatch that `isFar` has fewer faces.
function b.Roof(roof)
	local span, length = roof.depth, roof.width
	if roof.gabled then span, length = length, span end
	local over, angle = roof.over or 0.35, math.deg(math.atan(roof.rise, span / 2))
	local fall, cover = (span / 2 + over) / math.cos(math.rad(angle)), covers[roof.cover or 'tiles']
	local isSoft = cover == covers.thatch or cover == covers.turf
	return Group {
		at = {roof.x or 0, roof.y, (roof.z or 0) - roof.depth / 2},
		turn = {0, roof.gabled and 0 or -90, 0},
		s.Cut({{-span / 2, 0}, {span / 2, 0}, {0, roof.rise}}, length - 0.02, {0, 0, 0}, roof.gable or c.Plaster),
		s.Rod({
			{0, roof.rise + (isSoft and 0.3 or 0.14), -length / 2 - 0.3},
			{0, roof.rise + (isSoft and 0.3 or 0.14), length / 2 + 0.3},
		}, isSoft and 0.24 or 0.13, s.Shade(roof.color, 0.82)),
		s.Pair(function(side)
			local isSeen = roof.gabled or side > 0 or isSoft
			return Group {
				at = {0, roof.rise, 0}, turn = {0, side < 0 and 180 or 0, 0},
				Group {
					turn = {0, 0, -angle},
					s.Box({fall, 0.08, length + 0.5}, {fall / 2, -0.04, 0}, s.Shade(roof.color, 0.6), { fineness = 4 }),
					s.Pair(function(edge)
						return s.Box({fall, 0.2, 0.1}, {fall / 2, -0.15, edge * (length / 2 + 0.27)},
							roof.trim or c.Timber, { fineness = 4 })
					end),
					(isSeen and cover or covers.plain)(fall, length + 0.6, roof, side + 3),
				},
			}
		end),
	}
end

-- By its middle: { at, width, height, shutters, flowers, frame }.
function b.Window(window)
	local w, h, frame = window.width or 0.8, window.height or 0.85, window.frame or c.WindowFrame
	local panes = math.max(2, w // 0.36)
	return Group {
		at = {window.at[1], window.at[2], (window.at[3] or 0) + 0.06},
		s.Soft({w + 0.18, h + 0.18, 0.1}, {0, -h / 2 - 0.09, 0}, frame),
		s.Soft({w + 0.3, 0.06, 0.22}, {0, -h / 2 - 0.12, 0.04}, frame),
		s.Box({w, h, 0.02}, {0, -h / 2, 0.05}, c.Window, { material = b.Glass, shine = 0.5 }),
		s.Box({w, 0.04, 0.03}, {0, h * 0.1, 0.06}, frame),
		s.Times(panes - 1, function(i) return s.Box({0.04, h, 0.03}, {i * w / panes - w / 2, -h / 2, 0.062}, frame) end),
		window.shutters and s.Pair(function(side)
			return Group {
				at = {side * (w / 2 + 0.29), 0, 0},
				s.Box({0.36, h + 0.12, 0.06}, {0, -h / 2 - 0.06, 0}, window.shutters),
				s.Times(4, function(i)
					return s.Box({0.25, 0.04, 0.08}, {0, (i - 2.6) * h / 4.5, 0}, s.Shade(window.shutters, 0.8))
				end),
			}
		end) or {},
		window.flowers and Group {
			at = {0, -h / 2 - 0.32, 0.16},
			s.Box({w + 0.2, 0.19, 0.24}, {0, 0, 0}, c.WoodDark, { topColor = c.Wood }),
			Group {
				at = {0, 0.15, 0}, sway = 0.12,
				s.Times(w // 0.17, function(i)
					local x = i * 0.19 - w / 2 - 0.08
					return {
						s.Ball(0.12, {x, 0.07, 0.02}, 'hedge', { tone = {0.1, 0.8} }),
						Group {
							at = {x + 0.03, 0.17 + i % 2 * 0.03, 0.08}, turn = {40, 0, 0},
							Plants.Bloom(i % 3 == 0 and 'petal3' or window.flowers, 0.085),
						},
					}
				end),
			},
		} or {},
	}
end

function b.Porthole(at, radius, frame)
	return {
		s.Plate(radius + 0.08, 0.1, at, frame or c.WindowFrame),
		s.Plate(radius, 0.115, at, c.Window, { material = b.Glass }),
		s.Box({0.035, radius * 2, 0.25}, {at[1], at[2] - radius, at[3]}, frame or c.WindowFrame),
		s.Box({radius * 2, 0.035, 0.25}, {at[1], at[2] - 0.02, at[3]}, frame or c.WindowFrame),
	}
end

-- A window in a little gable of its own, standing on a roof.
function b.Dormer(at, color)
	return Group {
		at = at,
		s.Box({1.1, 0.95, 1.4}, {0, 0, -0.7}, c.Plaster),
		b.Window { at = {0, 0.55}, width = 0.55, height = 0.5 },
		b.Roof { width = 1.1, depth = 1.4, y = 0.95, rise = 0.5, over = 0.15, gabled = true, cover = 'plain', color = color },
	}
end

function b.Chimney(at, height)
	return Group {
		at = at,
		Stones.Courses(0.65, height, 0.65, 4, Stones.Bricks, 0.22),
		s.Soft({0.82, 0.13, 0.82}, {0, height, 0}, c.StoneWarm),
		s.Post(0.16, 0.3, {0, height + 0.1, 0}, c.RoofRedDark, { top = 0.13 }),
	}
end

function b.Lamp(x, y)
	return { s.Box({0.04, 0.04, 0.3}, {x, y - 0.04, 0.15}, c.HairDark), s.At({x, y, 0.25}, 0, Street.Lantern()) }
end

-- A board that hangs before the wall and faces the street, with an emblem about its own origin.
function b.Sign(x, y, color, emblem)
	return Group {
		at = {x, y, 0.55},
		s.Rod({{0, 0.55, -0.55}, {0, 0.55, 0}}, 0.02, c.HairDark),
		s.Rod({{-0.3, 0.55, 0}, {0.3, 0.55, 0}}, 0.02, c.HairDark),
		Group {
			at = {0, 0.55, 0}, sway = 0.15,
			s.Pair(function(side) return s.Box({0.015, 0.3, 0.015}, {side * 0.22, -0.3, 0}, c.HairDark) end),
			s.Plate(0.38, 0.04, {0, -0.55, -0.03}, c.Brass),
			s.Plate(0.34, 0.06, {0, -0.55, -0.04}, color),
			s.At({0, -0.55, 0.04}, 0, emblem),
		},
	}
end

-- A climber on the wall.
function b.Ivy(x, height, seed, flowers)
	local chance = Chance(seed)
	return {
		s.Rod({{x, 0, 0.12}, {x + 0.12, height * 0.4, 0.1}, {x - 0.08, height * 0.9, 0.1}}, 0.02, c.WoodDark),
		s.Times(height // 0.055, function(i)
			local y = chance(0.15, height)
			local at = {x + chance(-1, 1) * (0.18 + y * 0.12), y, chance(0.1, 0.2)}
			if flowers and i % 5 == 0 then
				return Group { at = {at[1], y, 0.27}, turn = {60, 0, 0}, Plants.Bloom(flowers, 0.085) }
			end
			return Leaf {
				length = 0.24, width = 0.2, segments = 2, fold = 0, bend = -20, at = at,
				turn = {150, 0, chance(-50, 50)}, slot = 'hedge', tone = chance(0.3, 1), sway = 0.2,
			}
		end),
	}
end

local function Arch(width, height)
	local w = width / 2
	return {
		{-w, 0}, {w, 0}, {w, height - 0.32}, {w * 0.66, height - 0.09}, {0, height}, {-w * 0.66, height - 0.09},
		{-w, height - 0.32},
	}
end

-- A shut door, standing on its origin.
function b.Leaf(color)
	return {
		s.Cut(Arch(1, 1.9), 0.06, {0, 0, 0}, s.Shade(color, 0.85), { topColor = color }),
		s.Times(3, function(i) return s.Box({0.018, 1.7, 0.07}, {i * 0.25 - 0.5, 0.04, 0}, s.Shade(color, 0.7)) end),
		s.Times(2, function(i) return s.Box({0.62, 0.06, 0.085}, {-0.18, i * 0.85 - 0.55, 0}, c.HairDark) end),
		s.Ball(0.05, {0.36, 0.88, 0.07}, c.Brass, { shine = 0.8 }),
		s.Plate(0.16, 0.045, {0, 1.5, 0}, c.WindowFrame),
		s.Plate(0.115, 0.055, {0, 1.5, 0}, c.Window),
	}
end

function b.Doorframe(color)
	return {
		s.Cut(Arch(1.32, 2.1), 0.26, {0, 0, 0}, color or c.Timber, { round = 0.03 }),
		s.Cut(Arch(1, 1.93), 0.275, {0, 0, 0}, '#2E2420'),
		s.Soft({1.6, 0.12, 0.7}, {0, -0.06, 0.35}, c.StoneWarm, { round = 0.05, stray = 0.015 }),
	}
end

function b.Smoke(at)
	return Object 'Smoke' {
		position = at,
		ParticleSystem {
			rate = 2, life = {3, 5}, speed = {0.4, 0.6}, size = {0.3, 0.45}, angle = 8, radius = 0.1,
			drift = {-0.25, 0, -0.1}, turbulence = 0.1, color = '#FFFFFF66', endColor = '#FFFFFF00',
			sizeOverLife = {{0, 0.6}, {1, 3}},
		},
	}
end

-- The whole template of one of the village's plan, in its place in the world:
-- { shapes…, door = its colour, frame, way = the doorway's events, smoke = a place, objects = what else it has,
-- fades = the names of those objects that fade with it, coarse = the shapes that it has from 30 m on }.
function b.Building(key, building)
	local plan, door, frame, way, smoke, objects = v[key], building.door, building.frame, building.way, building.smoke,
		building.objects
	return Object(key) {
		layer = 'StageObject',
		position = {plan.door[1], v.LevelAt(plan.door[1], plan.door[2]), plan.door[2]},
		MeshRenderer { mesh = Shapes {
			outdoors = true, b.Doorframe(frame),
			coarse = building.coarse and Shapes { outdoors = true, from = 30, b.Doorframe(frame), building.coarse },
			table.unpack(building),
		} },
		MeshCollider {},
		HouseController { houseParam = key },
		Object(plan.outside) {
			Ways.Doorway(plan.inside, way or Ways.In),
			Ways.Arrival {0, 0, v.Doorstep},
			Object 'rotate' {
				position = {-0.5, 0.05, 0.175},
				Animator { graph = 'Assets/animations/Door.lua' },
				MeshRenderer { mesh = Shapes { s.At({0.5, 0, 0}, 0, b.Leaf(door)) } },
			},
		},
		Ways.Fading(plan.size[1] + 1.2, 5, plan.size[2] - 0.2, 0, -plan.size[2] / 2 - 0.1,
			{'rotate', table.unpack(building.fades or {})}),
		Street.Glow({0, 0.07, 1}, 2.2),
		smoke and b.Smoke(smoke) or {},
		objects or {},
	}
end

-- Paths lead round what stands before a building that grows, at x and z from its door. Others are part of the ground.
function b.InTheWay(x, z, width, depth)
	return Object 'InTheWay' {
		position = {x, 0.5, z}, NavMeshObstacle { form = 'Box', size = {width, 1, depth or width} },
	}
end

-- A part of a building that is there only while a row of PlacementParam holds.
function b.Sometimes(row, shapes, objects)
	return Object(row) { Placement { id = row }, MeshRenderer { mesh = Shapes { outdoors = true, shapes } }, objects or {} }
end

return b

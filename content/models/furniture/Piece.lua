-- A piece of the player's furniture, in its place in the room. The origin is the middle of the doorway.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local f = Include 'models/rooms/Furnishings'
local fittings = Include 'models/barn/Fittings'
local v = Include 'tables/shared/Village'
local name, kind, number, house = ...

local plan = Include('village/rooms/HomePlan')(house)
local level, side, back = plan.level, plan.side, plan.back
local style = Include('models/furniture/Styles')[tonumber(number)]
local wood, cloth = style.wood, style.cloth

local function On(place) return {place[1], 0, place[2]} end
local function Drawn(shapes) return MeshRenderer { mesh = Shapes { floats = true, shapes } } end
-- Ways must end within reach of a piece's middle, so they keep clear of no more than its inner part.
local function Solid(size)
	local center = {0, size[2] / 2, 0}
	return { BoxCollider { center = center, size = size },
		NavMeshObstacle { form = 'Box', center = center, size = {math.min(size[1], 1.1), size[2], math.min(size[3], 1.1)} } }
end

-- What the player can use. FurnitureCustomize gives it its event.
local function Usable(part, place, size, shapes, more)
	return Object(part) {
		position = On(place), rotation = {0, place[3] or 0, 0}, layer = 'StageObject',
		Drawn(shapes),
		Solid(size),
		EventController {}, EventTouchObjectCommon {}, more or {},
	}
end

-- About its middle, with its head towards -z.
local function Bed(width, length)
	local rows = length // 0.5
	local patch = (length - 0.65) / rows
	return {
		s.Soft({width, 0.25, length}, {0, 0.12, 0}, wood),
		s.Soft({width - 0.1, 0.16, length - 0.1}, {0, 0.33, 0}, c.White, { round = 0.07 }),
		s.Pair(function(way)
			return {
				s.Soft({width, way < 0 and 0.9 or 0.55, 0.09}, {0, 0.05, way * length / 2}, s.Shade(wood, 0.8),
					{ topColor = wood }),
				s.Pair(function(x)
					local height = way < 0 and 1 or 0.62
					return {
						s.Post(0.06, height, {x * width / 2, 0, way * length / 2}, s.Shade(wood, 0.8)),
						s.Ball(0.08, {x * width / 2, height + 0.04, way * length / 2}, wood),
					}
				end),
			}
		end),
		s.Soft({width * 0.58, 0.14, 0.36}, {0, 0.47, 0.3 - length / 2}, c.White, { round = 0.07 }),
		s.Times(rows * 3, function(i)
			return s.Soft({width / 3 + 0.02, 0.36, patch + 0.02},
				{((i - 1) % 3 - 1) * width / 3, 0.34, ((i - 1) // 3 + 0.5) * patch + 0.6 - length / 2},
				i % 2 == 0 and c.ClothCream or s.Shade(cloth, 0.9 + i % 3 * 0.07), { round = 0.05 })
		end),
	}
end

local function Cradle()
	return {
		s.Soft({0.6, 0.34, 0.95}, {0, 0.2, 0}, wood, { round = 0.12 }),
		s.Soft({0.5, 0.1, 0.84}, {0, 0.47, 0}, c.White),
		s.Soft({0.52, 0.08, 0.5}, {0, 0.53, 0.16}, cloth),
		s.Pair(function(z)
			return s.Rod({{-0.42, 0.2, z * 0.34}, {0, 0.04, z * 0.34}, {0.42, 0.2, z * 0.34}}, 0.04, s.Shade(wood, 0.8))
		end),
	}
end

local pieces = {}

-- Only the largest house has room for a family.
function pieces.Bed()
	local size = {1.3, 0.8, 2.1}
	local function Other(part, place, room, shapes)
		return Object(part) { position = On(place), active = false, layer = 'StageObject', Drawn(shapes), Solid(room) }
	end
	-- The first child is where the player stands in the morning.
	local getUp = Object 'GetUp' { position = {-1.65, 0, 0.4}, rotation = {0, v.GetsUpFacing, 0} }
	-- Whoever stands at its end seldom looks at its middle. Any farther out, these would be nearer than the sofa to those
	-- who want to sit down.
	local function Corner(x)
		return Object 'Corner' {
			position = {x * 0.6, 0, 0.6}, EventController { events = { { event = 'Sleep', distance = 0.9 } } },
		}
	end
	return {
		Usable('PlayerBed', plan.bed, size, Bed(1.2, 2), { getUp, s.Pair(Corner) }),
		level < 3 and FurnitureBedActive { playerBed = 'PlayerBed' } or {
			FurnitureBedActive {
				playerBed = 'PlayerBed', partnerBed = 'PartnerBed', childBed = 'ChildBed', babyBed = 'BabyBed',
				laterPlayerPlace = On(plan.bed), laterPartnerPlace = On(plan.partnerBed),
			},
			Other('PartnerBed', plan.partnerBed, size, Bed(1.2, 2)),
			Other('ChildBed', plan.childBed, {1, 0.8, 1.6}, Bed(0.9, 1.5)),
			Object 'BabyBed' {
				position = On(plan.cradle), active = false, layer = 'StageObject',
				Drawn(Cradle()),
				Solid {0.7, 0.7, 1},
				BabyBed {},
			},
		},
	}
end

function pieces.Shelving()
	local function Ware(i) return s.Nth({f.Jar, f.Books, f.Towels, f.Jar, f.Dish}, i)(i) end
	return Usable('Shelf', {plan.shelf, back + 0.25}, {1.5, 1.9, 0.5}, s.At({0, 0, -0.2}, 0, f.Shelves(1.4, 4, Ware, wood)))
end

function pieces.Refrigerator()
	local body = number == '01' and '#BFDCCF' or c.White
	return Usable('Refrigerator', {plan.refrigerator, back + 0.42}, {0.85, 1.5, 0.7}, {
		s.Soft({0.8, 1.4, 0.62}, {0, 0.08, 0}, s.Shade(body, 0.9), { topColor = body, round = 0.12, shine = 0.4 }),
		s.Box({0.66, 0.1, 0.5}, {0, 0, 0}, c.Iron),
		s.Soft({0.7, 0.8, 0.08}, {0, 0.16, 0.3}, body),
		s.Soft({0.7, 0.38, 0.08}, {0, 1, 0.3}, body),
		s.Soft({0.04, 0.26, 0.05}, {0.26, 0.62, 0.36}, c.Brass),
		s.Soft({0.04, 0.16, 0.05}, {0.26, 1.06, 0.36}, c.Brass),
		s.Box({0.2, 0.24, 0.01}, {-0.1, 0.56, 0.345}, c.Paper, { turn = {0, 0, 6} }),
		s.Plate(0.025, 0.02, {-0.11, 0.78, 0.35}, c.Red),
		s.At({0.1, 1.48, 0}, 0, f.Jar(2)),
	})
end

function pieces.AnimalFood() return Drawn(fittings.Bowl(2)) end

-- The smallest house has none, but the menu's picture is made from that level.
function pieces.Sofa()
	local places = { Object 'Seat' { position = {0, 0.06, 0.16} }, Object 'GetUp' { position = {0, 0, 0.9} } }
	return Usable('Sofa', plan.sofa or plan.carpet, {1.8, 0.9, 0.8}, {
		s.Pair(function(x)
			return {
				s.Soft({0.76, 0.38, 0.7}, {x * 0.38, 0.05, 0.03}, cloth, { round = 0.1 }),
				s.Soft({0.18, 0.55, 0.74}, {x * 0.82, 0.05, 0}, s.Shade(cloth, 0.88), { round = 0.08 }),
				s.Ball({0.38, 0.34, 0.14}, {x * 0.45, 0.58, -0.13}, c.ClothCream),
			}
		end),
		s.Soft({1.7, 0.85, 0.22}, {0, 0.05, -0.3}, s.Shade(cloth, 0.85), { topColor = cloth, round = 0.1 }),
	}, places)
end

-- It ends up on the default layer, where nothing is touched; a child of its own keeps walkers out.
function pieces.Table()
	local length, stools = 0.8 + level * 0.3, math.min(level, 2)
	return Object 'Table' {
		position = On(plan.table),
		Object 'Body' { layer = 'StageObject', Solid {length, 0.7, 0.85} },
		Drawn {
			s.Soft({length, 0.08, 0.85}, {0, 0.6, 0}, s.Shade(wood, 0.9), { topColor = wood }),
			s.Box({length + 0.02, 0.012, 0.4}, {0, 0.678, 0}, cloth),
			s.Pair(function(x)
				return s.Pair(function(z)
					return s.Post(0.045, 0.6, {x * (length / 2 - 0.12), 0, z * 0.3}, s.Shade(wood, 0.75), { top = 0.065 })
				end)
			end),
			s.At({0.2, 0.69, 0}, 0, f.Candle()),
			s.At({-0.2, 0.69, 0.05}, 20, f.Sheet(0)),
			s.Pair(function(z)
				return s.Times(stools, function(i) return s.At({(i - 0.5 - stools / 2) * 0.7, 0, z * 0.62}, 0, f.Stool()) end)
			end),
		},
	}
end

-- Striped paper over the plaster, in strips that leave the windows free.
function pieces.Wall()
	local function Paper(length)
		local stripes = length // 0.25
		return s.Times(stripes, function(i)
			return s.Box({length / stripes, 1.72, 0.02}, {(i - 0.5) * length / stripes - length / 2, 0.92, 0.01},
				i % 2 == 0 and c.Plaster or s.Shade(cloth, 1.25))
		end)
	end
	return Drawn {
		s.At({0, 0, back}, 0, Paper(side * 2)),
		s.Pair(function(x) return s.At({x * side, 0, back / 2}, -x * 90, Paper(-back)) end),
	}
end

function pieces.Floor()
	local columns, rows = side * 2 // 0.6, -back // 0.6
	return Drawn(s.Times(rows, function(row)
		return s.Times(columns, function(i)
			return s.Box({side * 2 / columns, 0.006, -back / rows},
				{(i - 0.5) * side * 2 / columns - side, 0, (row - 0.5) * back / rows},
				s.Shade(wood, (i + row) % 2 == 0 and 1 or 0.88), { fineness = 0.5 })
		end)
	end))
end

function pieces.Carpet()
	return Drawn(s.Times(5, function(i)
		return s.Post((0.9 + level * 0.3) * (1.2 - i * 0.2), 0.01 + i * 0.003, On(plan.carpet),
			i % 2 == 0 and c.ClothCream or s.Shade(cloth, 1.05 - i * 0.04), { sides = 24, scale = {1, 1, 0.78} })
	end))
end

Object(name) { pieces[kind](), position = kind == 'AnimalFood' and {0.35 - side, 0, -0.9 - level} or nil }

-- Shapes in few words, for things that are made of very many. Each takes its measures, its place, a colour or the
-- name of a slot, and any more fields of the shape. Boxes and posts stand on their place.
--
--	s.Box({width, height, depth}, {x, y, z}, c.Wood, { turn = {0, 45, 0} })
--	s.At({x, y, z}, yaw, { shapes… })
local c = Include 'style/Palette'
local s = {}

local function Dressed(shape, color, more)
	shape[color:sub(1, 1) == '#' and 'color' or 'slot'] = color
	for field, value in pairs(more or {}) do shape[field] = value end
	return shape
end

-- Crisp, and only 12 triangles where it is small.
function s.Box(size, at, color, more)
	return Box(Dressed({ size = size, at = {at[1], at[2] + size[2] / 2, at[3]}, round = 0 }, color, more))
end

-- With rounded edges.
function s.Soft(size, at, color, more)
	return Box(Dressed({ size = size, at = {at[1], at[2] + size[2] / 2, at[3]} }, color, more))
end

function s.Post(radius, height, at, color, more)
	return Cylinder(Dressed({
		radius = radius, height = height, at = at, round = 0, sides = radius < 0.09 and 6 or radius < 0.3 and 10 or 16,
	}, color, more))
end

-- A round plate that faces +z, its back at its place.
function s.Plate(radius, depth, at, color, more)
	return s.Post(radius, depth, at, color, Dressed({ turn = {90, 0, 0}, sides = radius < 0.1 and 8 or 16 }, color, more))
end

-- By its radius, or by its three sizes.
function s.Ball(size, at, color, more)
	local shape = type(size) == 'table' and { size = size } or { radius = size }
	local largest = shape.radius and size * 2 or math.max(table.unpack(size))
	shape.at, shape.detail = at, largest < 0.25 and 2 or largest < 0.7 and 3 or 5
	return Sphere(Dressed(shape, color, more))
end

-- Through points: a pole, a rope, a branch.
function s.Rod(points, radius, color, more)
	return Tube(Dressed({ points = points, radius = radius, sides = radius < 0.04 and 4 or 6, smooth = 3 }, color, more))
end

-- Turned on the wheel: {radius, height} from bottom to top.
function s.Turned(points, at, color, more)
	return Lathe(Dressed({ points = points, at = at, sides = 12 }, color, more))
end

-- A flat outline, counter-clockwise in x and y.
function s.Cut(points, depth, at, color, more)
	return Extrude(Dressed({ points = points, depth = depth, at = at, round = 0 }, color, more))
end

-- What walkers run into and nobody sees.
function s.Block(size, at) return s.Box(size, at, c.White, { solid = true, hidden = true }) end
function s.Pillar(radius, height, at)
	return s.Post(radius, height, at or {0, 0, 0}, c.White, { solid = true, hidden = true })
end

-- Shapes moved to a place, turned by a yaw and scaled.
function s.At(at, yaw, shapes, scale) return Group { at = at, turn = {0, yaw, 0}, scale = scale or 1, shapes } end

-- What make(i) gives for 1 to count.
function s.Times(count, make)
	local shapes = {}
	for i = 1, count do shapes[#shapes + 1] = make(i) end
	return shapes
end

-- What make(side) gives for -1 and 1.
function s.Pair(make) return { make(-1), make(1) } end

-- The i-th of a list that goes round and round.
function s.Nth(list, i) return list[(i - 1) % #list + 1] end

-- For the `coarse` of something outdoors: how much of its detail goes in the distance, or the shapes that it has there,
-- { from = 28, … }.
function s.Far(coarse)
	return type(coarse) == 'table' and Shapes { outdoors = true, from = coarse.from, coarse } or coarse
end

s.Shade = Include('style/Color').Shade

return s

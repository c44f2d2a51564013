-- How the shapes of figures are coloured, mirrored and put in their places.
local Paint = {}

Paint.Mix = Include('style/Color').Mix

function Paint.Darker(color, part) return Paint.Mix(color, '#3A2433', part or 0.25) end
function Paint.Lighter(color, part) return Paint.Mix(color, '#FFF6E4', part or 0.25) end

-- Shapes in a colour, or in a slot that the player chooses. They darken towards their foot by `depth`, from 0 to 1.
function Paint.In(paint, shapes, depth)
	depth = depth or 0.5
	if paint:sub(1, 1) ~= '#' then return Group { slot = paint, tone = {1 - depth, 1}, shapes } end
	return Group { color = Paint.Darker(paint, 0.28 * depth), topColor = paint, shapes }
end

-- The right side as it is written, and the left as its mirror image.
function Paint.Both(shapes) return { Group { shapes }, Group { scale = {-1, 1, 1}, shapes } } end

function Paint.Ball(size, at, detail, turn)
	if type(size) == 'number' then size = {size, size, size} end
	return Sphere { size = size, at = at, detail = detail or 3, turn = turn }
end

function Paint.Rod(points, radii, sides)
	if type(radii) == 'number' then radii = {radii} end
	return Tube { points = points, radii = radii, sides = sides or 6, smooth = #points > 2 and 2 or 1 }
end

function Paint.Slab(size, at, turn)
	return Box { size = size, at = at, turn = turn, round = math.min(size[1], size[2], size[3]) * 0.3, fineness = 2 }
end

-- A ring that lies level, as thick as it is high.
function Paint.Ring(radius, thickness, at, turn, scale)
	local t = thickness / 2
	return Lathe {
		points = {
			{radius - t, 0}, {radius - t * 0.5, -t * 0.87}, {radius + t * 0.5, -t * 0.87}, {radius + t, 0},
			{radius + t * 0.5, t * 0.87}, {radius - t * 0.5, t * 0.87}, {radius - t, 0},
		},
		sides = 14, at = at, turn = turn, scale = scale,
	}
end

-- A copy of a list of traits with some of them changed.
function Paint.With(traits, changes)
	local all = {}
	for name, value in pairs(traits) do all[name] = value end
	for name, value in pairs(changes) do all[name] = value end
	return all
end

return Paint

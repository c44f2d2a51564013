-- What plants are put together from. Sizes are metres; a tile is one metre wide. `colors` is a pair: the colour
-- at the foot of a shape and the one at its tip.
local Chance = Include 'models/parts/Chance'
local parts = {}

parts.Mix = Include('style/Color').Mix

-- One leaf that starts at the origin and points along +z, lifted by `rise` degrees.
function parts.Leaf(length, width, rise, colors, sway)
	return Leaf {
		length = length, width = width, widest = 0.6, bend = 36, turn = {72 - rise, 0, 0}, sway = sway or 0.12,
		color = colors[1], topColor = colors[2],
	}
end

-- What `make(index, chance)` gives, `count` times around the vertical axis.
function parts.Ring(count, make, seed)
	local chance, shapes = Chance(seed or count), {}
	for i = 1, count do
		shapes[i] = Group {
			turn = {0, (i - 1) / count * 360 + chance(-50, 50) / count + (seed or 0) * 37, 0},
			make(i, chance),
		}
	end
	return shapes
end

-- Leaves that all start from one point, none quite like the next.
function parts.Rosette(count, length, width, rise, colors, seed)
	return parts.Ring(count, function(_, chance)
		return parts.Leaf(length * chance(0.85, 1.1), width, rise + chance(-7, 7), colors)
	end, seed)
end

function parts.Stem(from, to, radius, colors)
	return Tube {
		points = {from, to}, radii = {radius, radius * 0.75}, sides = 5, smooth = 1, color = colors[1],
		topColor = colors[2],
	}
end

function parts.Ball(size, at, colors, detail)
	return Sphere { size = size, at = at, detail = detail or 3, shine = 0.3, color = colors[1], topColor = colors[2] }
end

-- A round body from its outline: {radius, height} from the bottom up.
function parts.Body(outline, colors, sides)
	return Lathe { points = outline, sides = sides or 10, shine = 0.3, color = colors[1], topColor = colors[2] }
end

-- Unseen: where a plant takes touches. Roughly its outline, so that the ground beside it can still be touched. The
-- camera often looks straight along x = 0, where a ray could slip through between two triangles; hence the turn.
function parts.TouchArea(radius, height, top)
	return Cylinder {
		radius = radius, top = top or radius, height = height, sides = 6, turn = {0, 13, 0}, solid = true, hidden = true,
	}
end
function parts.TouchBall(radius, at)
	return Sphere { radius = radius, at = at, detail = 2, turn = {9, 13, 0}, solid = true, hidden = true }
end

return parts

-- What the barn and the pets' corner are both put together from.
local fittings = Include 'models/barn/Fittings'
local s = Include 'models/parts/Simple'
local Ways = Include 'land/Ways'
local parts = {}

-- Something that stands on the floor at {x, z, yaw}, and is solid if it has a size.
function parts.Standing(name, place, shapes, size, more)
	local center = size and {0, size[2] / 2, 0}
	return Object(name) {
		position = {place[1], 0, place[2]}, rotation = {0, place[3] or 0, 0}, layer = 'StageObject',
		MeshRenderer { mesh = Shapes { shapes } },
		size and BoxCollider { center = center, size = size } or {},
		more or {},
	}
end

-- A trough or a bowl, which is eaten from its front. Its feed lies at that height, and it takes clicks up to its top.
function parts.FoodPlace(place, shapes, size, height, top)
	top = top or height + 0.3
	return parts.Standing('Trough', place, shapes, size, {
		FoodPlace { slots = { 'Slot' }, accessible = { true, false, false, false } },
		Object 'Slot' {
			position = {0, height, 0},
			layer = 'StageObject',
			BoxCollider { trigger = true, center = {0, top / 2 - height, 0}, size = {size[1] + 0.05, top, size[3] + 0.1} },
			FoodSlot {},
		},
	})
end

function parts.Notebook(place)
	return parts.Standing('AnimalBook', place, fittings.Lectern(), {0.5, 0.9, 0.4}, Ways.Use 'AnimalNote')
end

-- An object whose children mark the places {x, z}.
function parts.Spots(name, places)
	return Object(name) (s.Times(#places, function(i)
		return Object 'Spot' { position = {places[i][1], 0, places[i][2]} }
	end))
end

function parts.Names(name, count) return s.Times(count, function(i) return name .. i end) end

return parts

-- The rooms and aisles that floors are put together from. Each set has its openings in other places, and aisles of
-- another length.
local name, set, kind = ...
local s = Include 'models/parts/Simple'
local kit = Include 'models/mine/Kit'
local CELL, THICK = kit.CELL, kit.THICK
set = tonumber(set)

local INSET = 0.1 -- volumes that touch count as overlapping

local function Volume(center, size, tag)
	return Object 'Volume' {
		layer = 'IgnoreRaycast', tag = tag,
		BoxCollider { trigger = true, center = center, size = {size[1] - 2 * INSET, 1, size[2] - 2 * INSET} },
	}
end

-- Closed until it is joined. The joint of an L is never closed.
local function Opening(side, stretch, isJoint)
	local closed = { stretches = 1, distance = 0, yaw = side.yaw + stretch * 90 }
	return Object('Opening_' .. side.name) {
		position = {kit.Along(side, stretch), 0, side.distance},
		MineElmConnecter(isJoint and { collider = 'Inside' }
			or { collider = 'Inside', blockWall = 'Closed', sideWalls = 'Sides', sill = 'Sides/Sill' }),
		Object 'Inside' {
			layer = 'IgnoreRaycast',
			BoxCollider { trigger = true, center = {0, 0, -CELL / 2}, size = {2 * CELL - INSET, 1, CELL - INSET} },
		},
		isJoint and {} or Object 'Sides' {
			s.Pair(function(x) return kit.Wall(set, 'Joint', {x * CELL, 0, 0}) end),
			kit.Sill(),
		},
		isJoint and {} or Object 'Closed' {
			kit.Run(set, closed, 1, 1),
			side.stretches == 1 and s.Pair(function(x) return kit.Corner(set, x * CELL, 0.01) end) or {},
		},
	}
end

-- One grid of cells. `open` names the stretch of each side that is an opening. Gives its objects, its volumes for the
-- layout (walls may overlap walls, and nothing may overlap a floor), and the names of its openings.
local function Grid(columns, rows, open, joint)
	local objects, volumes, openings = { kit.Floor(set, columns * CELL, rows * CELL) },
		{ Volume({0, 0, 0}, {columns * CELL, rows * CELL}) },
		{}
	for _, side in ipairs(kit.Sides(columns, rows)) do
		local gap, walls, strips = open[side.name], {}, {}
		for _, run in ipairs(gap and { {1, gap - 1}, {gap + 1, side.stretches} } or { {1, side.stretches} }) do
			local first, last = run[1], run[2]
			if first <= last then
				table.insert(walls, kit.Run(set, side, first, last))
				table.insert(strips, Volume({kit.Along(side, (first + last) / 2), 0, side.distance + THICK / 2},
					{(last - first + 1) * kit.STRETCH, THICK}, 'MineIgnoreInteract'))
			end
		end
		if gap then table.insert(openings, side.name .. '/Opening_' .. side.name) end
		table.insert(objects, Object(side.name) {
			rotation = {0, side.yaw, 0}, walls,
			gap and Opening(side, gap, side.name == joint) or {},
		})
		table.insert(volumes, Object 'Side' { rotation = {0, side.yaw, 0}, strips })
	end
	return objects, volumes, openings
end

local function Ground(width, depth, x, z)
	return BoxCollider { center = {x or 0, -0.25, z or 0}, size = {width, 0.5, depth} }
end

local function Element(fields, objects, volumes, grounds)
	fields.floor, fields.volumes, fields.ground = 'Floor', 'Layout', 'Ground'
	return Object(name) {
		MineElementController(fields),
		objects,
		Object 'Layout' { volumes },
		Object 'Ground' { layer = 'Stage', MineGroundTouchTarget {}, grounds },
	}
end

-- The largest is a floor by itself.
local function Room(columns, rows)
	local size, open = columns == 8 and 'Normal' or columns == 10 and 'Midium' or 'Large', {}
	for i, side in ipairs(size == 'Large' and {} or kit.Sides(columns, rows)) do
		open[side.name] = 2 + (set + i * i // 3) % (side.stretches - 2)
	end
	local objects, volumes, openings = Grid(columns, rows, open)
	table.insert(objects, s.Pair(function(x)
		return s.Pair(function(z) return kit.Corner(set, x * columns * CELL / 2, z * rows * CELL / 2) end)
	end))
	Element({ type = 'Room', size = size, columns = columns, rows = rows, openings = openings }, objects, volumes,
		Ground(columns * CELL, rows * CELL))
end

local function Aisle(rows)
	local objects, volumes, openings = Grid(2, rows, { front = 1, back = 1 })
	Element({ type = 'Aisle', columns = 2, rows = rows, openings = openings }, objects, volumes, Ground(2 * CELL, rows * CELL))
end

-- The second half lies across the first one's back end, and leads off to its right.
local function Bend(rows, secondRows)
	local objects, volumes, openings = Grid(2, rows, { front = 1, back = 1 }, 'back')
	local second, secondVolumes, secondOpenings = Grid(2, secondRows, { right = 1, back = 1 }, 'right')
	local x, z = (secondRows / 2 - 1) * CELL, -(rows / 2 + 1) * CELL
	table.insert(objects, Object 'SecondHalf' {
		position = {x, 0, z}, rotation = {0, -90, 0}, second,
		kit.Corner(set, -CELL, secondRows * CELL / 2),
		MineElementController {
			type = 'Aisle', columns = 2, rows = secondRows, floor = 'Floor', openings = secondOpenings, joint = 0,
		},
	})
	table.insert(volumes, Object 'Second' { position = {x, 0, z}, rotation = {0, -90, 0}, secondVolumes })
	Element({ type = 'Aisle', columns = 2, rows = rows, openings = openings, joint = 1, secondHalf = 'SecondHalf' },
		objects, volumes, { Ground(2 * CELL, rows * CELL), Ground(secondRows * CELL, 2 * CELL, x, z) })
end

local columns, rows = kind:match '^Room_(%d+)x(%d+)$'
if columns then
	Room(tonumber(columns), tonumber(rows))
elseif kind == 'Road' then
	Aisle(4 + set // 3 % 2 * 2)
else
	Bend(4, 4 + (set + 1) % 2 * 2)
end

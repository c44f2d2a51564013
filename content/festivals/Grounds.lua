-- The festivals in the village: decorations, music, and the bounds at which the player joins and leaves.
local land, v = Include 'village/Kit', Include 'tables/shared/Village'
local festivals = Include 'festivals/All'

local MARGIN, FENCE = 2, 1.5 -- metres from the ground to the volumes that end a visit, and through those
-- What a walk has to go round.
local WIDTHS = {
	Feast = 3.6, Maypole = 0.4, Scales = 0.8, SnowNeighbour = 0.8,
	Pumpkin = 0.8, Brazier = 0.6, Crate = 0.6, Bale = 0.9,
}

local function Events(festival, collider, ...)
	local events = {}
	for i, name in ipairs { ... } do events[i] = { event = festival.events[name], collider = collider } end
	return EventController { events = events }
end

local function Placed(festival, name) return Placement { id = festival.uid + festivals.Placements[name] } end

local function Pieces(list)
	local pieces = {}
	for i, piece in ipairs(list or {}) do
		local name, x, z, yaw = table.unpack(piece)
		local width = WIDTHS[name:match '%a+']
		pieces[i] = land.Put(name, x, z, yaw, 1, width
			and NavMeshObstacle { form = 'Box', center = {0, 0.5, 0}, size = {width, 1, math.min(width, 0.85)} })
	end
	return pieces
end

local function Volume(name, x, z, width, depth, more)
	return Object(name) {
		position = {x, v.LevelAt(x, z), z},
		layer = 'IgnoreRaycast',
		BoxCollider { trigger = true, center = {0, 1, 0}, size = {width, 6, depth} },
		more,
	}
end

local function Bounds(festival)
	local x, z, width, depth = table.unpack(festival.ground)
	local volumes, outerWidth, outerDepth =
		{ Volume('Ground', x, z, width, depth, Events(festival, '.', 'Join')) },
		width + 2 * MARGIN + FENCE, depth + 2 * MARGIN + FENCE
	for side = -1, 1, 2 do
		table.insert(volumes,
			Volume('Edge', x + side * outerWidth / 2, z, FENCE, outerDepth, Events(festival, '.', 'Leave')))
		table.insert(volumes,
			Volume('Edge', x, z + side * outerDepth / 2, outerWidth, FENCE, Events(festival, '.', 'Leave')))
	end
	table.insert(volumes, Volume('Music', x, z, outerWidth + 4, outerDepth + 4,
		{ LocalAreaWall { localArea = festival.uid, priority = 3 }, Placed(festival, 'UnderWay') }))
	return volumes
end

-- The pieces begin switched off, so that the paths of other days don't go round them.
local grounds = {}
for i, festival in ipairs(festivals) do
	grounds[i] = Object(festival.id) {
		Events(festival, nil, 'Announce', 'Close', 'Travel'), Bounds(festival),
		Object 'Decorations' { active = false, Placed(festival, 'Today'), Pieces(festival.decor) },
		Object 'Unspent' { active = false, Placed(festival, 'Unspent'), Pieces(festival.unspent) },
		Object 'Lit' { active = false, Placed(festival, 'UnderWay'), Pieces(festival.lit) },
	}
end
return grounds

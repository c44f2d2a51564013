-- The land kit for the village's ground, with what its districts have in common.
local land = (Include 'land/Kit')('Assets/village/Land.lua')

function land.House(key) return Copy('Assets/models/buildings/' .. key .. '.lua') end

-- Something that is built for its one place, which is its origin: shapes, and any more of the object's body.
function land.Built(name, position, shapes, more)
	return Object(name) {
		position = position, layer = 'StageObject',
		MeshRenderer { mesh = Shapes { outdoors = true, shapes } },
		more or {},
	}
end

-- Makes steps within a box sound like wood or stone.
function land.Sounds(tag, center, size)
	return Object 'Steps' { layer = 'SoundCollision', tag = tag, BoxCollider { center = center, size = size } }
end

-- For an object that bars a way, as wide and deep as that, for as long as a row of PlacementParam holds.
function land.Barring(row, size)
	local center = {0, size[2] / 2, 0}
	return {
		Placement { id = row },
		BoxCollider { center = center, size = size },
		NavMeshObstacle { form = 'Box', center = center, size = size },
	}
end

-- Where fast travel arrives, a stone lantern stands. It lights up once that point is open.
function land.Lantern(point, x, z)
	return land.Put('StoneLantern', x, z, 0, 1, Object 'Flame' {
		position = {0, 0.92, 0}, FastTravelNominator { fastTravel = point }, GoddessStatue {},
		MeshRenderer { mesh = Shapes {
			floats = true, Sphere { size = {0.38, 0.28, 0.38}, detail = 3, color = '#A98A4C' },
		} },
	})
end

return land

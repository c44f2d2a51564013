-- A balloon with a mark in it that pops up, stays a moment and goes. The drawings are in marks/.
local Feelings = {}

local function Balloon(mark, size, lasts)
	return ParticleSystem {
		loop = lasts or false, duration = lasts and 2.6 or 0.2, rate = 0, bursts = {{ count = 1 }}, life = 1.6,
		speed = 0.04, size = size, angle = 0, radius = 0, inWorld = false,
		sizeOverLife = {{0, 0}, {0.09, 1.2, 0, 0}, {0.18, 1}, {0.9, 1}, {1, 0.5}},
		opacityOverLife = {{0, 1}, {0.88, 1}, {1, 0}},
		material = ('Assets/effects/marks/%s_Material.prefab'):format(mark),
	}
end

-- Beside a portrait, which says where.
function Feelings.AtPortrait(name, mark) return Object(name) { Balloon(mark, 0.3) } end

-- Over the head that carries it. One that lasts comes again and again, until it is stopped.
function Feelings.OverHead(name, mark, lasts)
	return Object(name) { Object 'Balloon' { position = {0, 0.88, 0}, Balloon(mark, 0.68, lasts) } }
end

return Feelings

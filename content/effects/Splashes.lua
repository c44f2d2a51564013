-- What floats and fish do to the water.
local look = Include 'effects/Looks'
local splashes = {}

-- Foam that runs out over the surface, once or again and again.
function splashes.Ring(count, speed, size, every)
	return Object 'Ring' {
		look.Dust {
			bursts = {{ count = count }}, loop = every ~= nil, duration = every or 0.5, angle = 90, radius = 0.05,
			gravity = 0, speed = speed, size = {size * 0.7, size}, life = {0.6, 0.75}, color = '#F4FCFAC0',
			endColor = '#EAF7F400',
		},
	}
end

-- Drops that fly up.
function splashes.Spray(count, speed, every)
	return look.Drops {
		bursts = {{ count = count }}, loop = every ~= nil, duration = every or 0.5, speed = {speed * 0.6, speed},
		size = {0.05, 0.1}, life = {0.35, 0.3 + speed * 0.12},
	}
end

return splashes

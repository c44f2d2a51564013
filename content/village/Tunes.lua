-- Volumes in which the field’s music and sounds are those of an area, a row of LocalAreaParam. The highest priority counts.
local tunes = {}

function tunes.Volume(area, priority, x, z, placement)
	return Object('LocalAreaWall_' .. area) {
		layer = 'IgnoreRaycast', position = {(x[1] + x[2]) / 2, 10, (z[1] + z[2]) / 2},
		BoxCollider { trigger = true, size = {x[2] - x[1], 40, z[2] - z[1]} },
		LocalAreaWall { localArea = area, priority = priority },
		placement,
	}
end

-- One for each season, which is there only then. Their areas are named `kind` and the season.
function tunes.Seasonal(kind, priority, x, z)
	local volumes = {}
	for i, season in ipairs { 'Spring', 'Summer', 'Autumn', 'Winter' } do
		local area = kind .. season
		volumes[i] = tunes.Volume(area, priority, x, z, Placement { id = 'LocalAreaWall_' .. area })
	end
	return volumes
end

return tunes

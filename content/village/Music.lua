-- Where the field's music and sounds change: the valley, the heights, the Inkwell and the square.
local function Volume(area, priority, x, z, placement)
	return Object('LocalAreaWall_' .. area) {
		layer = 'IgnoreRaycast', position = {(x[1] + x[2]) / 2, 10, (z[1] + z[2]) / 2},
		BoxCollider { trigger = true, size = {x[2] - x[1], 40, z[2] - z[1]} },
		LocalAreaWall { localArea = area, priority = priority },
		placement,
	}
end

local volumes = { Volume('Village', 1, {-59, -26}, {-18, 6}) }
for _, season in ipairs { 'Spring', 'Summer', 'Autumn', 'Winter' } do
	local function Seasonal(area, priority, x, z)
		volumes[#volumes + 1] = Volume(area, priority, x, z, Placement { id = 'LocalAreaWall_' .. area })
	end
	Seasonal(season, 0, {-110, 110}, {-80, 80})
	Seasonal('Mt_' .. season, 1, {-110, 12}, {-80, -40})
	Seasonal('God_fountain_' .. season, 2, {12, 44}, {-80, -40})
end
return volumes

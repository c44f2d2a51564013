-- The village's fishing spots. Of the four at each place, the season's own is there.
local Spot = Include 'fishing/Spot'

local objects = {}
for _, place in ipairs(Include 'tables/shared/FishingSpots') do
	for _, row in ipairs(place.rows) do
		objects[#objects + 1] = Spot(row, {
			spot = row, position = place.position, stand = place.stand, radius = place.radius,
		})
	end
end
return { Object 'FishingSpots' (objects) }

local places = {}
for _, spot in ipairs(Include 'tables/shared/FishingSpots') do
	for _, row in ipairs(spot.rows) do places[#places + 1] = { spot = row, position = spot.position, stand = spot.stand } end
end

WorldMapIconPositionData { fishingSpots = places }

-- Where the village's fish live: the middle of each spot, {x, y of the water, z}, and the place on the bank from which
-- it is fished. A spot has a row of FishingSpot for each season.
local v = Include 'tables/shared/Village'

local function Spot(key, water, position, standX, standZ, radius)
	local summer = key:gsub('_Sea', '_2ea')
	return {
		rows = { key, summer .. '_2', key .. '_3', key .. '_4' },
		water = water, position = position, radius = radius or 1.7,
		stand = { standX, math.max(v.LevelAt(standX, standZ), position[2]), standZ },
	}
end

local POND, TARN = v.Dell - 0.4, v.Tops - 0.4

return {
	Spot('Area2_SeaSpot001', 'Sea', {-10, 0, 54.1}, -10, 51, 1.5),
	Spot('Area2_SeaSpot002', 'Sea', {-28, 0, 54.1}, -28, 51, 1.5),
	Spot('Area2_SeaSpot003', 'Sea', {-50.4, 0, 65}, -50.2, 61.8),
	Spot('Area2_SeaSpot004', 'Sea', {-72, 0, 54.1}, -72, 51, 1.5),
	Spot('Area1_BrackishSpot001', 'Brackish', {12, 0, 48.6}, 15.9, 48.6, 1.6),
	Spot('Area2_BrackishSpot002', 'Brackish', {12, 0, 44.6}, 8, 44.6, 1.6),
	Spot('Area1_FreshSpot001', 'Fresh', {28, POND, -11.2}, 28, -7.2, 2),   -- the Saucer
	Spot('Area2_FreshSpot002', 'Fresh', {9.9, 1.2, -16}, 5.9, -16, 1.6),   -- the river
	Spot('Area2_FreshSpot003', 'Fresh', {-68.8, POND, 17}, -65.3, 16.2),   -- the Spoons
	Spot('Area3_FreshSpot004', 'Fresh', {30, TARN, -58.3}, 30, -54.3, 2),  -- the Inkwell
	Spot('Area3_FreshSpot005', 'Fresh', {-76, TARN, -58.3}, -76, -54.3, 2), -- the Tarn
}

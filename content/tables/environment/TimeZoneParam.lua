-- The keys say when.
local parts = { 'Morning', 'DayTime', 'Evening', 'Night' }

for key in pairs(TimeZoneParam) do
	local times = {}
	for i, part in ipairs(parts) do
		times[i] = key == 'Alltime' or key == 'Only' .. part
			or ('_' .. key .. '_'):find('_' .. part:sub(1, 1) .. '_', 1, true) ~= nil
	end
	Row(key) { time_zone = times }
end

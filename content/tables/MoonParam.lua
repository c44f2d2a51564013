-- New at the season's ends, full in its middle.
local values = {}
for day = 1, 28 do
	values[day] = (1 - math.cos(math.pi * 2 * (day - 0.5) / 28)) / 2
end
Row 'Default' { value = values }

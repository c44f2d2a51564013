-- The phase goes from 0 (new) over 0.5 (full) to 1, twice in a season. It is full on the 9th and the 23rd.
local values = {}
for day = 1, 28 do
	values[day] = (day - 2) % 14 / 14
end
Row 'Default' { value = values }

-- The farm's nine fields in the order in which they open: their number, the middle (x, z), the event flag that opens
-- them, and the overview of the compost menu that takes in all fields up to there.
local fields = { rows = 8, cols = 10, height = 2 }

for _, field in ipairs {
	{ '00_01', 52, 8, 0, '00' },
	{ '01_01', 66, 8, 331, '01' }, { '01_02', 52, 19, 331, '01' },
	{ '02_01', 66, 19, 332, '02' },
	{ '03_01', 80, 8, 333, '03' }, { '03_02', 80, 19, 333, '03' },
	{ '04_01', 52, 30, 334, '04' }, { '04_02', 66, 30, 334, '04' },
	{ '05_01', 80, 30, 335, '99' },
} do
	fields[#fields + 1] = {
		key = 'CropField' .. field[1], x = field[2], z = field[3], flag = field[4],
		view = 'CropField_' .. field[1], overview = 'All_View_' .. field[5],
	}
end

return fields

-- The effects of compost fill a field, so there are some for each of the seven layouts, A to G. How rich each soil
-- is, is for whoever balances the fields.
local function Soil(field, layout)
	local effects = 'EF_FIELD_' .. layout .. '_0'
	Row('CropField' .. field) {
		effect = { effects .. 1, effects .. 2, effects .. 3 }, exe_effect = 'EF_FIELD_IMP_' .. layout .. '_01',
	}
end

Soil('00_01', 'A')
Soil('01_01', 'B')
Soil('01_02', 'C')
Soil('02_01', 'D')
Soil('03_01', 'E')
Soil('03_02', 'E')
Soil('04_01', 'F')
Soil('04_02', 'F')
Soil('05_01', 'G')

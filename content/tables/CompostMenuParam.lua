-- The fields as they open, and the view that takes in all of them up to there.
local function Field(number, panorama)
	Row { field = 'CropField' .. number, camera = 'CropField_' .. number, panorama = 'All_View_' .. panorama }
end

Field('00_01', '00')
Field('01_01', '01')
Field('01_02', '01')
Field('02_01', '02')
Field('03_01', '03')
Field('03_02', '03')
Field('04_01', '04')
Field('04_02', '04')
Field('05_01', '99')

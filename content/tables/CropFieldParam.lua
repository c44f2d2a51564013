-- Each field has a soil of its own. How large it is and what lies on it at first is for whoever lays out the farm.
for key, uid in pairs(CropFieldParam) do
	if uid > 0 then
		Row(key) { area_type = 'Default', sub_area_type = 'Default', soil_build = key }
	end
end

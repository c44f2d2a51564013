for key in pairs(TitleBgCamEnvSettings) do
	local row = { name = key }
	for field, value in pairs { cameraPosition = {-0.5, 8.4, -19.5}, cameraRotation = {17.5, 2, 0}, time = 9, fov = 33, near = 0.3, far = 300,
		focus_distance = 22, focal_length = 46, threshold = 0.93, intensity = 0.22 } do
		row[field], row[field .. '_4_3'] = value, value
	end
	Row(key)(row)
end

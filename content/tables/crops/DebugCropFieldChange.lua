local function Order(key, preset)
	Row(key) { crop_field = 'CropField00_01', start = preset .. '_Start', ['end'] = preset .. '_End' }
end

Order('HARVEST_FULL', 'Debug_Fill')
Order('CIRCLE_OBSTACLE', 'Debug_CircleObstacle')
Order('ALL_WEED', 'Debug_Weed')
for key in pairs(DebugCropFieldChange) do
	local number = key:match '^Leaf_check_(%d+)$'
	if number then Order(key, 'Debug_Fill_test' .. number) end
end

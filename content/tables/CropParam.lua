-- Models and fruit bear the crops' names. How they grow is for whoever balances the fields.
for key in pairs(CropParam) do
	local phases = {}
	for phase = 1, 7 do
		phases[phase] = rawget(StageObjectModel, ('%s_%02d'):format(key, phase))
	end
	Row(key) {
		product = rawget(CropProduct, key), grow_model = phases, giant_grow_model = rawget(StageObjectModel, key .. '_04_Giant'),
	}
end

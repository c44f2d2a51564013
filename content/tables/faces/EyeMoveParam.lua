for look in pairs(EyeMoveParam) do
	Row(look) { param_id = { look, rawget(EyeMoveParamPreset, 'Cl_' .. look) or EyeMoveParamPreset[look] } }
end

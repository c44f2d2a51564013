-- The gods' faces smile, grieve and wonder in their own way.
for face in pairs(FaceParam) do
	Row(face) { param_id = { face, rawget(FaceParamPreset, 'Cl_' .. face) or FaceParamPreset[face] } }
end

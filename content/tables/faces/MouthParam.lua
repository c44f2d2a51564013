-- The models' shapes stand in the order of the expressions.
for face, uid in pairs(MouthParam) do
	local isShape = uid >= MouthParam.Serious
	Row(face) {
		ctrl_idx = isShape and uid - (face:match '^Cl_' and MouthParam.Cl_Smile or MouthParam.Serious) or 0,
		val = isShape and 100 or 0, time = 0.15,
	}
end

-- The models' shapes stand in the order of the expressions.
for face, uid in pairs(EyebrowParam) do
	local isShape = uid >= EyebrowParam.Serious
	Row(face) {
		ctrl_idx = isShape and uid - (face:match '^Cl_' and EyebrowParam.Cl_Smile or EyebrowParam.Serious) or 0,
		val = isShape and 100 or 0, time = 0.15,
	}
end

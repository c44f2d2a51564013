-- The models' shapes stand in the order of the expressions. Where the eyes are shut already, nobody blinks.
local shut = { Smile = true, Proud = true, Sleep = true }

for face, uid in pairs(EyeParam) do
	local blinks = {}
	for column = 1, 40 do
		blinks[column] = shut[face:gsub('^Cl_', '')] and 0 or 1
	end
	local isShape = uid >= EyeParam.Serious
	Row(face) {
		ctrl_idx = isShape and uid - (face:match '^Cl_' and EyeParam.Cl_Smile or EyeParam.Serious) or 0,
		val = isShape and 100 or 0, time = 0.15, blend_blink = blinks,
	}
end

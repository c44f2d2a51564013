-- The models' shapes stand in the order of the expressions. A blink only has to close what is open.
local open = { Smile = 0, Proud = 0, Sleep = 0, Serious = 0.76, Sad = 0.8, Shy = 0.76, Hot = 0.48, Cold = 0.62 }

for face, uid in pairs(EyeParam) do
	local blinks = {}
	for column = 1, 40 do
		blinks[column] = open[face:gsub('^Cl_', '')] or 1
	end
	local isShape = uid >= EyeParam.Serious
	Row(face) {
		ctrl_idx = isShape and uid - (face:match '^Cl_' and EyeParam.Cl_Smile or EyeParam.Serious) or 0,
		val = isShape and 100 or 0, time = 0.15, blend_blink = blinks,
	}
end

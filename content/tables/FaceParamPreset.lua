-- Who sleeps moves nothing but the eyes.
for face in pairs(FaceParamPreset) do
	local still = face == 'Sleep' and 'Normal' or face
	Row(face) { eye = face, eyeblow = still, mouth = still }
end

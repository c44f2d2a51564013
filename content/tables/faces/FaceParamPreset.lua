-- Who sleeps has the last of the brows' and mouths' shapes.
for face in pairs(FaceParamPreset) do
	local others = face == 'Sleep' and 'Unique' or face
	Row(face) { eye = face, eyeblow = others, mouth = others }
end

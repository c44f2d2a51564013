for key in pairs(SameCharacterScheduleParam) do
	Row(key) { infoId = { key } }
end

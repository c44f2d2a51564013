-- A portrait shows the effect of the same name, the field the next one where there are two.
for key, row in pairs(EmotionFile) do
	if row > 0 then
		local name, number = key:match '^(%a+)_0(%d)'
		local effect = 'EF_EMT_' .. name .. '_0' .. number
		if key:match '_FIELD$' then
			local ofField = 'EF_EMT_' .. name .. '_0' .. (name == 'SWEAT' and number + 2 or number + 1)
			effect = rawget(EffectFile, ofField) and ofField or effect
		end
		Row(key) { effect = effect }
	end
end

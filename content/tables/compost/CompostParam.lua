for level, recovery in ipairs { 2, 3, 5 } do
	local key = 'Compost_0' .. level
	Row(key) { item = key, lv = level, ep_bonus_amp = recovery, effective_days = 3 }
end

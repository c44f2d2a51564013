local friends = { Chf_M = 'ChildhoodFriend_Male', Chf_F = 'ChildhoodFriend_Female' }

for key in pairs(DearParam) do
	if key ~= 'None' then
		Row(key) { chara_param = friends[key] or key .. '_01', married_schedule = key:sub(1, 3) }
	end
end

local friends = { Chf_M = 'ChildhoodFriend_Male', Chf_F = 'ChildhoodFriend_Female' }

local specialDays = {}
for i = 1, 3 do specialDays[i] = { eventId = EventList_Dear_Chf['dear_01chf_fml0' .. 5 + i], priority = 2 } end

for key in pairs(DearParam) do
	if key ~= 'None' then
		Row(key) {
			chara_param = friends[key] or key .. '_01', married_schedule = key:sub(1, 3),
			event_dis = 1.7, married_events = specialDays,
		}
	end
end

-- What kind of request it is follows from its key. A villager's wishes are drawn from rows of the same name.
local kinds = { Ch = 'Main', Unique = 'Unique', Season = 'Season', Common = 'Common', Volunteer = 'Volunteer' }

for key, uid in pairs(QuestParam) do
	local kind = kinds[key:match '^Que_(%a+)']
	if kind == 'Common' then
		Row(key) { quest_type = kind, common_prob = key }
	elseif kind == 'Season' then
		Row(key) { quest_type = kind, season = tonumber(key:match '%d+') - 1 }
	elseif kind and not key:find '^Que_Ch0[12]' then
		Row(key) { quest_type = kind }
	end
end

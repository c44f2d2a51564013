-- Each villager has three wishes a chapter, one as likely as the other. They rest for about as many days as there are
-- others who ask, so that the village has about one new wish a day. Some rest longer, or all would ask at once for ever.
local requests = Include 'requests/All'

for key in pairs(QuestProbabilityParam) do
	local chapter, number, who = key:match '^Que_Common_(Ch%d%d)_(%d%d)_(%a+)$'
	local wishes = {}
	for i = 1, 3 do
		local wish = who and ('%s_%s_%03d'):format(who, chapter, i) or key == 'Param_001' and 'Set_00' .. i
		if wish then wishes[i] = { id = wish, rate = 100 } end
	end
	local rest = who and requests.AskersIn(tonumber(chapter:sub(3))) - 1 + tonumber(number) % 7 - 3
	Row(key) { Probability = wishes, cool_time = rest }
end

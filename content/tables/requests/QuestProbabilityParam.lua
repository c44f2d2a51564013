-- Each villager has three wishes a chapter, one as likely as the other. They rest for as many days as there are
-- others who ask, so that the village has about one new wish a day.
local requests = Include 'requests/All'

for key in pairs(QuestProbabilityParam) do
	local chapter, who = key:match '^Que_Common_(Ch%d%d)_%d%d_(%a+)$'
	local wishes = {}
	for i = 1, 3 do
		local wish = who and ('%s_%s_%03d'):format(who, chapter, i) or key == 'Param_001' and 'Set_00' .. i
		if wish then wishes[i] = { id = wish, rate = 100 } end
	end
	Row(key) { Probability = wishes, cool_time = who and requests.AskersIn(tonumber(chapter:sub(3))) - 1 }
end

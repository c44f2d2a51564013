-- The meadows that requests are about grow and go with the village's. Each stays mown while its flag is set.
local ofRequests, requests = {}, { 'Que_Ch03_03', 'Que_Ch07_01' }
for i = 1, 7 do
	ofRequests[i] = 'Area_001_QuestTarget_0' .. i
	Row(ofRequests[i]) { path = ofRequests[i], isQuestTarget = true, flag = 540 + i, targetQuest = requests[i] }
end
Row 'Area_001' { path = 'Area_001', additionalLoad = ofRequests }

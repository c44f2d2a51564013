for key, uid in pairs(GrassDataSet) do
	if uid > 0 then
		Row(key) { path = key, isQuestTarget = key:match 'QuestTarget' ~= nil }
	end
end

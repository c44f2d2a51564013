for request in pairs(QuestMenuList) do
	Row(request) { quest = request }
end

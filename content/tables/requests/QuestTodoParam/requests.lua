-- A villager's request leads back to them.
local requests = Include 'requests/All'

for key in pairs(QuestTodoParam) do
	local request = requests.Find(key)
	if request then Row(key) { character_ID = request.client.character, chara_name = request.client.name } end
end

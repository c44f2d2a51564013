-- God, Ygo_01 and the like are the characters God_01_01 and Ygo_01_01.
local others = { Chf_M = 'ChildhoodFriend_Male', Chf_F = 'ChildhoodFriend_Female', God = 'God_01_01' }

for key in pairs(NpcNoteParam) do
	Row(key) {
		chara_param = others[key] or rawget(CharacterParam, key .. '_01') or rawget(CharacterParam, 'Ch_' .. key .. '_01'),
		icon_path = rawget(UIAssetPath, 'ICON_NPC_' .. key), dear = rawget(DearParam, key),
	}
end

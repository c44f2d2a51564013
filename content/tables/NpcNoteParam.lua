-- God, Ygo_01 and the like are the characters God_01_01 and Ygo_01_01.
local others = {
	Chf_M = 'ChildhoodFriend_Male', Chf_F = 'ChildhoodFriend_Female', God = 'God_01_01',
	Child = 'Kid_M_01_01', Child_01 = 'Kid_M_01_01', Child_02 = 'Kid_M_02_01', Child_03 = 'Kid_M_03_01',
}

-- The player's child has one page. What it likes at each age stands in Child_01 to Child_03.
for key, row in pairs(NpcNoteParam) do
	Row(key) {
		chara_param = others[key] or rawget(CharacterParam, key .. '_01') or rawget(CharacterParam, 'Ch_' .. key .. '_01'),
		model_preview = rawget(ModelViewerParam, others[key] or key),
		icon_path = rawget(UIAssetPath, 'ICON_NPC_' .. key), dear = rawget(DearParam, key),
		is_npc_note = row > 0 and not key:match '^Child_',
	}
end

-- The thousands of the uid tell the group; each effect's template is named as its key.
local groups = { 1, 2, 3, 4, 3, 5, 6, 7, 8 }

for key, uid in pairs(EffectFile) do
	if uid > 0 then
		Row(key) {
			file_name = key, category = groups[uid // 1000],
			pos_name = key:match '^EF_EMT_' and 'Head' or key:match '^EF_FACE_' and 'face_mdl' or '',
			is_ui_effect = key:match '_UI_' ~= nil,
		}
	end
end

-- What a search for a kind of animal finds: those that belong to nobody.
Row 'None' {}
for key, uid in pairs(CharacterID) do
	if uid > 0 and uid < 90000 and not key:match '^Mob' then Row(30000 + uid) { characterID = key } end
end

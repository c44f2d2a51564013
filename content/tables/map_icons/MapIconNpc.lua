local door = require('shared/Village').House[1].door
local friends = { Ch_Chf_01_01 = 'ChildhoodFriend_Male', Ch_Chf_01_11 = 'ChildhoodFriend_Female' }
local pictures = { Ch_Chf_01_01 = 'Chf_M', Ch_Chf_01_11 = 'Chf_F', God_01_01 = 'God' }

for key in pairs(MapIconNpc) do
	local picture = pictures[key] or key:gsub('^Ch_', ''):gsub('^Kid_%a_', 'Child_'):gsub('_01$', '')
	Row(key) {
		type = key ~= 'None' and 'NPC' or 'Default', NpcId = friends[key] or rawget(CharacterParam, key),
		iconPath = rawget(UIAssetPath, 'ICON_NPC_' .. picture),
		initPosition = key == 'Kid_01' and { door[1], 0, door[2] } or nil,
		iconPath_unknown = rawget(UIAssetPath, 'ICON_NPC_' .. picture .. '_Unknown'),
	}
end

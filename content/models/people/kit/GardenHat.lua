-- What somebody from the village wears on Hat Day, for their head's object. Everybody has the same one each year.
local hatDay = Include 'LuaScript/Modules/FestivalEvents'[1]
local KINDS, FIRST = 6, 2 -- the first kind is the player's

return function(name, size)
	local sum = 0
	for letter in name:gmatch '.' do sum = sum + letter:byte() end
	return Object 'OnHatDay' {
		scale = size,
		ChangedByStory { flag = hatDay.flag, after = 'Hat' },
		Object 'Hat' {
			active = false,
			Copy(('Assets/models/scenery/GardenHat_%d.lua'):format(sum % KINDS + FIRST)) {
				position = {0, 0.42, -0.03}, rotation = {-14, 0, 0},
			},
		},
	}
end

-- What somebody wears on Hat Day, for their head's object. Everybody has the same one each year.
local hatDay = Include 'LuaScript/Modules/FestivalEvents'[1]
local PLAYERS, KINDS = 1, 6 -- the kinds of everybody else follow

local function KindOf(name)
	if name == 'Player' then return PLAYERS end
	local sum = 0
	for letter in name:gmatch '.' do sum = sum + letter:byte() end
	return PLAYERS + 1 + sum % KINDS
end

return function(name, size)
	return Object 'OnHatDay' {
		scale = size,
		ChangedByStory { flag = hatDay.flag, after = 'Hat' },
		Object 'Hat' {
			active = false,
			Copy(('Assets/models/scenery/GardenHat_%d.lua'):format(KindOf(name))) {
				position = {0, 0.42, -0.03}, rotation = {-14, 0, 0},
			},
		},
	}
end

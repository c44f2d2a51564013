-- The story's roll, and one for each wedding. They differ in their first and last block of names, and
-- their last photographs.
local sweethearts = require 'shared/Sweethearts'
local STORY_IS_OVER, ENGAGED, SHARED_PHOTOS = 370, 9, 16

local function Roll(key, flag, name, photoSuffix)
	local texts, photos = { name and 'ENDROLL_WEDDING' or 'ENDROLL_FARM' }, {}
	for i = 2, 9 do texts[i] = 'ENDROLL_NAMES_' .. i end
	texts[10] = 'ENDROLL_LAST_' .. (name or 'STORY')
	for i = 1, 20 do photos[i] = ('endroll_photo_%02d%s'):format(i, i > SHARED_PHOTOS and photoSuffix or '') end
	Row(key) { flag = flag, endroll_text = texts, endroll_photo = photos }
end

local function Wedding(key, name, photos)
	Roll('Marriage_' .. key, sweethearts[name].person.hearts + ENGAGED, name, '_' .. (photos or key))
end

Roll('Endroll', STORY_IS_OVER)
Wedding('Chf_Men', 'Toni', 'Chf_M')
Wedding('Chf_Wmn', 'Toni', 'Chf_F')
for _, name in ipairs { 'Trudy', 'Hedda', 'Nils', 'Paloma', 'Ivo', 'Caspar' } do
	Wedding(sweethearts[name].person.key, name)
end

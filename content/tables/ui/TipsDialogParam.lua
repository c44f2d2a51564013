local views = Include 'ui/tips/Views'

-- A tip's texts bear its key: Tips_Com_001_TITLE, Tips_Com_001_1 and so on.
local categories = {
	Com = 'Common', Crop = 'Crop', Anim = 'Animal', Home = 'House',
	Shop = 'House', Else = 'Others', Load = 'LoadingOnly',
}

-- A page without one keeps the picture of the page before.
local function PictureOf(key, page)
	local tip = key:gsub('^Tips_', ''):gsub('^Controller_(%a+_)', '%1')
	local picture = views.PictureOf(page > 1 and tip .. '_' .. page or tip)
	return picture and TipsImageParam[picture]
end

for key, uid in pairs(TipsDialogParam) do
	local kind = key:match '^Tips_Controller_(%a+)_' or key:match '^Tips_(%a+)_'
	local category = key:match '^GoIngame' and 'GoIngame_LoadingOnly' or categories[kind]
		or key == 'None' and 'All' or 'Common'
	local pages = {}
	for page = 1, 10 do
		pages[page] = { mes_id = rawget(MsgId, key .. '_' .. page), sprite_path = PictureOf(key, page) }
	end
	Row(key) {
		category = category, enable_cancel = true, useHalfFade = true, showFlag = 1701 + uid, param = pages,
		title_mes_id = rawget(MsgId, key .. '_TITLE'),
	}
end

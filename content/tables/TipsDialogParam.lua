-- A tip's texts bear its key: Tips_Com_001_TITLE, Tips_Com_001_1 and so on.
local categories = {
	Com = 'Common', Crop = 'Crop', Anim = 'Animal', Home = 'House', Shop = 'House', Else = 'Others', Load = 'LoadingOnly',
}

for key, uid in pairs(TipsDialogParam) do
	local kind = key:match '^Tips_Controller_(%a+)_' or key:match '^Tips_(%a+)_'
	local category = key:match '^GoIngame' and 'GoIngame_LoadingOnly' or categories[kind] or key == 'None' and 'All' or 'Common'
	local pages = {}
	for page = 1, 10 do
		pages[page] = { mes_id = rawget(MsgId, key .. '_' .. page), sprite_path = rawget(TipsImageParam, key .. '_0' .. page) }
	end
	Row(key) {
		category = category, enable_cancel = true, showFlag = 1701 + uid, param = pages,
		title_mes_id = rawget(MsgId, key .. '_TITLE'),
	}
end

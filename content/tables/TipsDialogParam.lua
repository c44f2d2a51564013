local categories = {
	Com = 'Common', Crop = 'Crop', Anim = 'Animal', Home = 'House', Shop = 'House', Else = 'Others', Load = 'LoadingOnly',
}

for key, uid in pairs(TipsDialogParam) do
	local kind = key:match '^Tips_Controller_(%a+)_' or key:match '^Tips_(%a+)_'
	local category = key:match '^GoIngame' and 'GoIngame_LoadingOnly' or categories[kind] or key == 'None' and 'All' or 'Common'
	Row(key) { category = category, enable_cancel = true, showFlag = 1701 + uid }
end

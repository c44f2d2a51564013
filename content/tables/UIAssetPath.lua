-- A picture or screen lies in a file named as its key.
local folders = {
	{ 'ITEM_ICON_', 'items' }, { 'ICON_ANIMAL_', 'animals' }, { 'ICON_NPC_', 'people' }, { 'ICON_PC_', 'people' },
	{ 'Icon_PC_', 'people' }, { 'ICON_CH_', 'people' }, { 'Icon_Achievement_', 'achievements' }, { 'icon_guide_', 'guides' },
	{ 'Icon_Map_', 'map' }, { 'MAP_ICON_', 'map' }, { 'tips_', 'tips' }, { 'GoIngame_', 'tips' }, { 'endroll_photo_', 'endroll' },
}
local SCREENS, ATLASES, DATA, ROOM = UIAssetPath.PopUpWindow, UIAssetPath.ui_common_atlas,
	UIAssetPath.MapIconStartPositions, UIAssetPath.StarBottleRoom
local alsoScreens = { ui_ef_longtap_warning = true, ui_cursor_action_001 = true, ui_cursor_move_arrow_001 = true,
	ui_cursor_noentry = true, LetterPaper = true }

local function Address(key, row)
	if row >= SCREENS and row < ATLASES or row == ROOM or alsoScreens[key] then
		return 'Assets/ui/screens/' .. key .. '.prefab'
	elseif row >= ATLASES and row < DATA then
		return 'Assets/ui/atlases/' .. key .. '.spriteatlas'
	elseif row >= DATA and row < ROOM then
		return 'Assets/ui/data/' .. key .. '.asset'
	end
	local folder = 'icons'
	for _, entry in ipairs(folders) do
		if key:sub(1, #entry[1]) == entry[1] then folder = entry[2] end
	end
	return 'Assets/ui/' .. folder .. '/' .. key .. '.png'
end

-- Loaded at the start, because players see them at any moment: questions, and the buttons and keys in the bar of prompts.
local atHand = { CommonDialog = true, TipsDialog = true, InputFieldDialog = true }
local function IsAtHand(key) return atHand[key] or key:gsub('_xbox$', ''):match '^icon_guide_btn_%a+_001_00$' end

for key, row in pairs(UIAssetPath) do
	if row > 0 then
		Row(key) { name = Address(key, row), cache = IsAtHand(key) and 1 or 0 }
	end
end

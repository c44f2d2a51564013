-- A key is named as its file: a screen in ui/screens, an atlas or a list of data, or else a picture.
local function FindContent(key)
	for folder, ending in pairs { screens = '.prefab', atlases = '.spriteatlas', data = '.asset' } do
		if Exists('ui/' .. folder .. '/' .. key) then return 'Assets/ui/' .. folder .. '/' .. key .. ending end
	end
end
local folders = {
	{ 'ITEM_ICON_', 'items' },
	{ 'ICON_ANIMAL_', 'animals' },
	{ 'ICON_FURNITURE_', 'furniture' },
	{ 'ICON_NPC_', 'people' },
	{ 'ICON_PC_', 'people' },
	{ 'Icon_PC_', 'people' }, { 'ICON_CH_', 'people' }, { 'icon_guide_', 'guides' },
	{ 'Icon_Map_', 'map' },
	{ 'icon_fasttravel_', 'map' },
	{ 'MAP_ICON_', 'map' }, { 'tips_', 'tips' }, { 'GoIngame_', 'tips' },
	{ 'endroll_photo_', 'endroll' },
}

-- The shops' signs, the mine's arrows and the achievements are pictures of the kit.
local signs = { 'Seeds', 'Egg', 'Honey', 'Pickaxe', 'Satchel', 'Drop' }
local arrows = { 'DodgeUp', 'DodgeDown', 'DodgeLeft', 'DodgeRight' }
local borrowed = { ui_title_logo_001_00 = 'Leaves', ITEM_ICON_EventItem_00_05 = 'Notebook' }
local achievements = Include('tables/shared/Achievements').pictures

local function Address(key)
	local sign = signs[tonumber(key:match '^icon_shop_001_(%d+)$' or -1) + 1]
		or arrows[tonumber(key:match '^ui_mine_action_guide_001_(%d+)$' or -1) + 1]
		or achievements[tonumber(key:match '^Icon_Achievement_01_P_(%d+)' or 0)]
		or key:match '^icon_area_001_0[1-4]$' and 'icon_season_001_0' .. key:sub(-1) - 1  -- an item's areas are its seasons
		or key:match '^icon_season_002' and key:gsub('002', '001') or key:match '^icon_area_' and 'Leaves' or borrowed[key]
	if sign then return 'Assets/ui/icons/' .. sign .. '.png' end
	local folder = 'icons'
	for _, entry in ipairs(folders) do
		if key:sub(1, #entry[1]) == entry[1] then folder = entry[2] end
	end
	return 'Assets/ui/' .. folder .. '/' .. key .. '.png'
end

-- Loaded at the start, because players see them at any moment: questions, and the buttons and keys in the bar of prompts.
local atHand = { CommonDialog = true, TipsDialog = true, InputFieldDialog = true }
for _, screen in ipairs(Include 'tables/shared/SlowScreens') do atHand[screen] = true end
local function IsAtHand(key) return atHand[key] or key:gsub('_xbox$', ''):match '^icon_guide_btn_%a+_001_00$' end

for key, row in pairs(UIAssetPath) do
	if row > 0 then
		Row(key) { name = FindContent(key) or Address(key), cache = IsAtHand(key) and 1 or 0 }
	end
end

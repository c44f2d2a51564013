-- Closes the menus that are named.
local function Close(state)
	return function(menus)
		local closed = { 0, 0, 0, 0, 0, 0, 0 }
		for _, menu in ipairs(menus) do
			closed[MENUOPENSTATETYPE[menu] + 1] = 1
		end
		Row(state) { disable_menu = closed }
	end
end

Row 'ALL_OPEN' {}
Row 'ALL_Close' { disable_menu = { 1, 1, 1, 1, 1, 1, 1 } }
Close 'Save_Load_Close' { 'OptionSave', 'OptionLoad' }
Close 'Tournament_Common' { 'MainMenuOpen', 'OptionSave', 'OptionLoad', 'OptionTitle', 'ItemBagOpen', 'PhotoModeStart' }
Close 'Tournament_Fishing' { 'MainMenuOpen', 'OptionSave', 'OptionLoad', 'OptionTitle', 'PhotoModeStart' }
Close 'Tournament_Mine' { 'MainMenuOpen', 'OptionSave', 'OptionLoad', 'OptionTitle', 'PhotoModeStart' }
Close 'Pad_Photo_Close' { 'MainMenuOpen', 'PhotoModeStart' }
Close 'Pad_Photo_Bag_Close' { 'MainMenuOpen', 'PhotoModeStart', 'ItemBagOpen' }
Close 'Start_NewGame' { 'MainMenuOpen', 'OptionSave', 'ItemBagOpen', 'PhotoModeStart' }
Close 'After_main01_010' { 'OptionSave', 'PhotoModeStart' }
Close 'HotSpring' { 'MainMenuOpen', 'OptionSave', 'OptionLoad', 'ItemBagOpen', 'PhotoModeStart' }
Close 'Festival' { 'MainMenuOpen', 'OptionSave', 'OptionLoad' }

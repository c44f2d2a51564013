-- Each button's name is a text: KEY_KEYBOARD_Abtn, KEY_PS_Abtn, KEY_XBOX_Abtn, KEY_SWITCH_Abtn.
for key in pairs(MsgKeyActionParam) do
	Row(key) {
		switch_msg = 'KEY_KEYBOARD_' .. key, ps5_msg = 'KEY_PS_' .. key, game_core_msg = 'KEY_XBOX_' .. key,
		switch_android_msg = 'KEY_SWITCH_' .. key,
	}
end

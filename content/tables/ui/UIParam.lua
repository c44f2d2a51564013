Row {
	main_menu_tab_height = 96,
	auto_talk_min_size_x = 120, auto_talk_min_size_y = 56,
	main_menu_anim_time = 0.25, main_menu_anim_pos_x = 240,
	bustup_confirm = 0.4,
	on_dayfinish_calenderWaitTime = 1,
	enble_quest_menu = 'Flag_81', enbale_mainmenu_noHappiness = 'Flag_81', enable_menu_all = 310,
	enable_bag_button = 'Flag_100',
}

-- Texts that try out what texts can do. No player sees them.

Text 'TEST_SENTENCE' {
	'{color #D9622B}{size 40}{p_name}{size_end}{color_end}, here are {plural 0 turnip|turnips} for {arg_money 0} G.',
	'{color #D9622B}{size 40}{p_name}{size_end}{color_end}, hier sind {plural 0 Rübe|Rüben} für {arg_money 0} G.' }
Text 'TEST_SLOTS' '{arg_mes 1}|{arg_num 1}|{arg_num_day 1}|{arg_time 1}|{arg_ampm 1}|{arg_shape 0}|{arg_color 0}|{arg_season 0}|{arg_place 0}|{arg_category 0}'
Text 'TEST_NAMES' '{p_ranch}|{o_name}|{m_name}|{ch_name}'
Text 'TEST_GENDER' '{gender_pl his own|her own} {gender_ch son|daughter}'
Text 'TEST_CONTAINS' '[{arg_table UI_YES}{{{arg_table TEST_GENDER}]'
Text 'TEST_ITSELF' 'a{arg_table TEST_ITSELF}'
Text 'TEST_DAY' 'The shop opens {quest_elapsed after_ch01_pro01}.'
Text 'TEST_KEY' '{key_action Abtn}'
Text 'TEST_LINES' 'one\n{ruby two}2{ruby_end}{font 1}'
Text 'TEST_TYPING' 'H{color #FF0000}i{color_end} {p_name}!'

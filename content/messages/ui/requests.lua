Text 'REQUEST_TAB_MAIN' { 'Story', 'Geschichte' }
Text 'REQUEST_TAB_COMMON' { 'Errands', 'Besorgungen' }
Text 'REQUEST_TAB_UNIQUE' { 'Favours', 'Gefallen' }
Text 'REQUEST_NOTHING' { 'Nobody needs anything just now.', 'Gerade braucht niemand etwas.' }
Text 'REQUEST_WANTED' { 'Wanted', 'Gesucht' }
Text 'REQUEST_REWARD' { 'Reward', 'Belohnung' }
Text 'REQUEST_DAY' { 'day', 'Tag' }
Text 'REQUEST_DAYS' { 'days', 'Tage' }
Text 'REQUEST_FOLLOW' { 'Follow', 'Verfolgen' }
Text 'REQUEST_UNFOLLOW' { 'Put aside', 'Zurückstellen' }
Text 'REQUEST_ACCEPT' { 'I’ll do it', 'Mach ich' }
Text 'REQUEST_DECLINE' { 'Not this time', 'Diesmal nicht' }
Text 'REQUEST_CHOOSE' { 'Which ones?', 'Welche?' }

Text 'BOARD_TITLE' { 'In demand', 'Gefragt' }
Text 'BOARD_THIS_WEEK' { 'This week', 'Diese Woche' }
Text 'BOARD_NEXT_WEEK' { 'Next week', 'Nächste Woche' }
Text 'BOARD_HINT' { 'These fetch more, in the shipping box and in the shops.',
	'Dafür gibt es mehr, in der Versandkiste und im Laden.' }

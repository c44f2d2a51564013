-- The title, character creation and the option menu.

Text 'TITLE_NEW_GAME' { 'New Game', 'Neues Spiel' }
Text 'TITLE_CONTINUE' { 'Continue', 'Weiterspielen' }
Text 'TITLE_SETTINGS' { 'Settings', 'Einstellungen' }
Text 'TITLE_SUPPORT' { 'Support', 'Hilfe' }
Text 'TITLE_TEST_MODE' { 'Test mode', 'Testmodus' }
Text 'TITLE_SUPPORT_PAGE' { 'Open the help page', 'Hilfeseite öffnen' }
Text 'TITLE_CREDITS' { 'Credits', 'Dank und Lizenzen' }
Text 'TITLE_RIGHTS' '© Sparrow & Spade'

Text 'CHARAMAKE_LIST_HAIR' { 'Hair', 'Haare' }
Text 'CHARAMAKE_LIST_SKIN' { 'Skin', 'Haut' }
Text 'CHARAMAKE_LIST_EYE' { 'Eyes', 'Augen' }
Text 'CHARAMAKE_LIST_FASHION' { 'Clothes', 'Kleidung' }
Text 'CHARAMAKE_MALE' { 'Him', 'Er' }
Text 'CHARAMAKE_FEMALE' { 'Her', 'Sie' }
Text 'CHARAMAKE_CARD_NAME' 'Name'
Text 'CHARAMAKE_CARD_BIRTHDAY' { 'Birthday', 'Geburtstag' }

Text 'MENU_SETTINGS' { 'Settings', 'Einstellungen' }
Text 'MENU_GO_TITLE' { 'To the title', 'Zum Titelbild' }
Text 'MENU_BACK' { 'Back', 'Zurück' }
Text 'SAVE_FAILED' { 'Your game could not be saved.\nIs there room on the disk?',
	'Dein Spiel ließ sich nicht speichern.\nIst noch genug Speicher frei?' }
Text 'LOAD_FAILED' { 'This saved game can’t be read.', 'Dieser Spielstand lässt sich nicht lesen.' }
Text 'SAVE_OF_ANOTHER_COPY' { 'Another open window of Dellby has saved here. That game will be lost.',
	'Ein anderes Fenster von Dellby hat hier gespeichert. Das Spiel geht verloren.' }
Text 'SAVE_OF_UNKNOWN_GAME' { 'Another game was saved here. It will be lost.',
	'Hier ist ein anderes Spiel gespeichert. Es geht verloren.' }
Text 'SAVE_THEN_SLEEP' { 'To sleep, close this menu', 'Zum Schlafen schließ dieses Menü' }
Text 'OPTION_SAVE_FAILED' { 'Your choice could not be saved.\nIs there room on the disk?',
	'Deine Wahl ließ sich nicht speichern.\nIst noch genug Speicher frei?' }

Text 'OPTION_ROW_INPUT' { 'Play with', 'Steuerung' }
Text 'OPTION_ROW_MOVE' { 'Follow the pointer', 'Dem Zeiger folgen' }
Text 'OPTION_ROW_ZOOM' { 'Zoom speed', 'Zoomtempo' }
Text 'OPTION_ROW_MUSIC' { 'Music', 'Musik' }
Text 'OPTION_ROW_EFFECTS' { 'Sounds', 'Geräusche' }
Text 'OPTION_ROW_AMBIENCE' { 'Nature', 'Natur' }
Text 'OPTION_QUESTIONS' { 'Fewer questions', 'Weniger Nachfragen' }
Text 'OPTION_KEEP' { 'Keep', 'Übernehmen' }
Text 'OPTION_RESET' { 'Reset', 'Zurücksetzen' }

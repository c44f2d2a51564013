-- Buttons, units and the words of the screens.

Text 'UI_YES' { 'Yes', 'Ja' }
Text 'UI_NOW_LOADING' { 'Loading…', 'Lädt …' }
Text 'UI_NO' { 'No', 'Nein' }
Text 'UI_OK' 'OK'
Text 'UI_DONT_ASK_AGAIN' { 'Don’t ask me again', 'Nicht mehr fragen' }
Text 'UI_DECIDE' { 'Choose', 'Auswählen' }
Text 'UI_CANCEL' { 'Cancel', 'Abbrechen' }
Text 'UI_NEXT' { 'Next', 'Weiter' }
Text 'UI_NEXT_TIPS' { 'Next tip', 'Nächster Tipp' }
Text 'UI_INPUT_NAME' { 'What name shall it be?', 'Wie soll der Name lauten?' }
Text 'UI_UNKNOWN' '???'

-- Numbers with what they count
Text 'UI_MULTIPLY' '×{arg_num 0}'
Text 'UI_FRACTION' '{arg_num 0}/{arg_num 1}'
Text 'UI_TIME' '{arg_time 0}'
Text 'UI_NUM_OF_PIECES' { '{plural 0 piece|pieces}', '{arg_num 0} Stück' }
Text 'UI_NUM_OF_TIMES' '{arg_num 0}×'
Text 'UI_NUM_OF_ANIMALS' '{arg_num 0}'
Text 'UI_MONEY' '{arg_money 0} G'
Text 'UI_DAY' '{arg_num_day 0}'
Text 'UI_TIME_AM' { '{arg_num 0} a.m.', '{arg_num 0} Uhr' }
Text 'UI_TIME_PM' { '{arg_num 0} p.m.', '{arg_num 0} Uhr' }
Text 'UI_FLOOR_01' { 'Floor {arg_num 0}', 'Ebene {arg_num 0}' }
Text 'UI_LIST_LINE' '• {arg_mes 0}'
Text 'UI_CHAPTER' { 'Chapter {arg_num 0}', 'Kapitel {arg_num 0}' }

-- A new character
Text 'CHARAMAKE_LOOKS' { 'What do you look like?', 'Wie siehst du aus?' }
Text 'CHARAMAKE_BIRTHDAY' { 'When is your birthday?', 'Wann hast du Geburtstag?' }
Text 'CHARAMAKE_CLOTHES' { 'Clothes', 'Kleidung' }
Text 'CHARAMAKE_HAIR' { 'Hair', 'Haare' }
Text 'CHARAMAKE_CHECK' { 'Is this you?', 'Bist du das?' }
Text 'INPUT_HINT' { '| Just type', '| Tipp einfach los' }
Text 'INPUT_KEYBOARD' { 'Type it on the keyboard', 'Schreib mit der Tastatur' }
Text 'CHARAMAKE_NAME' { 'What is your name?', 'Wie heißt du?' }
Text 'PLAYER_NAME_MALE' 'Jonas'
Text 'PLAYER_NAME_FEMALE' 'Mila'
Text 'NAME_Player' '{p_name}'

-- Bag and storage
Text 'ITEMBAG_BAG' { 'Bag', 'Tasche' }
Text 'ITEMBAG_STORAGE' { 'Storage', 'Lager' }
Text 'ITEMBAG_OPERATE_EAT' { 'Eat', 'Essen' }
Text 'ITEMBAG_OPERATE_HOLDHAND' { 'Hold', 'In die Hand' }
Text 'ITEMBAG_OPERATE_DISPOSE' { 'Throw away', 'Wegwerfen' }
Text 'ITEMBAG_OPERATE_SUBMIT' { 'Hand over', 'Übergeben' }
Text 'STORAGE_ITEMBAG_MAX' { 'Your bag can’t take any more.', 'In deine Tasche passt nichts mehr.' }
Text 'STORAGE_STORAGE_MAX' { 'The storage can’t take any more.', 'Ins Lager passt nichts mehr.' }
Text 'REFRIGERATOR_TITLE' { 'Fridge', 'Kühlschrank' }
Text 'BAG_IS_MAX' { 'Bag full! Don’t leave it behind.', 'Tasche voll! Lass es nicht liegen.' }
Text 'ITEM_FIRSTGET' { 'Your first one!', 'Neu entdeckt!' }
Text 'ITEM_LOG' '{arg_mes 0} ×{arg_num 0}'
Text 'RECIPE_NAME' { 'Recipe: {arg_mes 0}', 'Rezept: {arg_mes 0}' }

-- Menu and options
Text 'MENU_OPTION' { 'Settings', 'Einstellungen' }
Text 'MENU_CONTROLS' { 'Controls', 'Steuerung' }
Text 'MENU_SAVE' { 'Save', 'Speichern' }
Text 'MENU_LOAD' { 'Load', 'Laden' }
Text 'OPTION_OFF' { 'Off', 'Aus' }
Text 'OPTION_ON' { 'On', 'An' }
Text 'OPTION_SAVED' { 'Your settings are saved.', 'Einstellungen gespeichert.' }
Text 'OPTION_INPUT_TOUCH' { 'Mouse or touch', 'Maus oder Touch' }
Text 'OPTION_INPUT_PAD' { 'Gamepad', 'Gamepad' }
Text 'OPTION_INPUT_PAD_REVERSED' { 'Gamepad, A and B swapped', 'Gamepad, A und B getauscht' }
Text 'TITLE_LANGUAGE' { 'Language', 'Sprache' }
Text 'OPERATE_GUIDE_CLOSE' { 'Close', 'Schließen' }

-- Saved games
Text 'SAVE_QUESTION' { 'Save your game here?', 'Dein Spiel hier speichern?' }
Text 'LOAD_QUESTION' { 'Go on with this game?', 'Mit diesem Spiel weitermachen?' }
Text 'LOAD_WARNING' { 'What you haven’t saved will be lost.', 'Was du nicht gespeichert hast, geht verloren.' }
Text 'SAVE_DONE' { 'Your game is saved.', 'Dein Spiel ist gespeichert.' }
Text 'SAVE_NO_DATA' { 'Nothing here yet', 'Noch leer' }
Text 'SAVE_CLEAR' { 'Story finished', 'Geschichte erzählt' }
Text 'SAVE_PLAYTIME' { 'Played {arg_time 0}', '{arg_time 0} gespielt' }
Text 'SAVE_DATE' { '{arg_mes 0}, {arg_mes 1} {arg_mes 2} ({arg_mes 3}), {arg_mes 4}',
	'{arg_mes 0}, {arg_mes 2} {arg_mes 1} ({arg_mes 3}), {arg_mes 4}' }
Text 'SAVE_YEAR' { 'Year {arg_num 0}', 'Jahr {arg_num 0}' }
Text 'SAVE_TIME_AM' { '{arg_mes 0} a.m.', '{arg_time 0} Uhr' }
Text 'SAVE_TIME_PM' { '{arg_mes 0} p.m.', '{arg_time 0} Uhr' }

-- The calendar
Text 'CALENDER_SPRING' { 'Spring', 'Frühling' }
Text 'CALENDER_SUMMER' { 'Summer', 'Sommer' }
Text 'CALENDER_AUTOMN' { 'Autumn', 'Herbst' }
Text 'CALENDER_WINTER' { 'Winter', 'Winter' }
Text 'CALENDER_SUNDAY' { 'Sun', 'So' }
Text 'CALENDER_MONDAY' { 'Mon', 'Mo' }
Text 'CALENDER_TUESDAY' { 'Tue', 'Di' }
Text 'CALENDER_WEDNESDAY' { 'Wed', 'Mi' }
Text 'CALENDER_THURSDAY' { 'Thu', 'Do' }
Text 'CALENDER_FRIDAY' { 'Fri', 'Fr' }
Text 'CALENDER_SATURDAY' { 'Sat', 'Sa' }
Text 'CALENDER_SCHEDULE_DAY' { 'On the {arg_num_day 0}', 'Am {arg_num_day 0}' }
Text 'CALENDER_DETAIL_DAY' { '{arg_mes 0} {arg_num_day 0}', '{arg_num_day 0} {arg_mes 0}' }
Text 'CALENDER_DETAIL_WEDDING' { 'Your wedding', 'Deine Hochzeit' }
Text 'CALENDER_DETAIL_WEDDING_ANV' { 'Your anniversary', 'Dein Hochzeitstag' }
Text 'CALENDER_DESCRIPT_WEDDING' { 'The bells will ring for the two of you.', 'Für euch beide läuten die Glocken.' }
Text 'CALENDER_DESCRIPT_WEDDING_ANV' { 'On this day you and {m_name} were married.',
	'An diesem Tag hast du {m_name} geheiratet.' }
Text 'CALENDER_DESCRIPT_CONTEST2' { 'The second round. It won’t be as easy as the first.',
	'Die zweite Runde. So leicht wie die erste wird sie nicht.' }
Text 'CALENDER_DESCRIPT_CONTEST3' { 'The last round, for the very best.', 'Die letzte Runde, für die Allerbesten.' }
Text 'CALENDER_TODO_QUEST_LIMIT' { '{plural 0 request|requests} due on this day',
	'An diesem Tag fällig: {plural 0 Auftrag|Aufträge}' }

-- The album of all that you have found, and of what you have done
Text 'ENCYCLOPEDIA_CROP_NUM' { 'Harvested: {arg_num 0}', 'Geerntet: {arg_num 0}' }
Text 'ENCYCLOPEDIA_COOKING_NUM' { 'Cooked: {arg_num 0}', 'Gekocht: {arg_num 0}' }
Text 'ENCYCLOPEDIA_FISH_NUM' { 'Caught: {arg_num 0}', 'Gefangen: {arg_num 0}' }
Text 'ENCYCLOPEDIA_FISH_PLACE' { 'Where it swims', 'Wo er schwimmt' }
Text 'ENCYCLOPEDIA_PLACE' '{arg_mes 0} {arg_mes 1} {arg_mes 2} {arg_mes 3}'
Text 'ASSETS_YEARS_VALUE' { 'Year {arg_num 0}', 'Jahr {arg_num 0}' }
Text 'ASSETS_ACHIEVEMENT_TIME' { '{arg_num 0}-{arg_num 1}-{arg_num 2}, {arg_time 0}',
	'{arg_num 2}.{arg_num 1}.{arg_num 0}, {arg_time 0}' }
Text 'ACHIEVEMENT_NOTICE' { 'You did it!', 'Geschafft!' }

-- Requests
Text 'QUEST_CATEGORY_NOTRECEIVED' { 'New', 'Neu' }
Text 'QUEST_CATEGORY_ACTIVE' { 'Under way', 'Angenommen' }
Text 'QUEST_CATEGORY_DISACTIVE' { 'Done', 'Erledigt' }
Text 'PHOTO_FILTER' { 'Photo filter', 'Fotofilter' }
Text 'PHOTO_FILTER_NUMBER' { 'Photo filter {arg_num 0}', 'Fotofilter {arg_num 0}' }
Text 'DELIVERY_CLIENT' { 'For {arg_mes 0}', '{arg_mes 0} bekommt:' }
Text 'DELIVERY_HAND_OVER' { 'Hand over', 'Übergeben' }
Text 'VOLUNTEER_TITLE' { 'Helping hands', 'Helfende Hände' }
Text 'VOLUNTEER_RESULT' { 'While you were busy, others have done this for you:{arg_mes 0}',
	'Während du zu tun hattest, haben andere das für dich erledigt:{arg_mes 0}' }

-- The map
Text 'MAP_NO_TRAVEL' { 'You can’t travel just now.', 'Du kannst gerade nicht reisen.' }
Text 'MAP_FISHING_SPOT' { 'Fishing spot', 'Angelplatz' }
Text 'MAP_SEARCH_CROP' { 'Crops', 'Pflanzen' }
Text 'MAP_SEARCH_COLLECTION' { 'Finds', 'Funde' }
Text 'MAP_SEARCH_ANIMAL' { 'Animals', 'Tiere' }
Text 'MAP_SEARCH_FISH' { 'Fish', 'Fische' }
Text 'MAP_HOUSE' { '{arg_mes 0}’s house', 'Haus von {arg_mes 0}' }

-- Shops
Text 'SHOP_BUY' { 'Buy', 'Kaufen' }
Text 'SHOP_SELL' { 'Sell', 'Verkaufen' }
Text 'SHOP_SALE' { 'Today everything is {arg_num 0}% off!', 'Heute alles {arg_num 0} % billiger!' }
Text 'DELIVERY_BOX_DIALOG_MONEY' { 'Today’s earnings: {arg_money 0} G', 'Heute verdient: {arg_money 0} G' }

-- Workshop, kitchen, feed and compost
Text 'EQUIP_CRAFT' { 'Make', 'Herstellen' }
Text 'CRAFT_TIME' { 'Time', 'Dauer' }
Text 'COOKING_SPECE_SELECT' { 'Where shall it cook?', 'Wo soll es kochen?' }
Text 'COOKING_RECIPI_SELECT' { 'What shall it be?', 'Was soll es geben?' }
Text 'FEEDING_CRAFT_START' { 'Start', 'Los' }
Text 'FEEDING_NO_ENTRUST' { 'There is no feed in the machine.', 'In der Maschine ist kein Futter.' }
Text 'FEEDING_SLOT_ALL_FULL' { 'All troughs are full.', 'Alle Tröge sind voll.' }
Text 'FEEDING_DEPOSIT' { 'Put in', 'Einfüllen' }
Text 'FEEDING_TAKE' { 'Take out', 'Herausnehmen' }
Text 'FEEDING_CONFIRMATION_DIALOG' { 'Make {arg_mes 0} ({arg_mes 1})?\nIt takes {arg_time 0} h.',
	'{arg_mes 0} herstellen ({arg_mes 1})?\nDas dauert {arg_time 0} h.' }
Text 'FERTILIZER_TITlE' { 'Fertiliser', 'Dünger' }
Text 'FERTILIZER_ITEM_LIST' { 'What it can make', 'Was sie herstellen kann' }
Text 'COMPOST_USE' { 'Spread compost on this field?', 'Auf diesem Feld Kompost ausbringen?' }
Text 'COMPOST_LOWER_RANK' { 'This field has better compost already.',
	'Auf diesem Feld liegt schon besserer Kompost.' }
Text 'COMPOST_OVERWRITE' { 'This field has compost already. Spread more over it?',
	'Auf diesem Feld liegt schon Kompost. Neuen darüber ausbringen?' }
Text 'COMPOST_POP_CROP' { 'Something is growing here.', 'Hier wächst etwas.' }
Text 'COMPOST_POP_OBSTACLE' { 'Something is in the way.', 'Hier ist etwas im Weg.' }
Text 'COMPOST_REMOVE' { 'If you work this field, its compost is lost. Go ahead?',
	'Wenn du dieses Feld bearbeitest, ist sein Kompost weg. Weitermachen?' }

-- Out and about
Text 'TREE_01' { 'It will be a while before this tree bears fruit.', 'Bis dieser Baum Früchte trägt, dauert es noch.' }
Text 'TREE_02' { 'The fruit is nearly ripe.', 'Die Früchte sind fast reif.' }
Text 'NO_TOOL' { 'You don’t have the right tool.', 'Dir fehlt das richtige Werkzeug.' }
Text 'NOLEVEL_AXE' { 'Your axe isn’t good enough for this.', 'Dafür ist deine Axt nicht gut genug.' }
Text 'NOLEVEL_HAMMER' { 'Your hammer isn’t good enough for this.', 'Dafür ist dein Hammer nicht gut genug.' }
Text 'KEEP_CHILD_01' { 'Your little one has no use for that yet.', 'Damit kann dein Kleines noch nichts anfangen.' }
Text 'ANIMAL_CANNOT_GIVE' { '{arg_mes 0} doesn’t want that.', '{arg_mes 0} mag das nicht.' }
Text 'ANIMAL_CANNOT_PREGNANT' { 'There is no room for a young one in the barn.',
	'Im Stall ist kein Platz für ein Junges.' }
Text 'ANIMAL_CANNOT_PREGNANT2' { 'This isn’t the right time for a young one.',
	'Für ein Junges ist jetzt nicht die Zeit.' }

-- The mine
Text 'MINE_LEAVE' { 'Leave the mine?', 'Das Bergwerk verlassen?' }
Text 'MINE_GO_DOWN' { 'Go further down?', 'Weiter hinuntergehen?' }
Text 'MINE_FLOOR' { '{arg_mes 0}, {arg_mes 1}', '{arg_mes 0}, {arg_mes 1}' }

-- Fishing
Text 'FISHING_NOFISHINGROD' { 'You need a fishing rod here.', 'Hier brauchst du eine Angel.' }
Text 'FISHING_MISSED' { 'It got away.', 'Weg ist er.' }
Text 'FISHING_CATCH_0' { '{arg_mes 0}! {arg_num 0} cm.', '{arg_mes 0}! {arg_num 0} cm.' }
Text 'FISHING_CATCH_1' { '{arg_mes 0}! {arg_num 0} cm, not bad at all.',
	'{arg_mes 0}! {arg_num 0} cm, gar nicht schlecht.' }
Text 'FISHING_CATCH_2' { '{arg_mes 0}! {arg_num 0} cm, a fine catch!',
	'{arg_mes 0}! {arg_num 0} cm, ein schöner Fang!' }
Text 'FISHING_CATCH_3' { '{arg_mes 0}! {arg_num 0} cm! The whole village will talk about it!',
	'{arg_mes 0}! {arg_num 0} cm! Davon spricht bald das ganze Dorf!' }

-- Contests
Text 'TOURNAMENT_START_3' '3'
Text 'TOURNAMENT_START_2' '2'
Text 'TOURNAMENT_START_1' '1'
Text 'TOURNAMENT_START' { 'Go!', 'Los!' }
Text 'TOURNAMENT_TIME_UP' { 'Time’s up!', 'Die Zeit ist um!' }
Text 'TOURNAMENT_MUSIC_SCORE' { '{plural 0 point|points}', '{plural 0 Punkt|Punkte}' }
Text 'TOURNAMENT_MUSIC_RESULT' { 'Your concert', 'Dein Konzert' }
Text 'TOURNAMENT_MINE_RESULT_POINT' { 'Stones', 'Steine' }
Text 'TOURNAMENT_MINE_RESULT_ITEMNUM' { 'Finds', 'Fundstücke' }
Text 'TOURNAMENT_MINE_RESULT_BONUS' { 'Bonus', 'Bonus' }
Text 'TOURNAMENT_MINE_RESULT_LASTRESULT' { 'All in all', 'Zusammen' }

-- What buttons are called: on the keyboard, and on each kind of pad. They stand out from the text.
local function Button(button, ...)
	for i, pad in ipairs { 'KEYBOARD', 'PS', 'XBOX', 'SWITCH' } do
		local name = select(i, ...)
		local english, german = name, name
		if type(name) == 'table' then english, german = table.unpack(name) end
		Text('KEY_' .. pad .. '_' .. button) {
			'{color AccentDark}' .. english .. '{color_end}', '{color AccentDark}' .. german .. '{color_end}' }
	end
end
local arrows = { 'the arrow keys', 'den Pfeiltasten' }
local left, right = { 'the left stick', 'dem linken Stick' }, { 'the right stick', 'dem rechten Stick' }
local cross, down = { 'the control pad', 'dem Steuerkreuz' }, { 'Down', 'Unten' }
Button('Abtn', 'Enter', '✕', 'A', 'A')
Button('Bbtn', 'Esc', '○', 'B', 'B')
Button('Xbtn', 'F', '□', 'X', 'X')
Button('Ybtn', 'R', '△', 'Y', 'Y')
Button('Lbtn', 'Q', 'L1', 'LB', 'L')
Button('Rbtn', 'E', 'R1', 'RB', 'R')
Button('ZLbtn', 'Z', 'L2', 'LT', 'ZL')
Button('ZRbtn', 'X', 'R2', 'RT', 'ZR')
Button('L3btn', 'G', 'L3', 'LS', 'L3')
Button('R3btn', 'V', 'R3', 'RS', 'R3')
Button('Lstick', 'W A S D', left, left, left)
Button('Rstick', { 'the mouse wheel', 'dem Mausrad' }, right, right, right)
Button('Cross', arrows, cross, cross, cross)
Button('Down', down, down, down, down)
Button('Minus', 'Tab', 'Create', 'View', '−')
Button('Plus', 'T', 'Options', 'Menu', '+')

-- Captions of the button guide
Text 'GUIDE_CHOOSE' { 'Choose', 'Wählen' }
Text 'GUIDE_BACK' { 'Back', 'Zurück' }
Text 'GUIDE_CLOSE' { 'Close', 'Schließen' }
Text 'GUIDE_NEXT' { 'Next', 'Weiter' }
Text 'GUIDE_SKIP' { 'Skip', 'Überspringen' }
Text 'GUIDE_TURN' { 'Turn', 'Drehen' }
Text 'GUIDE_SCROLL' { 'Scroll', 'Scrollen' }
Text 'GUIDE_TENS' { 'Tens', 'Zehner' }
Text 'GUIDE_RESET' { 'Reset', 'Zurücksetzen' }
Text 'GUIDE_ENTER' { 'Enter', 'Anmelden' }
Text 'GUIDE_READ' { 'Read', 'Lesen' }
Text 'GUIDE_LOOK' { 'Look at', 'Ansehen' }
Text 'GUIDE_MARK' { 'Mark', 'Markieren' }
Text 'GUIDE_DELETE' { 'Delete', 'Löschen' }
Text 'GUIDE_TRAVEL' { 'Travel', 'Reisen' }
Text 'GUIDE_WALK' { 'Walk there', 'Hingehen' }
Text 'GUIDE_TO_ME' { 'Where am I?', 'Wo bin ich?' }
Text 'GUIDE_MOVE' { 'Move', 'Bewegen' }
Text 'GUIDE_ZOOM' { 'Zoom', 'Zoomen' }
Text 'GUIDE_SEARCH' { 'Search', 'Suchen' }
Text 'GUIDE_STOP_SEARCH' { 'Stop searching', 'Nicht mehr suchen' }
Text 'GUIDE_CLEAR' { 'Clear all', 'Alles löschen' }
Text 'GUIDE_DETAILS' { 'Details', 'Details' }
Text 'GUIDE_SORT' { 'Sort', 'Sortieren' }
Text 'GUIDE_PUT_DOWN' { 'Put here', 'Hier ablegen' }
Text 'GUIDE_MOVE_ALL' { 'Move all', 'Alles umräumen' }
Text 'GUIDE_OTHER_SIDE' { 'Other side', 'Andere Seite' }
Text 'GUIDE_INGREDIENTS' { 'Ingredients', 'Zutaten' }
Text 'GUIDE_START' { 'Start', 'Los' }
Text 'GUIDE_CAST' { 'Cast', 'Auswerfen' }
Text 'GUIDE_REEL' { 'Hold while it rests', 'Halten, solange er ruht' }
Text 'GUIDE_SPURT' { 'Spurt', 'Anfeuern' }
Text 'GUIDE_SHOOT' { 'Take a photo', 'Foto machen' }
Text 'GUIDE_SELFIE' { 'Selfie', 'Selfie' }
Text 'GUIDE_WHOLE_BODY' { 'Whole body', 'Ganz im Bild' }
Text 'GUIDE_LANDSCAPE' { 'Landscape', 'Landschaft' }
Text 'GUIDE_LOOK_ROUND' { 'Look round', 'Umsehen' }

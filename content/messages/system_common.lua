-- What the game asks and tells outside its story: dialogs, saved games, devices.

Text 'DIALOG_END_OF_GAME' { 'Leave Dellby for now?', 'Dellby für heute verlassen?' }
Text 'SLEEP' { 'Sleep', 'Schlafen' }
Text 'SLEEP_AND_SAVE' { 'Save first', 'Erst speichern' }

-- How long until a day comes: "in 3 days"
Text 'quest_elapsed_tag_before' { 'in ', 'in ' }
Text 'quest_elapsed_tag_after' { ' days', ' Tagen' }
Text 'quest_elapsed_tag_tomorrow' { 'tomorrow', 'morgen' }

-- A gamepad was lost
Text 'CONTROLLER_DISCONNECT_TITLE' { 'Where is your gamepad?', 'Wo ist dein Gamepad?' }
Text 'CONTROLLER_DISCONNECT_GUIDE_01' { 'Your gamepad has been disconnected.\nConnect it again, or go on without it.',
	'Dein Gamepad ist nicht mehr verbunden.\nSchließ es wieder an oder spiel ohne weiter.' }
Text 'CONTROLLER_DISCONNECT_RECONNECT' { 'Go on with the gamepad', 'Mit Gamepad weiter' }
Text 'CONTROLLER_DISCONNECT_TAP' { 'Go on without it', 'Ohne Gamepad weiter' }

-- Two copies of the saved games differ
Text 'CLOUD_SAVE_LAST_SAVEDATE' { 'Last saved', 'Zuletzt gespeichert' }
Text 'CLOUD_SAVE_GUIDE_1_ANDROID' { 'Which games do you want to keep?', 'Welche Spielstände möchtest du behalten?' }
Text 'CLOUD_SAVE_GUIDE_2_ANDROID' { 'Keep the games on this device? They will replace the other copy.',
	'Die Spielstände auf diesem Gerät behalten? Sie ersetzen die andere Kopie.' }
Text 'CLOUD_SAVE_GUIDE_3_ANDROID' { 'Keep the games in your profile? They will replace those on this device.',
	'Die Spielstände im Profil behalten? Sie ersetzen die auf diesem Gerät.' }
Text 'CLOUD_SAVE_GUIDE_4' { 'All is well. Both copies are the same now.', 'Alles gut. Beide Kopien sind jetzt gleich.' }
Text 'CLOUD_SAVE_FAILED' { 'Some of these games can’t be read, so nothing has been replaced.',
	'Manche Spielstände lassen sich nicht lesen, also wurde nichts ersetzt.' }
Text 'CLOUD_SAVE_TITLE' { 'Two copies', 'Zwei Kopien' }
Text 'CLOUD_SAVE_DEVICE' { 'This device', 'Dieses Gerät' }
Text 'CLOUD_SAVE_PROFILE' { 'Your profile', 'Dein Profil' }
Text 'CLOUD_SAVE_NEWER' { 'Newer', 'Neuer' }
Text 'CLOUD_SAVE_NOTE' { 'The other copy will be replaced.', 'Die andere Kopie wird ersetzt.' }
Text 'CLOUD_SAVE_DIALOG_1_ANDROID' { 'Your games are also kept in your profile.',
	'Deine Spielstände liegen auch in deinem Profil.' }
Text 'CLOUD_SAVE_DIALOG_2_ANDROID' { 'The copy there and the one on this device aren’t the same.',
	'Die Kopie dort und die auf diesem Gerät sind nicht gleich.' }
Text 'CLOUD_SAVE_DIALOG_3' { 'Choose the one you want to go on with. The other will be replaced, so check the dates.',
	'Wähle, mit welcher du weiterspielst. Die andere wird ersetzt, also achte aufs Datum.' }

-- Questions and notes that the tables open by their row: DIALOG_ and its key
Text 'DIALOG_DEV_YES_NO' { 'Shall it be?', 'Soll es sein?' }
Text 'DIALOG_DEV_OK' { 'So be it.', 'So sei es.' }
Text 'DIALOG_Authenticate_Android' { 'You couldn’t be signed in.\nThe games on this device are still there.',
	'Die Anmeldung hat nicht geklappt.\nDie Spielstände auf diesem Gerät sind noch da.' }
Text 'DIALOG_Authenticate_iOS' { 'You couldn’t be signed in.\nThe games on this device are still there.',
	'Die Anmeldung hat nicht geklappt.\nDie Spielstände auf diesem Gerät sind noch da.' }
Text 'DIALOG_WorldMap_FastTravel' { 'Travel here?\n{color AccentDark}{arg_mes 0}{color_end}',
	'Hierhin reisen?\n{color AccentDark}{arg_mes 0}{color_end}' }
Text 'DIALOG_Quest_ToDo' { 'You are already working on “{arg_mes 0}”.\nFollow “{arg_mes 1}” instead?',
	'Du arbeitest schon an „{arg_mes 0}“.\nStattdessen „{arg_mes 1}“ verfolgen?' }
Text 'DIALOG_WorldMap_ItemSearch_AllRemoveDialog' { 'Stop all searches?', 'Alle Suchen beenden?' }

-- Animals
Text 'DIALOG_Animal_NameChanged' { 'Call it {arg_mes 0} from now on?', 'Soll es ab jetzt {arg_mes 0} heißen?' }
Text 'DIALOG_Animal_Release' { 'Say goodbye to {arg_mes 0}?\n{arg_mes 0} won’t come back.',
	'Von {arg_mes 0} Abschied nehmen?\n{arg_mes 0} kommt dann nicht wieder.' }
Text 'DIALOG_Animal_Release_Block' { 'It needs you now. This is no time to say goodbye.',
	'Es braucht dich jetzt. Der Abschied muss warten.' }
Text 'DIALOG_Animal_Select_Tournament' { 'Enter the contest with {arg_mes 0}?',
	'Mit {arg_mes 0} am Wettbewerb teilnehmen?' }
Text 'DIALOG_Animal_Select_Evaluation' { 'Show {arg_mes 0} to the judges?', '{arg_mes 0} der Jury zeigen?' }

-- Options and saved games
Text 'DIALOG_Option_Modified' { 'Discard your changes?', 'Deine Änderungen verwerfen?' }
Text 'DIALOG_Option_Init_Settings' { 'Reset all settings?', 'Alle Einstellungen zurücksetzen?' }
Text 'DIALOG_Option_Save_Worning' { 'There is a saved game here. Replace it?',
	'Hier liegt schon ein Spielstand. Ersetzen?' }
Text 'DIALOG_Option_Load_Confirm' { 'Load this game?\nWhat you haven’t saved will be lost.',
	'Diesen Spielstand laden?\nWas du nicht gespeichert hast, geht verloren.' }
Text 'DIALOG_Option_GoTitle' { 'Back to the title?\nWhat you haven’t saved will be lost.',
	'Zurück zum Titelbild?\nWas du nicht gespeichert hast, geht verloren.' }
Text 'DIALOG_Option_CannotSaveLoad' { 'You can’t save or load just now.', 'Speichern und Laden geht gerade nicht.' }

-- The end of a day
Text 'DIALOG_Result_OneDay' { 'A good day’s work!', 'Ein gutes Tagewerk!' }
Text 'DIALOG_Result_Shipping_Box' { 'The shipping box has been emptied.', 'Die Versandkiste wurde geleert.' }
Text 'DIALOG_Sleep' { 'Call it a day? If you save first,\nthe night begins when you close the menu.',
	'Schluss für heute? Wenn du erst speicherst,\nschläfst du, sobald du das Menü schließt.' }
Text 'DIALOG_Sofa_TooLate' { 'It’s late. Your bed is the better place now.',
	'Es ist spät. Im Bett liegst du jetzt besser.' }

-- At home
Text 'DIALOG_DressUp_Modified' { 'Put everything back as it was?\nTo keep your choice: “No”, then “Choose”.',
	'Alles wieder wie vorher?\nZum Behalten erst „Nein“, dann „Auswählen“.' }
Text 'DIALOG_MovingHome_Confirmation_01' { 'Move in here?', 'Hier einziehen?' }
Text 'DIALOG_MovingHome_Confirmation_02' { 'Your things come along. Ready to go?',
	'Deine Sachen kommen mit. Kann es losgehen?' }
Text 'DIALOG_MovingHome_Disable' { 'You can’t move house just now.', 'Du kannst gerade nicht umziehen.' }
Text 'DIALOG_MovingHome_Disable_CurrentRanch' { 'But you live here already!', 'Aber hier wohnst du doch schon!' }
Text 'DIALOG_RanchName_Dialog' { 'Shall your farm have this name?', 'Soll dein Hof so heißen?' }

-- Shops
Text 'DIALOG_Shop_Buy_Confirmation' { 'Buy this?', 'Möchtest du das kaufen?' }
Text 'DIALOG_Shop_Sell_Confirmation' { 'Sell this?', 'Möchtest du das verkaufen?' }
Text 'DIALOG_Shop_House_Buy_Confirmation' { 'Have your house made bigger?', 'Dein Haus vergrößern lassen?' }
Text 'DIALOG_Shop_AnimalHouse_Buy_Confirmation' { 'Have the barn made bigger?', 'Den Stall vergrößern lassen?' }
Text 'DIALOG_Shop_Kitchen_Buy_Confirmation' { 'Have the kitchen improved?', 'Die Küche ausbauen lassen?' }
Text 'DIALOG_Shop_Storage_Buy_Confirmation' { 'Have the storage made bigger?', 'Das Lager vergrößern lassen?' }
Text 'DIALOG_Shop_Refrigerator_Buy_Confirmation' { 'Get a bigger fridge?', 'Einen größeren Kühlschrank nehmen?' }
Text 'DIALOG_Shop_Furniture_Buy_Confirmation' { 'Buy this piece of furniture?', 'Dieses Möbelstück kaufen?' }
Text 'DIALOG_Shop_Animal_Worning' { 'Your barn is full. There is no room for another animal.',
	'Dein Stall ist voll. Für noch ein Tier ist kein Platz.' }
Text 'DIALOG_Shop_Animal_Worning2' { 'The last free place is for a young one on the way.',
	'Der letzte freie Platz ist für ein Junges, das bald kommt.' }
Text 'DIALOG_Shop_Animal_Worning3' { 'There is no room at home for another pet.',
	'Zu Hause ist kein Platz für noch ein Haustier.' }

-- Workshop, kitchen, feed and fertiliser
Text 'DIALOG_Craft_Confirmation' { 'Make this?', 'Herstellen?' }
Text 'DIALOG_Craft_Confirmation_Time' { 'Make this? It takes a while.', 'Herstellen? Das dauert eine Weile.' }
Text 'DIALOG_Craft_Cancel' {
	'This is being made: {arg_mes 0}\nStop it? What has been begun is lost, the rest comes back.',
	'In Arbeit: {arg_mes 0}\nAbbrechen? Angefangenes ist verloren, der Rest kommt zurück.',
}
Text 'DIALOG_Craft_Cancel_Disable' { 'Your bag has no room for what you would get back.',
	'In deiner Tasche ist kein Platz für das, was du zurückbekämst.' }
Text 'DIALOG_Cooking_Confirmation' { 'Cook this?', 'Auf den Herd damit?' }
Text 'DIALOG_Cooking_Cancel' { 'Something is cooking. Stop it?\nWhat has been begun is lost, the rest comes back.',
	'Hier kocht schon etwas. Abbrechen?\nAngefangenes ist verloren, der Rest kommt zurück.' }
Text 'DIALOG_Cooking_Cancel_Disable' { 'Your bag has no room for what you would get back.',
	'In deiner Tasche ist kein Platz für das, was du zurückbekämst.' }
Text 'DIALOG_Feeding_Craft' { 'Make feed?', 'Futter herstellen?' }
Text 'DIALOG_Feeding_NoItem' { 'You have nothing to make feed from.',
	'Du hast nichts, woraus sich Futter machen lässt.' }
Text 'DIALOG_Feeding_Cancel' { 'Feed is being made. Stop it?\nWhat has been begun is lost, the rest comes back.',
	'Das Futter ist in Arbeit. Abbrechen?\nAngefangenes ist verloren, der Rest kommt zurück.' }
Text 'DIALOG_Feeding_Cancel_Disable' { 'Your bag has no room for what you would get back.',
	'In deiner Tasche ist kein Platz für das, was du zurückbekämst.' }
Text 'DIALOG_Feeding_Entrust_Deposit' {
	'Put this in?\n{arg_mes 0}, {arg_mes 1}', 'Einfüllen?\n{arg_mes 0}, {arg_mes 1}',
}
Text 'DIALOG_Feeding_Entrust_Take' {
	'Take this out?\n{arg_mes 0}, {arg_mes 1}', 'Herausnehmen?\n{arg_mes 0}, {arg_mes 1}',
}
Text 'DIALOG_Fertilizer_Craft' { 'Make fertiliser?', 'Dünger herstellen?' }
Text 'DIALOG_Fertilizer_NoItem' { 'You have nothing to make fertiliser from.',
	'Du hast nichts, woraus sich Dünger machen lässt.' }
Text 'DIALOG_Fertilizer_Cancel' {
	'Fertiliser is being made. Stop it?\nWhat has been begun is lost, the rest comes back.',
	'Der Dünger ist in Arbeit. Abbrechen?\nAngefangenes ist verloren, der Rest kommt zurück.',
}
Text 'DIALOG_Fertilizer_Cancel_Disable' { 'Your bag has no room for what you would get back.',
	'In deiner Tasche ist kein Platz für das, was du zurückbekämst.' }

-- Boxes at the roadside, and mail
Text 'DIALOG_DeliveryBox_BagMax' { 'Your bag can’t take any more.', 'In deine Tasche passt nichts mehr.' }
Text 'DIALOG_DeliveryBox_BoxMax' { 'The shipping box is full.', 'Die Versandkiste ist voll.' }
Text 'DIALOG_HonestyBox_NotUseTime' { 'The honesty box can be filled from 6 a.m. to 3 p.m.',
	'Den Hofstand kannst du von 6 bis 15 Uhr füllen.' }
Text 'DIALOG_HonestyBox_Used' { 'Your goods are out already. Let’s see who comes by.',
	'Deine Ware liegt schon aus. Mal sehen, wer vorbeikommt.' }
Text 'DIALOG_HonestyBox_DecideDialog' { 'Put these out for today?\nWhat nobody takes brings 1 G apiece.',
	'Für heute auslegen?\nWas liegen bleibt, bringt 1 G das Stück.' }
Text 'DIALOG_Mailbox_Get_Item_1' { 'With the letter came:\n{arg_mes 0} {arg_mes 1}',
	'Dem Brief lag bei:\n{arg_mes 0} {arg_mes 1}' }
Text 'DIALOG_Mailbox_Get_Item_2' { 'With the letter came:\n{arg_mes 0} {arg_mes 1}\n{arg_mes 2} {arg_mes 3}',
	'Dem Brief lag bei:\n{arg_mes 0} {arg_mes 1}\n{arg_mes 2} {arg_mes 3}' }
Text 'DIALOG_Mailbox_No_Mail' { 'No post. One spider, not addressed to you.',
	'Keine Post. Eine Spinne, aber nicht an dich adressiert.' }

-- Requests
Text 'DIALOG_Quest_Register' { 'A new request is on your list.\nYou can follow it from the menu.',
	'Ein neuer Auftrag steht auf deiner Liste.\nIm Menü kannst du ihn verfolgen.' }
Text 'DIALOG_Quest_AutoRegister' { 'A new request is on your list.', 'Ein neuer Auftrag steht auf deiner Liste.' }
Text 'DIALOG_Quest_Delivery' { 'Hand this over?', 'Übergeben?' }
Text 'DIALOG_Confirmation_IsQuestItem_To_Delivery' { 'Somebody has asked you for this. Ship it all the same?',
	'Jemand hat dich darum gebeten. Trotzdem verschicken?' }
Text 'DIALOG_Confirmation_IsQuestItem_To_Honesty' { 'Somebody has asked you for this. Put it out all the same?',
	'Jemand hat dich darum gebeten. Trotzdem auslegen?' }
Text 'DIALOG_Confirmation_IsQuestItem_To_Shop' { 'Somebody has asked you for this. Sell it all the same?',
	'Jemand hat dich darum gebeten. Trotzdem verkaufen?' }
Text 'DIALOG_Confirmation_CommonQuestCancel' { 'Turn this request down?', 'Diesen Auftrag ablehnen?' }

-- The mine and contests
Text 'DIALOG_Mine_Exit' { 'Leave the mine?', 'Das Bergwerk verlassen?' }
Text 'DIALOG_Mine_GoDown' { 'Go further down?', 'Weiter hinuntergehen?' }
Text 'DIALOG_Retire_Tournament' { 'Leave the contest?', 'Den Wettbewerb verlassen?' }
Text 'DIALOG_Retire_Mine_Tournament' { 'Stop now? What you have found so far counts.',
	'Jetzt aufhören? Was du bisher gefunden hast, zählt.' }
Text 'DIALOG_Force_Retire_Tournament' { 'If you leave now, the contest is over for you. Go all the same?',
	'Wenn du jetzt gehst, ist der Wettbewerb für dich vorbei. Trotzdem gehen?' }
Text 'DIALOG_Select_Music_Tournament' { 'Play this piece?', 'Dieses Stück spielen?' }
Text 'DIALOG_Retire_Music_Tournament' { 'Put the instrument away?', 'Das Instrument weglegen?' }

-- Questions that one can switch off: what happens when it is done
Text 'OPTION_DeliveryOrHonestyBoxItemIsQuestRequest' {
	'Ship requested goods without asking', 'Auftragsware ohne Nachfrage verschicken',
}
Text 'OPTION_SellToShopItemIsQuestRequest' {
	'Sell requested goods without asking', 'Auftragsware ohne Nachfrage verkaufen',
}
Text 'OPTION_HonestyBoxDecideDialog' { 'Fill the honesty box without asking', 'Hofstand ohne Nachfrage füllen' }
Text 'OPTION_CommonQuestCancelDialog' { 'Turn down requests without asking', 'Aufträge ohne Nachfrage ablehnen' }

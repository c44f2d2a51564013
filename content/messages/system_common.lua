-- What the game asks and tells outside its story: dialogs, saved games, devices.

Text 'DIALOG_END_OF_GAME' { 'Leave Dellby for now?', 'Dellby für heute verlassen?' }
Text 'SLEEP' { 'Sleep', 'Schlafen' }
Text 'SLEEP_AND_SAVE' { 'Save and sleep', 'Speichern und schlafen' }

-- How long until a day comes: "in 3 days"
Text 'quest_elapsed_tag_before' { 'in ', 'in ' }
Text 'quest_elapsed_tag_after' { ' days', ' Tagen' }
Text 'quest_elapsed_tag_tomorrow' { 'tomorrow', 'morgen' }

-- A gamepad was lost
Text 'CONTROLLER_DISCONNECT_TITLE' { 'Where is your gamepad?', 'Wo ist dein Gamepad?' }
Text 'CONTROLLER_DISCONNECT_GUIDE_01' { 'The connection to your gamepad is gone.\nConnect it again, or go on without it.',
	'Die Verbindung zu deinem Gamepad ist weg.\nVerbinde es wieder, oder mach ohne es weiter.' }
Text 'CONTROLLER_DISCONNECT_RECONNECT' { 'Go on with the gamepad', 'Mit Gamepad weiter' }
Text 'CONTROLLER_DISCONNECT_TAP' { 'Go on without it', 'Ohne weiter' }

-- Two copies of the saved games differ
Text 'CLOUD_SAVE_LAST_SAVEDATE' { 'Last saved', 'Zuletzt gespeichert' }
Text 'CLOUD_SAVE_GUIDE_1_ANDROID' { 'Which games do you want to keep?', 'Welche Spiele möchtest du behalten?' }
Text 'CLOUD_SAVE_GUIDE_2_ANDROID' { 'Keep the games on this device? They will replace the other copy.',
	'Die Spiele auf diesem Gerät behalten? Sie ersetzen die andere Kopie.' }
Text 'CLOUD_SAVE_GUIDE_3_ANDROID' { 'Keep the games of your profile? They will replace those on this device.',
	'Die Spiele aus deinem Profil behalten? Sie ersetzen die auf diesem Gerät.' }
Text 'CLOUD_SAVE_GUIDE_4' { 'All is well. Both copies are the same now.', 'Alles gut. Beide Kopien sind jetzt gleich.' }
Text 'CLOUD_SAVE_DIALOG_1_ANDROID' { 'Your games are also kept in your profile.', 'Deine Spiele liegen auch in deinem Profil.' }
Text 'CLOUD_SAVE_DIALOG_2_ANDROID' { 'The copy there and the one on this device aren’t the same.',
	'Die Kopie dort und die auf diesem Gerät sind nicht gleich.' }
Text 'CLOUD_SAVE_DIALOG_3' { 'Choose the one that you want to go on with. The other one will be replaced, so look at the dates.',
	'Wähle die, mit der du weiterspielen möchtest. Die andere wird ersetzt, also sieh dir die Daten an.' }

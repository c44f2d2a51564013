-- Paid in Full: the stars go back up, and it turns out that the village has overpaid.
return {
	{ 'Witnesses', by = 'morning', first = 'Inviting',
		task = { 'Eventide', handIn = 'AllAreComing',
			asks = { 'Invitation', since = 469, firstFlag = 470,
				who = 'Toni Caspar Hedda Ivo Trudy Nils Paloma Pell Midge \z
					Osbert Maud Gregor Dorrit Ulf Felix Rosalba Bruna Eskil Winnie Eventide Tick Cross Blot' },
			title = { 'Invite everybody, tell Mr Eventide', 'Lade alle ein, sag’s Herrn Eventide' },
			text = { 'Hanging stars needs witnesses. Invite all 19 villagers and the four of the Night Office, then tell Mr Eventide.',
				'Zum Sterneaufhängen braucht es Zeugen. Lade alle 19 im Dorf und die vier vom Nachtamt ein, dann sag Herrn Eventide Bescheid.' } } },

	{ 'TheLetter', talk = 'Pell',
		lead = { title = { 'Ask the mayor for a date', 'Bitte Frau Pell um einen Termin' },
			text = { 'Only she can book the square. She is in the hall, or on its steps.',
				'Nur sie kann den Dorfplatz vergeben. Sie ist im Rathaus oder davor.' } },
		task = { 'Pell', goods = { Eg_01_01 = 10, Mk_01_01 = 5 }, handIn = 'TheDate',
			title = { 'Eggs and milk for the feast', 'Eier und Milch fürs Fest' },
			text = { 'Bring the mayor 10 white eggs and 5 plain milk. What your barn doesn’t give, the inn sells.',
				'Bring Frau Pell 10 weiße Eier und 5-mal einfache Milch. Was dein Stall nicht hergibt, verkauft das Gasthaus.' } } },

	{ 'TheLadle', festival = 'LadleNight', opens = 'IsTold PlainEnding',
		lead = { at = {-44, -4}, title = { 'Ladle Night', 'Die Kellennacht' },
			text = { 'Come to the square after six on the day in your calendar, or on any evening after it. Speak to Mr Eventide when you are ready.',
				'Komm am Tag, der im Kalender steht, oder an einem späteren nach 18 Uhr zum Dorfplatz. Sprich Herrn Eventide an, wenn du so weit bist.' } } },

	{ 'Overpaid', by = 'morning', opens = 'FourthMine' },
}

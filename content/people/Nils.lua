return {
	key = 'Hrt', name = 'Nils', born = { 1, 17 }, likes = { 'Orange', 'Trout', 'Pineapple' },
	about = {
		'Nils Okoro is Eskil’s deckhand and has sailed the seven seas, to hear him tell it. He never takes off the lifebelt.',
		'Nils Okoro ist Eskils Matrose und hat, wenn man ihm glaubt, alle Meere befahren. Den Rettungsring legt er nie ab.',
	},
	thanks = { 'A sultan gave me one of these once. Yours is nicer.',
		'So eins hat mir mal ein Sultan geschenkt. Deins ist netter.' },
	delight = {
		{ 'Treasure! And not even a map needed!', 'Ein Schatz! Und ganz ohne Karte!' },
		{ 'I’ll tell this story, and I won’t have to add a thing.',
			'Das erzähle ich weiter, und ich muss gar nichts dazuerfinden.' },
	},
	twice = { 'Any more cargo and I’ll list.', 'Noch mehr Ladung, und ich krieg Schlagseite.' },
	balloons = {
		{ 'Land ahoy. Thank goodness.', 'Land in Sicht. Ein Glück.' },
		{ 'Forty feet long, it was!', 'Zwölf Meter war das Vieh!' },
		{ 'Don’t look at the waves…', 'Nicht auf die Wellen gucken …' },
		{ 'Man overboard! No. Just wet.', 'Mann über Bord! Nein. Nur nass.', weather = 'Rainy' },
		{ 'The skipper slept till noon!', 'Der Käpt’n schlief bis mittags!', chapter = 7 },
		{ 'Spring tide! Stand back!', 'Springflut! Zurücktreten!', season = 'Spring' },
		{ 'Fair weather. For sitting.', 'Feines Wetter. Zum Sitzen.', season = 'Summer' },
		{ 'That’s not wind. That’s him.', 'Das ist kein Wind. Das ist der Krake.', season = 'Autumn' },
		{ 'Icebergs! Small ones!', 'Eisberge! Ganz kleine!', season = 'Winter' },
	},

	home = 'FishermanRoom',
	wedded = { character = 1700, homeAt = 1630, { 800, 'Beach', 'Declaims' } },
	day = { { 800, 'Beach', 'Declaims' }, { 1400, 'Spoons', 'Fishes' } },
}

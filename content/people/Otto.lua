return {
	key = 'Dcj', name = 'Otto', stands = {-64.5, -3},
	balloons = {
		{ 'Hold that!', 'So bleiben!' },
		{ 'The light, the light…', 'Das Licht, das Licht …' },
		{ 'Somebody blinked.', 'Da hat wer geblinzelt.' },
		{ 'Wet lens. Very artistic.', 'Nasse Linse. Große Kunst.', weather = 'Rainy' },
		{ 'Where is that old print?', 'Wo ist bloß das alte Bild?', chapter = 9 },
		{ 'Blossom, chin up!', 'Blüte, Kinn hoch!', season = 'Spring' },
		{ 'Leaf! Back up! Again!', 'Blatt! Wieder hoch! Noch mal!', season = 'Autumn' },
		{ 'White on white. Hm.', 'Weiß auf Weiß. Hm.', season = 'Winter' },
	},
}

return {
	key = 'Est', character = 'Ch_Est_01_01', name = 'Cross', likes = { 'Rose', 'Apple', 'Wool' },
	about = { 'The tall, white one of Mr Eventide’s filing moths. Objects to this description.',
		'Die lange, weiße von Herrn Eventides Aktenmotten. Legt gegen diese Beschreibung Widerspruch ein.' },
	thanks = { 'I accept under protest.', 'Ich nehme unter Protest an.' },
	delight = {
		{ 'I object to… to…', 'Ich erhebe Einspruch gegen … gegen …' },
		{ 'I object to having no objection.', 'Dagegen, dass ich nichts dagegen habe.' },
	},
	twice = { 'Denied. Oh, that felt good.', 'Abgelehnt. Ah, das tat gut.' },
	balloons = {
		{ 'Objection!', 'Einspruch!' }, { 'Certainly not.', 'Keinesfalls.' }, { 'Wrong drawer.', 'Falsche Schublade.' },
		{ 'Objection, sky!', 'Einspruch, Himmel!', weather = 'Rainy' },
		{ 'Ladles? Under protest.', 'Kellen? Unter Protest.', chapter = 10 },
		{ 'No to snow.', 'Nein zu Schnee.', season = 'Winter' },
	},
}

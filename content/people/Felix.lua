return {
	key = 'Unq_08', name = 'Felix', born = { 1, 26 }, likes = { 'Celery', 'Sardine', 'Soybean' },
	about = {
		'Felix Scrivens writes, sets and sells the Dellby Murmur. Nothing happens here, and he is always first with it.',
		'Felix Scrivens schreibt, setzt und verkauft das Dorfblatt. Hier passiert nichts, und er hat es immer als Erster.',
	},
	thanks = { 'EDITOR RECEIVES OBJECT. “Thanks,” he says.',
		'REDAKTEUR ERHÄLT GEGENSTAND. „Danke“, so der Betroffene.' },
	delight = { { 'STOP THE PRESS! Farmer in perfect gift shock!', 'EILMELDUNG! Hof liefert Volltreffer!' },
		{ 'EDITOR LOST FOR WORDS. More on page two.', 'REDAKTEUR SPRACHLOS. Mehr auf Seite zwei.' } },
	twice = { 'SECOND GIFT IS OLD NEWS, say sources.', 'ZWEITES GESCHENK: Schnee von gestern, so Kenner.' },
	balloons = {
		{ 'Pigeon Lands!', 'Taube gelandet!' },
		{ 'Nothing Happens: Latest', 'Nichts passiert: Wir berichten' },
		{ 'Read all about it!', 'Extrablatt!' },
		{ 'SKY LEAKS DETAILS', 'HIMMEL UNDICHT', weather = 'Rainy' },
		{ 'NO CHIMNEY! SINCE WHEN?', 'KEIN SCHORNSTEIN! SEIT WANN?', chapter = 4 },
		{ 'LADLES: THE LATEST', 'KELLEN: NEUER STAND', chapter = 10 },
		{ 'TULIP: “I’M UP”', 'TULPE: „BIN DA“', season = 'Spring' },
		{ 'SUN OUT. WITNESSES WARM.', 'SONNE DA. ZEUGEN WARM.', season = 'Summer' },
		{ 'LEAF QUITS TREE', 'BLATT VERLÄSST BAUM', season = 'Autumn' },
		{ 'EXCLUSIVE: IT’S COLD', 'EXKLUSIV: ES IST KALT', season = 'Winter' },
	},

	home = 'NewspaperShop', homeAt = 2030,
	day = { { 1130, 'InnTable', 'Eats' }, { 1400, 'Board', 'Reads' }, { 1740, 'Restaurant' } },
}

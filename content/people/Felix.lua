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
	},

	home = 'NewspaperShop',
	day = { { 1400, 'Board', 'Reads' } },
}

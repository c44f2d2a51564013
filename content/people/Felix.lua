return {
	key = 'Unq_08', name = 'Felix', born = { 1, 26 }, likes = { 'Celery', 'Sardine', 'Soybean' },
	about = { 'Felix Scrivens writes, sets and sells the Dellby Murmur. Nothing happens here, and he is always first with it.',
		'Felix Scrivens schreibt, setzt und verkauft das Dorfblatt. Hier passiert nichts, und er hat es immer als Erster.' },
	thanks = { 'Editor Receives Object. “Thanks,” He Says.', 'Redakteur erhält Gegenstand. „Danke“, so der Betroffene.' },
	delight = { { 'Stop The Press! Farmer In Perfect Gift Shock!', 'Eilmeldung! Hof liefert Volltreffer!' },
		{ 'Editor Lost For Words. More On Page Two.', 'Redakteur sprachlos. Mehr auf Seite zwei.' } },
	twice = { 'Second Gift Is Old News, Say Sources.', 'Zweites Geschenk: Kreise sprechen von Schnee von gestern.' },
	balloons = { { 'Pigeon Lands!', 'Taube gelandet!' }, { 'Nothing Happens: Latest', 'Nichts passiert: Wir berichten' }, { 'Read all about it!', 'Extrablatt!' } },

	home = 'NewspaperShop',
	day = { { 1400, 'Board', 'Reads' } },
}

return {
	key = 'Unq_02', name = 'Midge', born = { 1, 10 }, likes = { 'Strawberry', 'Watermelon', 'Conch' },
	about = {
		'Midge Tuck is nine, and Inspector of Everything by her own appointment. Nothing has ever been given a ten.',
		'Midge Tuck ist neun und hat sich selbst zur Prüferin für alles ernannt. Zehn Punkte hat sie noch nie vergeben.',
	},
	thanks = { 'Five. Six, because you didn’t have to.', 'Fünf Punkte. Sechs, weil du nicht musstest.' },
	delight = { { 'NINE. I mean, let me check. Yes. Nine.', 'NEUN PUNKTE. Also, Moment, ich prüfe. Ja. Neun.' },
		{ 'This isn’t a bribe, is it? I hope it is.', 'Ist das Bestechung? Hoffentlich.' } },
	twice = { 'Your entry for today has already been marked.', 'Dein Beitrag für heute ist schon bewertet.' },
	brings = { 'Sf_01_01', 1 },
	balloons = {
		{ 'Hedge: seven.', 'Hecke: sieben Punkte.' },
		{ 'That cloud’s a three.', 'Die Wolke? Drei Punkte.' },
		{ 'Inspection!', 'Kontrolle!' },
		{ 'Puddle: not deep enough.', 'Pfütze: zu flach.', weather = 'Rainy' },
		{ 'Hen: still sitting.', 'Henne: sitzt immer noch.', chapter = 3 },
		{ 'Stars: seven out of seven.', 'Sterne: sieben von sieben.', chapter = 11, season = 'Summer' },
		{ 'Blossom: eight. Show-off.', 'Blüten: acht. Angeber.', season = 'Spring' },
		{ 'Sun: seven. Too hot.', 'Sonne: sieben. Zu heiß.', season = 'Summer' },
		{ 'Leaf forty: also brown.', 'Blatt vierzig: auch braun.', season = 'Autumn' },
		{ 'Icicle: a sharp six.', 'Eiszapfen: sechs. Aber spitz.', season = 'Winter' },
	},

	home = 'GeneralShop', homeAt = 1700,
	day = { { 800, 'GateLookout', 'Appraises' }, { 1300, 'Green', 'Romps' } },
}

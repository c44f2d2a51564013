return {
	key = 'Brd', name = 'Hedda', born = { 3, 9 }, likes = { 'Potato', 'Apple', 'Iron Ore' },
	about = {
		'Hedda is the daughter in Plumb & Daughter, and the half that finishes things. Says little, most of it in centimetres.',
		'Hedda ist die Tochter in „Plumb & Tochter“ und die Hälfte, die fertig wird. Sagt wenig, das meiste in Zentimetern.',
	},
	thanks = { 'Thanks. Fits on the second shelf.', 'Danke. Passt ins zweite Fach.' },
	delight = { { 'Oh.', 'Oh.' }, { 'That’s exactly right. To the millimetre.', 'Das sitzt. Auf den Millimeter.' } },
	twice = { 'One is enough. Two is stock.', 'Eins reicht. Zwei ist Lager.' },
	balloons = {
		{ 'Eighty-two and a half.', 'Zweiundachtzigeinhalb.' },
		{ 'Crooked.', 'Schief.' },
		{ 'Mind the plank.', 'Achtung, Brett.' },
		{ 'No drips.', 'Tropft nicht.', weather = 'Rainy' },
		{ 'Clerk: two metres five.', 'Der Neue: zwei Meter fünf.', chapter = 2 },
		{ 'Sap. Sticky.', 'Harz. Klebt.', season = 'Spring' },
		{ 'Door’s grown. Two millimetres.', 'Tür gewachsen. Zwei Millimeter.', season = 'Summer' },
		{ 'Leaf. Nine centimetres.', 'Blatt. Neun Zentimeter.', season = 'Autumn' },
		{ 'Snow’s level. Good.', 'Schnee liegt gerade. Gut.', season = 'Winter' },
	},

	home = 'CraftShop',
	wedded = { character = 1400, homeAt = 1800, { 800, 'Workbench', 'Appraises' }, { 1600, 'Bridgehead', 'Stands' } },
	day = {
		{ 800, 'Workbench', 'Appraises' },
		{ 1120, 'InnTableToo', 'LeansOverFood' },
		{ 1400, 'Bridgehead', 'Stands' },
	},
}

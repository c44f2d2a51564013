return {
	key = 'Unq_05', name = 'Gregor', born = { 3, 16 }, likes = { 'Potato', 'Copper Ore', 'Corn' },
	about = {
		'Gregor Plumb builds houses, barns and tools. Any job will be done by Thursday. His own porch has seen six hundred of them.',
		'Gregor Plumb baut Häuser, Ställe und Werkzeug. Alles wird bis Donnerstag fertig. Seine eigene Veranda hat schon sechshundert erlebt.',
	},
	thanks = { 'Ta. I’ll have a proper look at it Thursday.', 'Danke. Seh ich mir Donnerstag genauer an.' },
	delight = {
		{ 'Now that is sound material.', 'Das nenn ich mal Material.' },
		{ 'I shall enjoy that today. Today!', 'Darüber freu ich mich noch heute. Heute!' },
	},
	twice = { 'I’m backed up as it is. Try Thursday.', 'Ich komm jetzt schon nicht nach. Frag Donnerstag.' },
	brings = { 'Mtl_02_01', 3 },
	balloons = {
		{ 'Thursday.', 'Donnerstag.' },
		{ 'Where’s my pencil got to?', 'Wo ist mein Bleistift hin?' },
		{ 'That’ll hold. Probably.', 'Das hält. Vermutlich.' },
		{ 'Closed Sundays. Thursday.', 'Sonntags zu. Donnerstag.', dayOff = true },
		{ 'Sunday’s called off.\nNine to five.', 'Sonntag fällt aus.\nNeun bis fünf.', wetDayOff = true },
		{ 'Open at nine.\nSundays: Thursday.', 'Offen ab neun.\nSonntags: Donnerstag.', closed = true },
		{ 'That’s no leak. That’s a drip.', 'Das ist kein Loch. Das tropft nur.', weather = 'Rainy' },
		{ 'A chimney! That was it.', 'Ein Schornstein! Das war’s.', chapter = 4 },
		{ 'Porch weather. Thursday.', 'Verandawetter. Donnerstag.', season = 'Spring' },
		{ 'Too hot today. Thursday.', 'Heute zu heiß. Donnerstag.', season = 'Summer' },
		{ 'That can wait till spring.', 'Das hat Zeit bis zum Frühling.', season = 'Autumn' },
		{ 'Frozen. Pity. Thursday.', 'Eingefroren. Schade. Donnerstag.', season = 'Winter' },
	},

	home = 'CraftShop', homeAt = 2030, day = { { 1710, 'Restaurant' } },
	opens = { 9, 17 }, dayOff = { 'Sunday', 'SquareWest', 'Appraises' },
}

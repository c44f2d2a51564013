return {
	key = 'Unq_01', name = { 'Mayor Pell', 'Frau Pell' }, born = { 0, 4 }, likes = { 'Turnip', 'Rose', 'Milk' },
	about = {
		'Honoria Pell has been mayor for thirty years, unopposed. She proposes, seconds and carries every motion herself.',
		'Honoria Pell ist seit dreißig Jahren Bürgermeisterin, ohne Gegenstimme. Ihre Anträge stellt, unterstützt und beschließt sie selbst.',
	},
	aboutLater = {
		'Honoria Pell has been mayor for thirty years. At fourteen she wrote a letter to the Night Office. The matter is now closed.',
		'Honoria Pell ist seit dreißig Jahren Bürgermeisterin. Mit vierzehn schrieb sie einen Brief ans Nachtamt. Der Vorgang ist nun abgeschlossen.',
		flag = 210,
	},
	thanks = { 'I move that this be accepted. Seconded. Thank you.', 'Ich beantrage die Annahme. Ich schließe mich an. Danke.' },
	delight = { { 'Order! Order! The chair is moved.', 'Zur Ordnung! Der Vorsitz ist gerührt.' },
		{ 'This goes in the minutes, underlined.', 'Das kommt ins Protokoll, unterstrichen.' } },
	twice = { 'A second gift would have to be declared.', 'Ein zweites Geschenk wäre meldepflichtig.' },
	balloons = {
		{ 'All in favour? Aye.', 'Wer ist dafür? Ich.' },
		{ 'Any other business?', 'Punkt Verschiedenes?' },
		{ 'Carried!', 'Einstimmig!' },
		{ 'Rain. Duly noted.', 'Regen. Zur Kenntnis genommen.', weather = 'Rainy' },
		{ 'That won’t be minuted.', 'Das kommt nicht ins Protokoll.', chapter = 2 },
		{ 'Ladles to the front!', 'Kellen nach vorn!', chapter = 10 },
		{ 'I declare the spring open.', 'Der Frühling ist eröffnet.', season = 'Spring' },
		{ 'The sun has the floor.', 'Das Wort hat die Sonne.', season = 'Summer' },
		{ 'Leaves: out of order!', 'Das Laub ist nicht dran!', season = 'Autumn' },
		{ 'Snow. Carried unanimously.', 'Schnee. Ohne Gegenstimme.', season = 'Winter' },
	},

	home = 'VillageHall',
	day = { { 1200, 'HallSteps', 'Declaims' } },
	-- While the newcomer is looking for her, on the first day.
	otherDays = { { flag = 213, unless = 214, inAnyWeather = true, homeAt = 2120, { 600, 'HallSteps', 'Stands' } } },
}

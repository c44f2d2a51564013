return {
	key = 'Unq_09', name = 'Rosalba', born = { 3, 20 }, likes = { 'Onion', 'Broccoli', 'Cod' },
	about = {
		'Rosalba Dill rules the Long Simmer with a ladle. In her opinion, everybody she has ever met is too thin.',
		'Rosalba Dill regiert das Gasthaus mit der Kelle. Ihrer Ansicht nach ist jeder, den sie je getroffen hat, zu dünn.',
	},
	aboutLater = {
		'Rosalba Dill rules the Long Simmer with a ladle. Her pot stands on an ordinary fire now, and there is always something to fix.',
		'Rosalba Dill regiert das Gasthaus mit der Kelle. Ihr Topf steht jetzt auf gewöhnlichem Feuer, und endlich gibt es was zu retten.',
		flag = 204,
	},
	thanks = { 'Good. Put it down. Now eat something.', 'Gut. Stell’s hin. Und jetzt isst du was.' },
	delight = { { 'At last, somebody who was brought up properly!', 'Endlich mal jemand mit Kinderstube!' },
		{ 'For that you get seconds. It’s not a question.', 'Dafür gibt’s Nachschlag. Das war keine Frage.' } },
	twice = { 'Keep it and eat it. Look at your wrists!', 'Behalt’s und iss es. Sieh dir deine Handgelenke an!' },
	brings = { 'CropLv1_Oni_01', 2 },
	balloons = {
		{ 'Eat!', 'Iss!' },
		{ 'Skin and bone, all of them.', 'Haut und Knochen, alle.' },
		{ 'Caspar! Stir!', 'Caspar! Rühren!' },
		{ 'Mondays you cook. I sit.', 'Montags kochst du. Ich sitze.', dayOff = true },
		{ 'In this weather?\nEat from eleven!', 'Bei dem Wetter?\nGegessen wird ab elf!', wetDayOff = true },
		{ 'Eat from eleven!\nMondays from five!', 'Gegessen wird ab elf!\nMontags ab fünf!', closed = true },
		{ 'Boots! Off!', 'Stiefel! Aus!', weather = 'Rainy' },
		{ 'Nobody lifts that pot!', 'Keiner hebt den Topf hoch!', chapter = 4 },
		{ 'Lettuce? That’s not food.', 'Salat? Das ist kein Essen.', season = 'Spring' },
		{ 'Hot? Then eat hot soup!', 'Heiß? Dann iss heiße Suppe!', season = 'Summer' },
		{ 'Now they want soup. Ha!', 'Jetzt wollen sie Suppe. Ha!', season = 'Autumn' },
		{ 'Thin AND cold. Sit!', 'Dünn UND kalt. Setzen!', season = 'Winter' },
	},

	home = 'Restaurant', day = {}, opens = { 11, 21 }, dayOff = { 'Monday', 'InnFront', 'Sits' },
}

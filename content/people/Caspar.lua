return {
	key = 'Ygo', name = 'Caspar', born = { 2, 5 }, likes = { 'Onion', 'Field Mushroom', 'Milk' },
	about = {
		'Caspar Dill cooks at the Long Simmer, under the eye of his gran. He apologises to vegetables before he chops them.',
		'Caspar Dill kocht im Gasthaus, unter den Augen seiner Oma. Bevor er Gemüse schneidet, entschuldigt er sich bei ihm.',
	},
	thanks = { 'Oh, thank you. I’ll try not to put it in the soup.',
		'Oh, danke. Ich versuche, es nicht in die Suppe zu tun.' },
	delight = { { 'Oh, look at you. Aren’t you lovely.', 'Ach, schau dich an. Bist du schön.' },
		{ 'I meant the present. Not that you aren’t. Oh dear.', 'Ich meinte das Geschenk. Also, nicht nur. Oje.' } },
	twice = { 'Sorry, no. The first one would feel replaced.', 'Lieber nicht. Das erste fühlt sich sonst ersetzt.' },
	brings = { 'CropLv1_Oni_01', 1 },
	balloons = {
		{ 'Sorry, little leek.', 'Verzeih, kleiner Lauch.' },
		{ 'More salt? Less salt?', 'Mehr Salz? Weniger?' },
		{ 'Coming, Gran!', 'Komme, Oma!' },
		{ 'Soup weather. Again.', 'Suppenwetter. Wieder mal.', weather = 'Rainy' },
		{ 'It burnt! For the first time!', 'Angebrannt! Zum ersten Mal!', chapter = 5 },
		{ 'Good morning, radish.', 'Guten Morgen, Radieschen.', season = 'Spring' },
		{ 'The tomatoes are ready. Am I?', 'Die Tomaten sind so weit. Ich auch?', season = 'Summer' },
		{ 'Sorry, pumpkin. So sorry.', 'Verzeih, Kürbis. Ehrlich.', season = 'Autumn' },
		{ 'Sleep on, potatoes.', 'Schlaft weiter, Kartoffeln.', season = 'Winter' },
	},

	home = 'Restaurant', homeAt = 1020,
	wedded = { character = 1300, homeAt = 1800, { 800, 'Restaurant' } },
	day = { { 830, 'GeneralShop' } },
}

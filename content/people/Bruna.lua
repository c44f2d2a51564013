return {
	key = 'Unq_10', name = 'Bruna', born = { 0, 9 }, likes = { 'Cabbage', 'Wool', 'Carrot' },
	about = { 'Bruna Fenn deals in hens, cows and sheep. If she says you have a glossy coat, she is fond of you.',
		'Bruna Fenn handelt mit Hühnern, Kühen und Schafen. Wenn sie dein glänzendes Fell lobt, hat sie dich gern.' },
	aboutLater = {
		'Bruna Fenn deals in hens, cows and sheep. Her best hen sat on a star for fifty years. She praised her patience.',
		'Bruna Fenn handelt mit Hühnern, Kühen und Schafen. Ihre beste Henne saß fünfzig Jahre auf einem Stern. Sie lobte die Ausdauer.',
		flag = 203,
	},
	thanks = { 'There’s a good creature. Fetches and all.', 'So ist’s brav. Apportiert sogar.' },
	delight = {
		{ 'Oh, you prize specimen!', 'Ach, du Prachtexemplar!' },
		{ 'I’d pin a rosette on you if you’d stand still.',
			'Ich würd dir eine Schleife anstecken, wenn du stillhieltest.' },
	},
	twice = { 'Whoa, now. You’ve given well enough for one day.', 'Brrr, ruhig. Für heute hast du genug gegeben.' },
	brings = { 'Food_01', 5 },
	balloons = {
		{ 'Chook, chook, chook!', 'Putt, putt, putt!' },
		{ 'Fine legs on that one.', 'Gut im Futter, der da.' },
		{ 'Steady, my beauty.', 'Ruhig, meine Schöne.' },
		{ 'Whoa. Closed Thursdays.', 'Brr. Donnerstags ist zu.', dayOff = true },
		{ 'Whoa. Beastly out.\nNine to five.', 'Brr. Hundewetter.\nNeun bis fünf.', wetDayOff = true },
		{ 'Whoa. Open at nine,\nnot Thursdays.', 'Brr. Offen ab neun,\ndonnerstags nie.', closed = true },
		{ 'Wet sheep. What a perfume.', 'Nasses Schaf. Was für ein Duft.', weather = 'Rainy' },
		{ 'Broody, that’s all. Fifty years.', 'Die brütet nur. Fünfzig Jahre.', chapter = 3 },
		{ 'Lambs! Nice and springy!', 'Lämmer! Schön gefedert!', season = 'Spring' },
		{ 'Freshly shorn. Suits you.', 'Frisch geschoren. Steht dir.', season = 'Summer' },
		{ 'Thick coats this year.', 'Dichtes Fell dies Jahr.', season = 'Autumn' },
		{ 'All in? Count the noses!', 'Alle drin? Nasen zählen!', season = 'Winter' },
	},

	home = 'AnimalShop', day = {}, opens = { 9, 17 }, dayOff = { 'Thursday', 'SquareSouth', 'Chats' },
}

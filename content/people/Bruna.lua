return {
	key = 'Unq_10', name = 'Bruna', born = { 0, 9 }, likes = { 'Cabbage', 'Wool', 'Carrot' },
	about = { 'Bruna Fenn deals in hens, cows and sheep. If she says you have a glossy coat, she is fond of you.',
		'Bruna Fenn handelt mit Hühnern, Kühen und Schafen. Wenn sie dein glänzendes Fell lobt, hat sie dich gern.' },
	thanks = { 'There’s a good creature. Fetches and all.', 'So ist’s brav. Apportiert sogar.' },
	delight = {
		{ 'Oh, you prize specimen!', 'Ach, du Prachtexemplar!' },
		{ 'I’d pin a rosette on you if you’d stand still.',
			'Ich würd dir eine Schleife anstecken, wenn du stillhieltest.' },
	},
	twice = { 'Whoa, now. You’ve given well enough for one day.', 'Brrr, ruhig. Für heute hast du genug gegeben.' },
	balloons = {
		{ 'Chook, chook, chook!', 'Putt, putt, putt!' },
		{ 'Fine legs on that one.', 'Gut im Futter, der da.' },
		{ 'Steady, my beauty.', 'Ruhig, meine Schöne.' },
	},

	home = 'AnimalShop', day = {}, dayOff = { 'Thursday', 'SquareSouth', 'Chats' },
}

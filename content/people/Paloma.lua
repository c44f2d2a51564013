return {
	key = 'Mrk', name = 'Paloma', born = { 2, 18 }, likes = { 'Peach', 'Scallop', 'Lotus' },
	about = {
		'Paloma Gannet blows glass, and came home by bus after nine years. She is usually gone before you can thank her.',
		'Paloma Gannet bläst Glas und kam nach neun Jahren mit dem Bus heim. Bevor man ihr danken kann, ist sie meist weg.',
	},
	thanks = { 'Hm. Kind. Let’s not make a scene of it.', 'Hm. Nett. Machen wir keine Szene draus.' },
	delight = {
		{ 'Well, that’s inconvenient.', 'Das kommt jetzt ungelegen.' },
		{ 'I’ve steamed up my goggles.', 'Mir beschlägt die Brille.' },
	},
	twice = { 'I travel light. Travelled. No, thank you.', 'Ich reise mit leichtem Gepäck. Reiste. Nein, danke.' },
	balloons = {
		{ 'Hot. Don’t touch.', 'Heiß. Finger weg.' },
		{ 'Another ashtray.', 'Wieder ein Aschenbecher.' },
		{ 'Same old sea.', 'Immer noch dasselbe Meer.' },
		{ 'Drops. I’d do them rounder.', 'Tropfen. Kann ich runder.', weather = 'Rainy' },
		{ 'A lamp. For nobody. Go away.', 'Eine Lampe. Für niemanden. Weg da.', chapter = 9 },
		{ 'Buds. Subtle as ever.', 'Knospen. Dezent wie immer.', season = 'Spring' },
		{ 'It’s cooler in the kiln.', 'Im Ofen ist es kühler.', season = 'Summer' },
		{ 'That colour. The cheek of it.', 'Diese Farbe. Frechheit.', season = 'Autumn' },
		{ 'They only come for the heat.', 'Die kommen nur wegen der Wärme.', season = 'Winter' },
	},

	home = 'SouvenirShop', since = 355, homeAt = 1930,
	wedded = { character = 1800, homeAt = 1700, { 800, 'KilnYard', 'Appraises' } },
	day = { { 800, 'KilnYard', 'Appraises' }, { 1700, 'Tideline', 'Stands' } },
}

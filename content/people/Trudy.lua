return {
	key = 'Ana', name = 'Trudy', born = { 1, 3 }, likes = { 'Corn', 'Tomato', 'Sunflower' },
	about = {
		'Trudy Furlong grows the straightest rows in the valley, and will bet you that she does. She is somewhere under that hat.',
		'Trudy Furlong zieht die geradesten Reihen im Tal und wettet auch darauf. Sie steckt irgendwo unter diesem Hut.',
	},
	thanks = { 'Bet you think that makes us even. Thanks, though.',
		'Wetten, du glaubst, jetzt sind wir quitt? Trotzdem danke.' },
	delight = { { 'That’s better than mine. That’s BETTER than MINE.', 'Das ist besser als meins. BESSER als MEINS.' },
		{ 'I love it. I demand a rematch.', 'Großartig. Ich will Revanche.' } },
	twice = { 'No raising the stakes. Tomorrow.', 'Erhöhen gilt nicht. Morgen wieder.' },
	balloons = {
		{ 'Grow. Faster.', 'Wachst. Schneller.' },
		{ 'Ten to one it rains.', 'Zehn zu eins, es regnet.' },
		{ 'New record!', 'Neuer Rekord!' },
		{ 'Told you. Ten to one.', 'Sag ich doch. Zehn zu eins.', weather = 'Rainy' },
		{ 'Bet Gran cracks first.', 'Wetten, Oma packt zuerst aus?', chapter = 7 },
		{ 'On your marks, turnips!', 'Auf die Plätze, Rüben!', season = 'Spring' },
		{ 'The corn’s ahead. For now.', 'Der Mais führt. Noch.', season = 'Summer' },
		{ 'Biggest pumpkin: mine. Bet?', 'Größter Kürbis: meiner. Wetten?', season = 'Autumn' },
		{ 'Left icicle’s winning.', 'Der linke Eiszapfen führt.', season = 'Winter' },
	},

	home = 'FarmerRoom', homeAt = 2000,
	wedded = { character = 1600, homeAt = 1700, { 730, 'PlotsEast', 'Potters' } },
	day = { { 610, 'PlotsEast', 'Potters' }, { 1715, 'Restaurant' } },
}

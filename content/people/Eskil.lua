return {
	key = 'Unq_11', name = 'Eskil', born = { 2, 26 }, likes = { 'Cod', 'Tuna', 'Potato' },
	about = { 'Eskil Gannet fishes from the jetty from dawn till dark. He has one word, and eleven ways of saying it.',
		'Eskil Gannet angelt von früh bis spät am Steg. Er hat ein einziges Wort und elf Arten, es zu sagen.' },
	aboutLater = {
		'Eskil Gannet fishes from the jetty from dawn till dark, and then sleeps. His daughter is home. There is a twelfth “Mm”.',
		'Eskil Gannet angelt von früh bis spät am Steg und schläft danach. Seine Tochter ist daheim. Es gibt ein zwölftes „Mm“.',
		flag = 206,
	},
	thanks = { 'Mm. (The one that means thank you.)', 'Mm. (Dieses heißt danke.)' },
	delight = {
		{ 'Mm!', 'Mm!' }, { '…Mm. (Nobody has heard that one before.)', '… Mm. (Das hat noch nie jemand gehört.)' },
	},
	twice = { 'Mm-mm.', 'Mm-mm.' },
	brings = { 'FishLv1_Sd_01', 2 },
	balloons = {
		{ 'Mm.', 'Mm.' }, { 'Mm?', 'Mm?' }, { '…', '…' },
		{ 'Friday’s bus. Mm.', 'Der Freitagsbus. Mm.', chapter = 6 },
		{ 'Mm! Up there.', 'Mm! Da oben.', chapter = 11, season = 'Winter' },
		{ 'Mm-hm.', 'Mhm.', season = 'Spring' },
		{ 'Mmmmm.', 'Mmmmm.', season = 'Summer' },
		{ 'Hm.', 'Hm.', season = 'Autumn' },
		{ 'Mbrr.', 'Mbrr.', season = 'Winter' },
	},

	home = 'FishermanRoom', homeAt = 2100,
	day = { { 610, 'JettyEnd', 'Fishes' } },
}

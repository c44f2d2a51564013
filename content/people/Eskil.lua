return {
	key = 'Unq_11', name = 'Eskil', born = { 2, 26 }, likes = { 'Cod', 'Tuna', 'Potato' },
	about = { 'Eskil Gannet fishes from the jetty from dawn till dark. He has one word, and eleven ways of saying it.',
		'Eskil Gannet angelt von früh bis spät am Steg. Er hat ein einziges Wort und elf Arten, es zu sagen.' },
	thanks = { 'Mm. (The one that means thank you.)', 'Mm. (Dieses heißt danke.)' },
	delight = {
		{ 'Mm!', 'Mm!' }, { '…Mm. (Nobody has heard that one before.)', '… Mm. (Das hat noch nie jemand gehört.)' },
	},
	twice = { 'Mm-mm.', 'Mm-mm.' },
	balloons = { { 'Mm.', 'Mm.' }, { 'Mm?', 'Mm?' }, { '…', '…' } },

	home = 'FishermanRoom', homeAt = 2100,
	day = { { 610, 'JettyEnd', 'Fishes' } },
}

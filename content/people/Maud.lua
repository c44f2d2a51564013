return {
	key = 'Unq_04', name = 'Maud', born = { 0, 26 }, likes = { 'Apple', 'Peach', 'Tulip' },
	about = {
		'Maud Furlong keeps the orchard and a great many secrets. She whispers them, and they can be heard on the square.',
		'Maud Furlong hütet den Obstgarten und viele Geheimnisse. Sie flüstert sie so, dass man es am Dorfplatz hört.',
	},
	aboutLater = {
		'Maud Furlong keeps the orchard, and one secret fewer. Osbert had known all along, and so had the rest of the square.',
		'Maud Furlong hütet den Obstgarten und ein Geheimnis weniger. Osbert wusste längst Bescheid, und der ganze Dorfplatz auch.',
		flag = 207,
	},
	thanks = { 'Psst. THANK YOU, DEAR.', 'Pssst. DANKE, KINDCHEN.' },
	delight = { { 'Don’t tell a soul, but THIS IS MY FAVOURITE.', 'Sag’s keinem, aber DAS MAG ICH AM LIEBSTEN.' },
		{ 'And so are YOU. Shh.', 'Und DICH AUCH. Pscht.' } },
	twice = { 'Put it away, PEOPLE WILL TALK.', 'Steck’s weg, DIE LEUTE REDEN SONST.' },
	brings = { 'Apl_01', 2 },
	balloons = {
		{ 'Psst. PSST.', 'Pst. PSST.' },
		{ 'Just between us, pips.', 'Ganz unter uns, Äpfelchen.' },
		{ 'NOT A WORD.', 'KEIN WORT.' },
		{ 'The gutter’s a gossip.', 'Die Regenrinne tratscht.', weather = 'Rainy' },
		{ 'It’s his compost. HIS COMPOST.', 'Das macht sein Kompost. SEIN KOMPOST.', chapter = 7 },
		{ 'THE BUDS ARE LISTENING.', 'DIE KNOSPEN HÖREN MIT.', season = 'Spring' },
		{ 'Shh. Wasps.', 'Pscht. Wespen.', season = 'Summer' },
		{ 'NOBODY SAW ME EAT THAT.', 'DEN APFEL HAT KEINER GESEHEN.', season = 'Autumn' },
		{ 'Cold? Here? NOT VERY.', 'Kalt? Hier? KAUM.', season = 'Winter' },
	},

	home = 'FarmerRoom', homeAt = 1830,
	day = { { 800, 'OrchardGate', 'Chats' }, { 1500, 'InnTable', 'Gossips' } },
	otherDays = { { flag = 356, homeAt = 1830, { 800, 'Orchard', 'Potters' }, { 1500, 'InnTable', 'Gossips' } } }, -- once the gate is open
}

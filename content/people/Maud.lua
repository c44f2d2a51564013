return {
	key = 'Unq_04', name = 'Maud', born = { 0, 26 }, likes = { 'Apple', 'Peach', 'Tulip' },
	about = {
		'Maud Furlong keeps the orchard and a great many secrets. She whispers them, and they can be heard on the square.',
		'Maud Furlong hütet den Obstgarten und viele Geheimnisse. Sie flüstert sie so, dass man es am Dorfplatz hört.',
	},
	thanks = { 'Psst. THANK YOU, DEAR.', 'Pssst. DANKE, KINDCHEN.' },
	delight = { { 'Don’t tell a soul, but THIS IS MY FAVOURITE.', 'Sag’s keinem, aber DAS MAG ICH AM LIEBSTEN.' },
		{ 'And so are YOU. Shh.', 'Und DICH AUCH. Pscht.' } },
	twice = { 'Put it away, PEOPLE WILL TALK.', 'Steck’s weg, DIE LEUTE REDEN SONST.' },
	balloons = {
		{ 'Psst. PSST.', 'Pst. PSST.' },
		{ 'Just between us, pips.', 'Ganz unter uns, Äpfelchen.' },
		{ 'NOT A WORD.', 'KEIN WORT.' },
	},

	home = 'FarmerRoom',
	day = { { 800, 'OrchardGate', 'Chats' } },
	otherDays = { { flag = 356, { 800, 'Orchard', 'Potters' } } }, -- once the gate is open
}

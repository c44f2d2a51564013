return {
	key = 'Vel', character = 'Ch_Vel_01_01', name = 'Blot', likes = { 'Apple', 'Wool', 'Rose' },
	about = { 'The inky, lopsided one of Mr Eventide’s filing moths. Has digested more regulations than anyone alive.',
		'Die tintige, schiefe von Herrn Eventides Aktenmotten. Hat mehr Vorschriften verdaut als sonst jemand.' },
	thanks = { 'Is there a wrapper? I like the wrapper.', 'Ist Papier drum? Ich mag das Papier.' },
	delight = { { 'Mmf! Mmmf!', 'Mmpf! Mmmpf!' }, { 'What present?', 'Welches Geschenk?' } },
	twice = { 'Full. Had a whole appendix.', 'Satt. Hatte einen ganzen Anhang.' },
	balloons = {
		{ 'Nom.', 'Mampf.' }, { 'Wasn’t me.', 'War ich nicht.' }, { 'Mm, small print.', 'Mm, Kleingedrucktes.' },
		{ 'Soggy form. Mm.', 'Formular in Soße. Mm.', weather = 'Rainy' },
		{ 'What guest list?', 'Welche Gästeliste?', chapter = 10 },
		{ 'Crunchy leaf. Mm.', 'Knusperblatt. Mm.', season = 'Autumn' },
	},
}

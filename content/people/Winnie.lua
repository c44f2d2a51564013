return {
	key = 'Unq_12', name = 'Winnie', born = { 1, 13 }, likes = { 'Egg', 'Banana', 'Hibiscus' },
	about = {
		'Winnie Cobb keeps the bath, and her brother Ulf. She never gossips. She only mentions things, for your health.',
		'Winnie Cobb kümmert sich um das Bad und um ihren Bruder Ulf. Sie tratscht nie. Sie erwähnt nur Dinge, der Gesundheit wegen.',
	},
	thanks = { 'Giving is so good for the circulation. I’ll tell everyone.',
		'Schenken ist so gut für den Kreislauf. Ich sag’s allen weiter.' },
	delight = {
		{ 'Oh, my pores have opened!', 'Oh, mir gehen die Poren auf!' },
		{ 'By noon the whole village will know what a dear you are.',
			'Bis Mittag weiß das ganze Dorf, was für ein Schatz du bist.' },
	},
	twice = { 'Once daily, dear. Never exceed the dose.', 'Einmal täglich, Liebes. Nie die Dosis überschreiten.' },
	balloons = {
		{ 'I’m not one to talk, but…', 'Ich will ja nichts sagen, aber …' },
		{ 'Deep breaths!', 'Tief durchatmen!' },
		{ 'Bad for the liver, that.', 'Geht auf die Leber, so was.' },
	},

	home = 'MineManagerRoom', homeAt = 1800,
	day = { { 800, 'Bath', 'Sits' }, { 1400, 'GeneralShop' } },
}

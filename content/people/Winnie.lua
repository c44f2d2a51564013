return {
	key = 'Unq_12', name = 'Winnie', born = { 1, 13 }, likes = { 'Egg', 'Banana', 'Hibiscus' },
	about = {
		'Winnie Cobb keeps the bath, and her brother Ulf. She never gossips. She only mentions things, for your health.',
		'Winnie Cobb kümmert sich um das Bad und um ihren Bruder Ulf. Sie tratscht nie. Sie erwähnt nur Dinge, der Gesundheit wegen.',
	},
	aboutLater = {
		'Winnie Cobb keeps the bath, and her brother Ulf. She told everybody about the star in the sock herself. For their health.',
		'Winnie Cobb kümmert sich um das Bad und um Ulf. Von dem Stern in der Socke hat sie allen selbst erzählt. Der Gesundheit wegen.',
		flag = 205,
	},
	thanks = { 'Giving is so good for the circulation. I’ll tell everyone.',
		'Schenken ist so gut für den Kreislauf. Ich sag’s allen weiter.' },
	delight = {
		{ 'Oh, my pores have opened!', 'Oh, mir gehen die Poren auf!' },
		{ 'By noon the whole village will know what a dear you are.',
			'Bis Mittag weiß das ganze Dorf, was für ein Schatz du bist.' },
	},
	twice = { 'Once daily, dear. Never exceed the dose.', 'Einmal täglich, Liebes. Nie die Dosis überschreiten.' },
	brings = { 'Eg_01_01', 1 },
	balloons = {
		{ 'I’m not one to talk, but…', 'Ich will ja nichts sagen, aber …' },
		{ 'Deep breaths!', 'Tief durchatmen!' },
		{ 'Bad for the liver, that.', 'Geht auf die Leber, so was.' },
		{ 'Rain. So good for the ears.', 'Regen. So gut für die Ohren.', weather = 'Rainy' },
		{ 'A natural spring. NATURAL.', 'Eine Naturquelle. NATUR.', chapter = 5 },
		{ 'Pollen clears the mind.', 'Pollen machen klug.', season = 'Spring' },
		{ 'He’s not hot. He’s in love.', 'Der schwitzt nicht. Der ist verliebt.', season = 'Summer' },
		{ 'Fog tightens the skin.', 'Nebel strafft die Haut.', season = 'Autumn' },
		{ 'Red noses tell you things.', 'Rote Nasen verraten viel.', season = 'Winter' },
	},

	home = 'MineManagerRoom', homeAt = 1830,
	day = { { 800, 'Bath', 'Sits' }, { 1300, 'GeneralShop' }, { 1600, 'InnTableToo', 'Gossips' } },
}

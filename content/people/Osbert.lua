return {
	key = 'Unq_03', name = 'Osbert', born = { 2, 11 }, likes = { 'Pumpkin', 'Wheat', 'Cabbage' },
	about = {
		'Osbert Furlong has farmed for sixty years and knows an old saying for everything. Some are nearly a minute old.',
		'Osbert Furlong ist seit sechzig Jahren Bauer und kennt zu allem eine alte Regel. Manche sind fast eine Minute alt.',
	},
	aboutLater = {
		'Osbert Furlong has farmed for sixty years, and dusted a star on Sundays. There is no old saying about that. Yet.',
		'Osbert Furlong ist seit sechzig Jahren Bauer und hat sonntags einen Stern abgestaubt. Dazu gibt es keine Regel. Noch nicht.',
		flag = 207,
	},
	thanks = { '“A thing in the hand is a hand with a thing in.” Thank you.',
		'„Was man geschenkt kriegt, hat man dann.“ Dank dir.' },
	delight = { { 'Well, I never. As my grandfather used to say…', 'Donnerwetter. Wie schon mein Großvater sagte …' },
		{ 'No. There’s no saying for one this good.', 'Nein. Für so was Gutes gibt es keinen Spruch.' } },
	twice = { '“Twice given, once forgotten.” Keep it.', '„Wer zweimal schenkt, sich leicht verrenkt.“ Behalt es.' },
	brings = { 'CropLv1_Cbg_01', 1 },
	balloons = {
		{ 'Soil at dawn, mud by noon.', 'Morgens Krume, mittags Matsch.' },
		{ 'That rhymes, so it’s true.', 'Reimt sich, also stimmt’s.' },
		{ 'Oof, my weather knee.', 'Au, mein Wetterknie.' },
		{ 'Wet hat, and that’s that.', 'Nasser Hut tut selten gut.', weather = 'Rainy' },
		{ 'Dust? What duster?', 'Staub? Welches Staubtuch?', chapter = 7 },
		{ 'Crows the cock, put on a sock.', 'Kräht der Hahn, zieh Socken an.', season = 'Spring' },
		{ 'Hot at noon, shade’s a boon.', 'Ist es heiß, gibt’s Schweiß.', season = 'Summer' },
		{ 'A round pumpkin rolls.', 'Ein runder Kürbis rollt.', season = 'Autumn' },
		{ 'Snow on the land, tea in the hand.', 'Schnee am Rand, Tee in der Hand.', season = 'Winter' },
	},

	home = 'FarmerRoom', homeAt = 2000,
	day = { { 800, 'PlotsWest', 'Appraises' }, { 1700, 'Restaurant' } },
}

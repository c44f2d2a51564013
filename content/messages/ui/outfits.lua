-- The player's outfits, in the order of their models.
for number, outfit in ipairs {
	{ 'Working clothes', 'Arbeitszeug', 'Six pockets, and earth in five.', 'Sechs Taschen, in fünf davon Erde.' },
	{ 'Sunday best', 'Sonntagsstaat', 'The turnips will be flattered.', 'Die Rüben werden sich geschmeichelt fühlen.' },
	{ 'Wedding clothes', 'Hochzeitsgewand', 'Worn once, and looked at often.', 'Einmal getragen, oft angeschaut.' },
	{ 'Bathing things', 'Badesachen', 'Just enough for the hot spring.', 'Gerade genug für die heiße Quelle.' },
	{ 'Haymaking clothes', 'Heumontur',
		'Light and airy, and the shade comes along.',
		'Leicht und luftig, und der Schatten kommt mit.' },
	{ 'Winter woollens', 'Wintersachen', 'They only itch until spring.', 'Kratzen nur bis zum Frühling.' },
	{ 'Oilskins', 'Ölzeug',
		'Let it rain. It saves you the watering.',
		'Soll es doch regnen. Dann musst du nicht gießen.' },
	{ 'Kitchen apron', 'Küchenschürze', 'White until the first tomato.', 'Weiß bis zur ersten Tomate.' },
	{ 'Riding clothes', 'Reitdress', 'Horse not included.', 'Pferd nicht inbegriffen.' },
	{ 'Stargazer’s coat', 'Sternguckermantel',
		'For staying up just a little longer.',
		'Damit du noch ein bisschen aufbleiben kannst.' },
} do
	Text(('OUTFIT_NAME_%02d'):format(number)) { outfit[1], outfit[2] }
	Text(('OUTFIT_ABOUT_%02d'):format(number)) { outfit[3], outfit[4] }
end

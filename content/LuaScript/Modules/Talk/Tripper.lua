-- People who have come by bus for the day.
return {
	{ 'We meant to go somewhere else, but the bus had other ideas.',
		'Eigentlich wollten wir woandershin. Der Bus war anderer Meinung.' },
	{ 'That clock is four minutes slow. I feel rested already.',
		'Die Uhr da geht vier Minuten nach. Ich bin jetzt schon erholt.' },
	{ 'You live here? All the time?', 'Du wohnst hier? Also immer?', face = 'Surprise' },
	{ 'The brochure said “mostly dry”.', 'Im Prospekt stand „überwiegend trocken“.', face = 'Sad', weather = 'Rainy' },
}

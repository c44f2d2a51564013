return {
	key = 'God', note = 'God', name = { 'Mr Eventide', 'Herr Eventide' }, likes = { 'Milk', 'Turnip', 'Trout' },
	about = {
		'Mr Eventide is a clerk of the Night Office, Department of Overdue Stars. He regrets any inconvenience, and means it.',
		'Herr Eventide ist Sachbearbeiter im Nachtamt, Abteilung Überfällige Sterne. Er bedauert die Umstände, und zwar aufrichtig.',
	},
	aboutLater = {
		'Mr Eventide is a clerk of the Night Office. The debt is paid, and he has applied to stay on and supervise. Nobody knows what.',
		'Herr Eventide ist Sachbearbeiter im Nachtamt. Die Schuld ist beglichen, und er bleibt zur Aufsicht. Worüber, weiß niemand.',
		flag = 210,
	},
	thanks = { 'Receipt is hereby acknowledged. With warmth, if permitted.',
		'Der Eingang wird hiermit bestätigt. Herzlich, soweit zulässig.' },
	delight = {
		{ 'I regret that there is no form for this.', 'Hierfür ist bedauerlicherweise kein Vordruck vorgesehen.' },
		{ 'I shall have to be happy informally.', 'Ich werde mich formlos freuen müssen.' },
	},
	twice = { 'Duplicates, alas, cannot be processed.', 'Zweitausfertigungen können leider nicht bearbeitet werden.' },
	balloons = {
		{ 'Regrettable.', 'Bedauerlich.' },
		{ 'In triplicate…', 'In dreifacher Ausfertigung …' },
		{ 'Blot, not the ledger.', 'Blot, nicht das Hauptbuch.' },
		{ 'The ledger dislikes this.', 'Das Hauptbuch mag das nicht.', weather = 'Rainy' },
		{ 'Six of seven. Hm.', 'Sechs von sieben. Hm.', chapter = 9 },
		{ 'Overpaid. Most unusual.', 'Überzahlt. Höchst ungewöhnlich.', chapter = 11, season = 'Autumn' },
		{ 'Growth. Unauthorised.', 'Wachstum. Ungenehmigt.', season = 'Spring' },
		{ 'Night is short-staffed.', 'Die Nacht ist unterbesetzt.', season = 'Summer' },
		{ 'Ample night. Exemplary.', 'Reichlich Nacht. Vorbildlich.', season = 'Winter' },
	},
}

return {
	key = 'God', note = 'God', name = { 'Mr Eventide', 'Herr Eventide' }, likes = { 'Milk', 'Turnip', 'Trout' },
	about = {
		'Mr Eventide is a clerk of the Night Office, Department of Overdue Stars. He regrets any inconvenience, and means it.',
		'Herr Eventide ist Sachbearbeiter im Nachtamt, Abteilung Überfällige Sterne. Er bedauert die Umstände, und zwar aufrichtig.',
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
	},
}

return {
	key = 'Aut', character = 'Ch_Aut_01_01', name = 'Tick', likes = { 'Wool', 'Rose', 'Apple' },
	about = {
		'The round, amber one of Mr Eventide’s filing moths. Agrees with everything, often before it has been said.',
		'Die runde, bernsteinfarbene von Herrn Eventides Aktenmotten. Stimmt allem zu, oft schon vorher.',
	},
	thanks = { 'Yes! Approved!', 'Ja! Genehmigt!' },
	delight = { { 'Yes! Yes yes yes!', 'Ja! Ja ja ja!' }, { 'And also: yes!', 'Und außerdem: ja!' } },
	twice = { 'Yes! But Cross says no. Which is right too!', 'Ja! Aber Cross sagt nein. Stimmt auch!' },
	balloons = {
		{ 'Quite so!', 'Ganz genau!' }, { 'Agreed!', 'Einverstanden!' }, { 'What he said!', 'Seh ich auch so!' },
		{ 'Wet! Agreed!', 'Nass! Stimmt!', weather = 'Rainy' },
		{ 'Yes to ladles!', 'Ja zu Kellen!', chapter = 10 },
		{ 'Cold! Yes! Good!', 'Kalt! Ja! Gut!', season = 'Winter' },
	},
}

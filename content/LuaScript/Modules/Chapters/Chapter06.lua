-- A Light on the Jetty: Eskil's star burns for a daughter who doesn't know it.
return {
	{ 'TheLamp', by = 'morning',
		task = { 'Eskil', goods = { Fish_Sd_01 = 3 }, at = {-50, 62}, handIn = 'ThreeSardines',
			title = { 'Three sardines for Eskil', 'Drei Sardinen für Eskil' },
			text = { 'Eskil only talks to people who fish. Sardines bite off the end of the jetty, all year.',
				'Eskil redet nur mit Leuten, die angeln. Sardinen beißen das ganze Jahr am Ende des Stegs.' } },
		opens = 'FishingContest' },

	{ 'TheLetters', talk = 'Nils',
		lead = { title = { 'Ask Nils about Paloma', 'Frag Nils nach Paloma' },
			text = { 'Nils lives under the same boat as Eskil. He is on the beach in the morning.',
				'Nils wohnt mit Eskil unter einem Boot. Vormittags ist er am Strand.' } },
		task = { 'Nils', to = 'Toni', handIn = 'Posted',
			title = { 'Take the letters to Toni', 'Bring Toni die Briefe' },
			text = { 'Nine years of letters, and one “Mm”. Get them into the post before he thinks of another.',
				'Neun Jahre Briefe und ein „Mm“. Bring sie zur Post, bevor ihm ein anderes einfällt.' } } },

	{ 'ByBus', by = 'morning',
		task = { 'Hedda', goods = { Mtl_02_00 = 20 }, at = {54, -24}, handIn = 'TheKiln',
			title = { 'Twenty logs for the kiln', 'Zwanzig Scheite für den Ofen' },
			text = { 'Paloma stays until the next bus, unless her kiln burns. Bring Hedda twenty logs.',
				'Paloma bleibt bis zum nächsten Bus, es sei denn, ihr Ofen brennt. Bring Hedda zwanzig Holzscheite.' } },
		opens = 'Glasshouse' },

	{ 'TillNoon', by = 'full', opens = 'Race' },
}

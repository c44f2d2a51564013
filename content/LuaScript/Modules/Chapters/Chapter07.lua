-- Bananas in Winter: Maud's star lies under her palms, and Osbert mustn't know.
return {
	{ 'ALoudSecret', by = 'morning', first = 'LaneStaysMown',
		task = { 'Maud', clears = 'GrassGroup_2', at = {-56, -30}, atOnce = true, handIn = 'TheOrchard',
			title = { 'Mow to the orchard gate', 'Mäh bis zum Obstgartentor' },
			text = { 'Maud has dropped her key in the long grass, at the end of Furlong Lane. Cut every tuft.',
				'Maud hat ihren Schlüssel im hohen Gras verloren, am Ende des Feldwegs. Mäh jedes Büschel.' } },
		opens = 'Orchard' },

	{ 'MakeItTrue', talk = 'Maud',
		lead = { title = { 'Have a quiet word with Maud', 'Sprich leise mit Maud' },
			text = { 'Maud is going to tell Osbert. Ask her how it went.',
				'Maud will es Osbert sagen. Frag sie, wie es war.' } },
		task = { 'Maud', goods = { Compost_01 = 3 }, at = {54, -4.6}, handIn = 'GoodCompost',
			title = { 'Three light compost for Maud', 'Dreimal leichter Kompost für Maud' },
			text = { 'Dorrit sells the recipe. The machine in your house makes it from 20 weeds and 2 manure.',
				'Das Rezept gibt es bei Dorrit. Die Maschine in deinem Haus macht ihn aus 20 Unkraut und 2 Mist.' } },
		opens = 'FourthFields' },

	{ 'HeKnows', talk = 'Osbert',
		lead = { title = { 'Osbert wants a word', 'Osbert will dich sprechen' },
			text = { 'He has seen you with the sacks. He is on his plots by day, and at the inn later.',
				'Er hat dich mit den Säcken gesehen. Tagsüber ist er auf dem Acker, später im Gasthaus.' } },
		task = { 'Osbert', goods = { WL_01_01 = 3 }, handIn = 'Mufflers',
			title = { 'Three wool for Osbert', 'Dreimal Wolle für Osbert' },
			text = { 'The palms will need wrapping. Shear a meadow sheep, or try Kofi at the bus stop on Tuesday or Friday.',
				'Die Palmen brauchen Schals. Scher ein Wiesenschaf, oder frag dienstags und freitags Kofi an der Haltestelle.' } } },

	{ 'OnTheBridge', by = 'full' },
}

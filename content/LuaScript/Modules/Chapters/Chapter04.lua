-- Soup Since Before You Were Born: Rosalba's star lies under her pot.
return {
	{ 'TheScoop', by = 'morning', opens = 'Newspaper' },

	{ 'NeverLitAStove', talk = 'Rosalba',
		lead = { title = { 'Ask Rosalba about her pot', 'Frag Rosalba nach dem Topf' },
			text = { 'The soup is always hot, and the inn has no chimney. It stands on the square.',
				'Die Suppe ist immer heiß, und das Gasthaus hat keinen Schornstein. Es steht am Dorfplatz.' } },
		task = { 'Rosalba', goods = { Dish_06_05 = 1 }, at = {54, -4.6}, handIn = 'TheOmelette',
			title = { 'Mushroom omelette for Rosalba', 'Ein Pilzomelett für Rosalba' },
			text = { 'Show Rosalba what a stove can do. You need an egg, a field mushroom from under the cliff, and your kitchen.',
				'Zeig Rosalba, was ein Herd kann. Du brauchst ein Ei, einen Wiesenchampignon vom Fuß der Felswand und deine Küche.' } } },

	{ 'AHearth', talk = 'Caspar',
		lead = { title = { 'Talk to Caspar', 'Sprich mit Caspar' },
			text = { 'Rosalba wants a fire, and her cook has been dreaming of one.',
				'Rosalba will ein Feuer, und ihr Koch träumt schon lange von einem.' } },
		task = { 'Caspar', goods = { Mtl_00_01 = 20 }, at = {70, -24}, handIn = 'WorseSoup',
			title = { 'Twenty stones for Caspar', 'Zwanzig Steine für Caspar' },
			text = { 'The inn needs a hearth and a chimney. There are rocks behind your barn, and all round the village.',
				'Das Gasthaus braucht Herd und Schornstein. Felsen liegen hinter deinem Stall und überall ums Dorf.' } },
		opens = 'ThirdFields Compost' },

	{ 'Onion', by = 'full' },
}

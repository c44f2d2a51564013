return {
	key = 'Sro', name = 'Ivo', born = { 0, 19 }, likes = { 'Carrot', 'Wool', 'Pansy' },
	about = {
		'Ivo Fenn is the vet. He can talk a cow through anything, but people make him lose the ends of his sentences.',
		'Ivo Fenn ist der Tierarzt. Jeder Kuh redet er gut zu, aber bei Menschen kommen ihm die Satzenden abhanden.',
	},
	thanks = { 'That’s very… yes. The chick says thank you.', 'Das ist sehr … ja. Das Küken sagt danke.' },
	delight = { { 'Oh! That is just… I have always…', 'Oh! Das ist genau … ich wollte schon immer …' },
		{ 'If I had a tail, you’d know.', 'Könnte ich wedeln, wüsstest du Bescheid.' } },
	twice = { 'Overfeeding is, um. Not recommended.', 'Überfüttern ist, ähm. Nicht ratsam.' },
	balloons = {
		{ 'Who’s a fine hoof, then?', 'Na, wer hat feine Hufe?' },
		{ 'Hold still up there.', 'Halt still da oben.' },
		{ 'Breathe in. Moo out.', 'Einatmen. Ausmuhen.' },
		{ 'Everyone dry? Nose excepted.', 'Alle trocken? Bis auf die Nase?', weather = 'Rainy' },
		{ 'She’s fine. She’s just… warm.', 'Ihr geht’s gut. Sie ist nur … warm.', chapter = 3 },
		{ 'Four legs each. Well done.', 'Vier Beine pro Lamm. Gut gemacht.', season = 'Spring' },
		{ 'Drink up. You too, Button.', 'Trinkt was. Du auch, Knopf.', season = 'Summer' },
		{ 'Nice coat. New?', 'Schönes Fell. Neu?', season = 'Autumn' },
		{ 'Warm up there? Good.', 'Warm da oben? Gut.', season = 'Winter' },
	},

	home = 'AnimalShop',
	wedded = { character = 1500, homeAt = 1730, { 800, 'AnimalHut' }, { 1300, 'Paddock', 'Chats' } },
	day = { { 800, 'AnimalHut' }, { 1300, 'Paddock', 'Chats' } },
}

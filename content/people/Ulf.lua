return {
	key = 'Unq_07', name = 'Ulf', born = { 3, 3 }, likes = { 'Milk', 'Silver Ore', 'Sunflower' },
	about = {
		'Ulf Cobb keeps the mine. He is the largest man in Dellby, calls the dark “Himself”, and is home before it arrives.',
		'Ulf Cobb hütet das Bergwerk. Er ist der größte Mann im Dorf, nennt das Dunkel „den Alten“ und ist daheim, bevor es kommt.',
	},
	aboutLater = {
		'Ulf Cobb keeps the mine, and walks home without a lamp. He has met the dark. It is only big, like him.',
		'Ulf Cobb hütet das Bergwerk und geht ohne Lampe heim. Er hat das Dunkel kennengelernt. Es ist nur groß, wie er.',
		flag = 208,
	},
	thanks = { 'That’s kind. I’ll put it by the lamp.', 'Wie lieb. Ich stell’s neben die Lampe.' },
	delight = {
		{ 'Oh, that’s a bright thing.', 'Oh, ist das was Helles.' },
		{ 'I might manage with ten lanterns tonight.', 'Heute Nacht reichen mir vielleicht zehn Laternen.' },
	},
	twice = { 'Best not. Himself gets jealous.', 'Lieber nicht. Der Alte wird sonst neidisch.' },
	brings = { 'Mtl_00_02', 3 },
	balloons = {
		{ 'One, two, three lamps.', 'Eins, zwei, drei Lampen.' },
		{ 'Still light. Good.', 'Noch hell. Gut.' },
		{ 'Himself is quiet today.', 'Der Alte ist heute still.' },
		{ 'Only rain. Only rain.', 'Nur Regen. Nur Regen.', weather = 'Rainy' },
		{ 'Is it dark down there? Is it?', 'Ist es dunkel da unten? Ja?', chapter = 8 },
		{ 'Himself says hello.', 'Der Alte lässt grüßen.', chapter = 11, season = 'Autumn' },
		{ 'Longer days. Thank you.', 'Die Tage werden länger. Danke.', season = 'Spring' },
		{ 'So much light. Lovely.', 'So viel Licht. Schön.', season = 'Summer' },
		{ 'Dark by seven. Oh dear.', 'Um sieben dunkel. Oje.', season = 'Autumn' },
		{ 'Snow glows. Good snow.', 'Schnee leuchtet. Braver Schnee.', season = 'Winter' },
	},

	home = 'MineManagerRoom', homeAt = 1620,
	day = { { 800, 'MineLane', 'Stands' } },
	otherDays = { { flag = 341, homeAt = 1610, { 800, 'MineMouth', 'Stands' } } }, -- once the rockfall is cleared
}

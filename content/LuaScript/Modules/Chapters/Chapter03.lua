-- The Hen Who Would Not Get Up: Bruna's star lies under Duchess.
return {
	{ 'AWarmEgg', by = 'morning',
		task = { 'Bruna', goods = { Mtl_02_00 = 15, Mtl_00_01 = 10 }, at = {62, -24}, handIn = 'TheBarn',
			title = { 'Wood and stone for Bruna', 'Holz und Stein für Bruna' },
			text = { 'Your barn is a heap. Bring Bruna 15 logs and 10 stones. Both are found north of your house.',
				'Dein Stall ist ein Haufen. Bring Bruna 15 Holzscheite und 10 Steine. Beides findest du nördlich vom Haus.' } },
		opens = 'Barn FeedMachine' },

	{ 'APlainHen', talk = 'Bruna',
		lead = { title = { 'Fetch your hen from Bruna', 'Hol deine Henne bei Bruna ab' },
			text = { 'The barn stands empty. Bruna’s shop has a turf roof, on Low Lane.',
				'Der Stall steht leer. Brunas Laden ist der mit dem Grasdach, in der Unteren Gasse.' } },
		task = { 'Bruna', goods = { Eg_01_01 = 3 }, at = {71, -4.6}, handIn = 'ThreeEggs',
			title = { 'Three eggs for Bruna', 'Drei Eier für Bruna' },
			text = { 'Show that a plain hen manages. Fill her trough and stroke her every day, and look into her nest.',
				'Zeig, dass es auch eine gewöhnliche Henne kann. Füll jeden Tag ihren Trog, streichle sie und schau ins Nest.' } } },

	{ 'DuchessRises', talk = 'Ivo', first = 'PaddockStaysMown',
		lead = { title = { 'Ivo must tell Duchess', 'Ivo muss es der Herzogin sagen' },
			text = { 'Only Ivo speaks hen. He is at the stable on Low Lane, or by the paddock.',
				'Nur Ivo spricht Huhn. Er ist im Stall an der Unteren Gasse oder an der Koppel.' } },
		task = { 'Ivo', clears = 'GrassGroup_1', at = {-18, 28}, atOnce = true, handIn = 'TheWalk',
			title = { 'Mow the paddock', 'Mäh die Koppel' },
			text = { 'Duchess wants a walk, and the grass is taller than she is. Cut every tuft in the paddock.',
				'Die Herzogin will spazieren gehen, und das Gras ist höher als sie. Mäh jedes Büschel auf der Koppel.' } },
		opens = 'SecondFields HonestyBox' },

	{ 'ItCheeps', by = 'full', opens = 'Judging' },
}

-- Himself: Ulf's star lies at the bottom of the mine, as a night-light for the dark.
local MINE_MOUTH = {-50, -61}

return {
	{ 'TheNightLight', by = 'morning',
		task = { 'Ulf', goods = { Mtl_00_03 = 5 }, at = MINE_MOUTH, handIn = 'FiveLamps',
			title = { 'Iron for Ulf’s lamps', 'Eisen für Ulfs Lampen' },
			text = { 'Bring Ulf 5 iron ore. It lies below the fifth floor of the mine, and its veins need a copper hammer from Gregor.',
				'Bring Ulf 5 Brocken Eisenerz. Es liegt unter der fünften Ebene des Bergwerks. Für die Adern brauchst du Gregors Kupferhammer.' } },
		opens = 'SecondMine' },

	{ 'YouFirst', talk = 'Ulf',
		lead = { title = { 'Ask Ulf if he is ready', 'Frag Ulf, ob er so weit ist' },
			text = { 'The lamps are lit, and Ulf has run out of reasons. By day he stands outside the mine.',
				'Die Lampen brennen, und Ulf gehen die Gründe aus. Tagsüber steht er vor dem Bergwerk.' } },
		task = { 'Ulf', goods = { Mtl_00_04 = 3 }, at = MINE_MOUTH, handIn = 'Silver',
			title = { 'Go first, bring Ulf silver', 'Geh voraus, bring Ulf Silber' },
			text = { 'Bring Ulf 3 silver ore, to show that one comes back. It lies below the tenth floor, and its veins need an iron hammer.',
				'Bring Ulf 3 Brocken Silbererz, als Beweis, dass man wiederkommt. Es liegt unter der zehnten Ebene. Die Adern brauchen einen Eisenhammer.' } } },

	{ 'OnlyBig', place = {-50, -56, 10, 7},
		lead = { at = {-50, -57}, client = 'Ulf', title = { 'Hold the rope', 'Halt das Seil' },
			text = { 'Ulf goes down after dark. Meet him and Winnie outside the mine.',
				'Ulf steigt hinab, wenn es dunkel ist. Triff ihn und Winnie vor dem Bergwerk.' } },
		opens = 'ThirdMine' },

	{ 'Unlit', by = 'full' },
}

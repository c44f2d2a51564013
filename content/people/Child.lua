return {
	id = 'Child', name = '{ch_name}', likes = { 'Milk', 'Strawberry', 'Egg' },
	about = { 'Yours and {arg_mes 0}’s. Was born under a complete set of stars, and takes that for granted.',
		'Das Kind von dir und {arg_mes 0}. Unter vollzähligen Sternen geboren, und hält das für selbstverständlich.' },
	thanks = { 'Mine?', 'Meins?' },
	delight = { { 'Ooooh!', 'Ooooh!' }, { 'Again! Again!', 'Noch mal! Noch mal!' } },
	twice = { 'Hands full.', 'Hände voll.' },
	key = 'Child', number = 26, home = 'PCRoom_Lv3',
	provided = { type = 'FlagGreater', param0 = 1608, param1 = 1 }, -- once it has grown
	day = { { 800, 'Playground', 'Romps' } },
}

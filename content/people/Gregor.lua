return {
	key = 'Unq_05', name = 'Gregor', born = { 3, 16 }, likes = { 'Potato', 'Copper Ore', 'Corn' },
	about = {
		'Gregor Plumb builds houses, barns and tools. Any job will be done by Thursday. His own porch has seen six hundred of them.',
		'Gregor Plumb baut Häuser, Ställe und Werkzeug. Alles wird bis Donnerstag fertig. Seine eigene Veranda hat schon sechshundert erlebt.',
	},
	thanks = { 'Ta. I’ll have a proper look at it Thursday.', 'Danke. Seh ich mir Donnerstag genauer an.' },
	delight = {
		{ 'Now that is sound material.', 'Das nenn ich mal Material.' },
		{ 'I shall enjoy that today. Today!', 'Darüber freu ich mich noch heute. Heute!' },
	},
	twice = { 'I’m backed up as it is. Try Thursday.', 'Ich komm jetzt schon nicht nach. Frag Donnerstag.' },
	balloons = {
		{ 'Thursday.', 'Donnerstag.' },
		{ 'Where’s my pencil got to?', 'Wo ist mein Bleistift hin?' },
		{ 'That’ll hold. Probably.', 'Das hält. Vermutlich.' },
	},

	home = 'CraftShop', day = {}, dayOff = { 'Sunday', 'SquareWest', 'Appraises' },
}

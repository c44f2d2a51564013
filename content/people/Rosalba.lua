return {
	key = 'Unq_09', name = 'Rosalba', born = { 3, 20 }, likes = { 'Onion', 'Broccoli', 'Cod' },
	about = {
		'Rosalba Dill rules the Long Simmer with a ladle. In her opinion, everybody she has ever met is too thin.',
		'Rosalba Dill regiert das Gasthaus mit der Kelle. Ihrer Ansicht nach ist jeder, den sie je getroffen hat, zu dünn.',
	},
	thanks = { 'Good. Put it down. Now eat something.', 'Gut. Stell’s hin. Und jetzt isst du was.' },
	delight = { { 'At last, somebody who was brought up properly!', 'Endlich mal jemand mit Kinderstube!' },
		{ 'For that you get seconds. It’s not a question.', 'Dafür gibt’s Nachschlag. Das war keine Frage.' } },
	twice = { 'Keep it and eat it. Look at your wrists!', 'Behalt’s und iss es. Sieh dir deine Handgelenke an!' },
	balloons = {
		{ 'Eat!', 'Iss!' },
		{ 'Skin and bone, all of them.', 'Haut und Knochen, alle.' },
		{ 'Caspar! Stir!', 'Caspar! Rühren!' },
	},

	home = 'Restaurant', day = {}, dayOff = { 'Monday', 'InnFront', 'Sits' },
}

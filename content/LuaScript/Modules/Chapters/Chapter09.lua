-- The Seventh: nobody has the last star, least of all Toni.
return {
	{ 'TheSearch', by = 'morning', first = 'Pinewood',
		task = { 'Toni', clears = 'TreeGroup_2', at = {-67, -59}, alsoAt = {-83.4, -57.6}, atOnce = true, handIn = 'OnlyPines',
			title = { 'Fell five pines', 'Fäll fünf Kiefern' },
			text = { 'Toni is sure the last star is up a pine. The Pinewood is at the far end of the Tops, beyond the mine.',
				'Toni ist sicher, dass der letzte Stern in einer Kiefer hängt. Der Kiefernwald liegt ganz am Ende der Höhen, hinter dem Bergwerk.' } },
		opens = 'FifthFields' },

	{ 'TheMarble', talk = 'Otto',
		lead = { title = { 'Otto has found something', 'Otto hat etwas gefunden' },
			text = { 'On dry days, from eight to six, Otto stands by his violet wagon, just beyond the square.',
				'An trockenen Tagen steht Otto von acht bis sechs bei seinem violetten Wagen, gleich hinter dem Dorfplatz.' } } },

	{ 'TheLamp', place = {-50, 54, 5, 6},
		lead = { at = {-50, 56}, client = 'Toni', title = { 'Find Toni on the jetty', 'Such Toni auf dem Steg' },
			text = { 'The post ends its round at the sea, after dark.',
				'Die Post beendet ihre Runde am Meer, wenn es dunkel ist.' } },
		task = { 'Toni', to = 'Paloma', goods = { Mtl_00_05 = 1 }, at = {-50, -61}, handIn = 'ANewLamp',
			title = { 'A new lamp for Toni', 'Eine neue Lampe für Toni' },
			text = { 'Bring Paloma 1 gold ore. It lies below the 25th floor of the mine: in veins for a silver hammer, or buried in the ground.',
				'Bring Paloma 1 Brocken Golderz. Es liegt unter der 25. Ebene des Bergwerks: in Adern für den Silberhammer oder vergraben im Boden.' } } },

	{ 'NextYear', by = 'full' },
}

-- What stands in the calendar.

Text 'CALENDER_YOUR_BIRTHDAY' { 'Your birthday', 'Dein Geburtstag' }
Text 'CALENDER_CHILD_BIRTHDAY' { '{ch_name}’s birthday', '{ch_name} hat Geburtstag' }
Text 'CALENDER_BIRTHDAY_OF' { '{arg_mes 0}’s birthday', '{arg_mes 0} hat Geburtstag' }
Text 'CALENDER_FROM_TO' { 'From {arg_ampm 0} to {arg_ampm 1}', 'Von {arg_time 0} bis {arg_time 1} Uhr' }
Text 'CALENDER_FROM' { 'From {arg_ampm 0}', 'Ab {arg_time 0} Uhr' }

Text 'CALENDER_SALE_SHOP_ITEM' { 'Sale at the shop', 'Angebote im Laden' }
Text 'CALENDER_SALE_SHOP_ANIMAL' { 'Sale on animals and feed', 'Tiere und Futter im Angebot' }
Text 'CALENDER_SALE_SHOP_COOKING' { 'Sale at the inn', 'Angebote im Gasthaus' }

Text 'CALENDER_Tournament_00' { 'The judging', 'Die Preisschau' }
Text 'CALENDER_ABOUT_Tournament_00' { 'Bring your best: {arg_mes 0}, {arg_mes 1} and {arg_mes 2}.',
	'Bring dein Bestes mit: {arg_mes 0}, {arg_mes 1} und {arg_mes 2}.' }
Text 'CALENDER_Tournament_01' { 'Fishing contest', 'Wettangeln' }
Text 'CALENDER_ABOUT_Tournament_01' { 'Every catch counts, rare and long ones most of all.',
	'Alles zählt, Seltenes und Langes am meisten.' }
Text 'CALENDER_Tournament_02' { 'Horse race', 'Pferderennen' }
Text 'CALENDER_ABOUT_Tournament_02' { 'Bring a horse, and stay on it.', 'Bring ein Pferd mit und bleib oben.' }

Text 'CALENDER_Festival_00' { 'Hat Day', 'Huttag' }
Text 'CALENDER_ABOUT_Tournament_11' { 'Everybody wears their garden.', 'Alle tragen ihren Garten auf dem Kopf.' }
Text 'CALENDER_Festival_01' { 'Big Bang Supper', 'Abendbrot mit Knall' }
Text 'CALENDER_ABOUT_Tournament_12' { 'First supper, then fireworks.', 'Erst wird gegessen, dann gibt es Feuerwerk.' }
Text 'CALENDER_Festival_02' { 'The Weighing', 'Das Große Wiegen' }
Text 'CALENDER_ABOUT_Tournament_13' { 'The harvest goes on the scales, and so does the mayor.',
	'Die Ernte kommt auf die Waage, und Frau Pell auch.' }
Text 'CALENDER_Festival_03' { 'Snow Neighbours', 'Schneenachbarn' }
Text 'CALENDER_ABOUT_Tournament_14' { 'Everybody builds a neighbour in snow.', 'Alle bauen jemand anderen aus Schnee.' }
Text 'CALENDER_harvest_fes_story' { 'Ladle Night', 'Die Kellennacht' }
Text 'CALENDER_ABOUT_StoryHarvestFes' { 'The stars go back up, on the square.',
	'Auf dem Dorfplatz kommen die Sterne zurück an den Himmel.' }

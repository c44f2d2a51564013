-- Requests that aren't drawn by lot, by their keys. Their lines stand as in Everyday.lua. One of a season lapses on
-- the morning of its festival. `stars` is the lowest grade that will do.
return {
	Que_Season01_wil = {
		who = 'Wil', event = 'Que_Season01_Wil', wants = { Crop_Psy_01 = 6, Crop_Tlp_01 = 4 },
		'Flowers for Hat Day', 'Blumen für den Huttag',
		'I move that the mayor’s hat be the tallest. Seconded. Carried. It lacks only the garden.',
		'Ich beantrage, dass der Amtshut der höchste sei. Ich schließe mich an. Angenommen. Es fehlt nur der Garten.',
		'I move a vote of thanks. Seconded, warmly.', 'Ich beantrage ein Dankeswort. Ich schließe mich an, von Herzen.',
	},
	Que_Season02_wil = {
		who = 'Wil', event = 'Que_Season02_Wil', wants = { Crop_Crn_01 = 4, Crop_Tmt_01 = 4 }, stars = 1,
		'Supper before the bang', 'Essen vor dem Knall',
		'The Big Bang Supper has a bang but no supper. I move that it get a star, and refer the matter to you.',
		'Dem Abendbrot mit Knall fehlt noch das Abendbrot. Ich beantrage eins mit Stern und verweise die Sache an dich.',
		'Let the minutes show that it looks delicious.', 'Fürs Protokoll: Es sieht köstlich aus.',
	},
	Que_Season03_wil = {
		who = 'Wil', event = 'Que_Season03_Wil', wants = { Crop_Pmk_01 = 3 },
		'Counterweights', 'Gegengewichte',
		'At the Weighing I am weighed against produce. I move that it be heavy produce.',
		'Beim Großen Wiegen werde ich gegen Feldfrüchte aufgewogen. Ich beantrage schwere Feldfrüchte.',
		'Splendid. I shall come out as three.', 'Vorzüglich. Ich werde genau drei wiegen.',
	},
	Que_Season04_wil = {
		who = 'Wil', event = 'Que_Season04_Wil', wants = { Crop_Crt_02 = 6 }, stars = 1,
		'Noses for the neighbours', 'Nasen für die Nachbarn',
		'The Snow Neighbours require noses of one star or more. The committee has asked for a smaller one for me.',
		'Die Schneenachbarn benötigen Nasen ab einem Stern. Der Ausschuss erbittet für mich eine kleinere.',
		'A nose for every citizen. That is government.', 'Eine Nase für jeden Bürger. So geht Regieren.',
	},
	Que_Unique06 = {
		who = 'Ori', event = 'Que_Unique06', handIn = 'Que_Unique06_delivery_03ori', chapter = 4,
		wants = { Sf_01_01 = 3, Sf_04_02 = 3, Sf_05_01 = 2 },
		'Midge’s museum', 'Midges Museum',
		'I’m opening a museum. It has a sign, a ticket desk and rules. Now it only needs things.',
		'Ich eröffne ein Museum. Es hat ein Schild, eine Kasse und Regeln. Jetzt fehlen nur noch Sachen.',
		'Ten out of ten. Don’t tell anyone, I have a reputation.',
		'Zehn von zehn. Sag’s keinem, ich hab einen Ruf zu verlieren.',
	},
	Que_Volunteer01 = {
		who = 'Wil', wants = { Mtl_02_00 = 10 },
		'Wood for the hall', 'Holz fürs Rathaus',
		'Volunteers are sought to keep the hall warm. I have volunteered you.',
		'Gesucht werden Freiwillige, die das Rathaus warm halten. Ich habe dich gemeldet.',
		'The council is thawing. Thank you.', 'Der Rat taut auf. Danke.',
	},
}

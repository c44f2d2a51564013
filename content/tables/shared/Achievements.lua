-- The achievements in the order of their rows. Each has a title and a task, { English, German }, and is pictured by
-- `good`, or by `picture`, an icon of the kit. It is earned by its `flag`, by the first `harvest` of a kind of item, by
-- having `sold` a hundred of a kind, or else by what AchievementManager watches for.
local crops = Include 'goods/Crops'
local achievements = { pictures = {} }

local function Add(achievement, en, de, enTask, deTask)
	achievement.number, achievement.title, achievement.task =
		('%02d'):format(#achievements + 1), { en, de }, { enTask, deTask }
	if achievement.picture then
		table.insert(achievements.pictures, achievement.picture)
		achievement.icon = ('Icon_Achievement_01_P_%03d_00'):format(#achievements.pictures)
	end
	achievement.icon = achievement.icon or 'ITEM_ICON_' .. achievement.good
	table.insert(achievements, achievement)
end

-- The story keeps its turns to itself.
for chapter, words in ipairs {
	{ 'One careful owner', 'Aus zweiter Hand',
		'Buy a farm for one coin.',
		'Kauf einen Hof für eine Münze.' },
	{ 'The small print', 'Das Kleingedruckte',
		'Find the Night Office a place for its desk.',
		'Finde einen Platz für den Schreibtisch des Nachtamts.' },
	{ 'Up, Duchess', 'Hoch mit dir',
		'Return the star that was sat on.',
		'Gib den Stern zurück, auf dem gebrütet wurde.' },
	{ 'Off the boil', 'Vom Feuer genommen',
		'Return the star under the soup.',
		'Gib den Stern unter der Suppe zurück.' },
	{ 'In hot water', 'Heiß gebadet',
		'Return the star in the sock.',
		'Gib den Stern in der Socke zurück.' },
	{ 'Home by bus', 'Mit dem Bus nach Haus',
		'Return the star on the jetty.',
		'Gib den Stern vom Steg zurück.' },
	{ 'Don’t tell Maud', 'Kein Wort zu Maud',
		'Return the star among the palms.',
		'Gib den Stern zwischen den Palmen zurück.' },
	{ 'He’s only big', 'Er ist bloß groß',
		'Return the star down the shaft.',
		'Gib den Stern aus dem Schacht zurück.' },
	{ 'A marble', 'Eine Murmel',
		'Return the seventh star.',
		'Gib den siebten Stern zurück.' },
	{ 'Paid in full', 'Restlos beglichen',
		'See the Ladle hang in the sky again.',
		'Sieh die Kelle wieder am Himmel hängen.' },
} do
	Add({ flag = 200 + chapter, picture = 'Star', isSecret = chapter > 1 }, table.unpack(words))
end

Add({ picture = 'Calendar' }, 'Motion carried', 'Antrag angenommen',
	'Do Mayor Pell’s request in each of the four seasons.',
	'Erfülle Frau Pells Auftrag in allen vier Jahreszeiten.')

-- Home
Add({ flag = 52, picture = 'icon_marriage_001_00' }, 'Seconded', 'Einstimmig', 'Get married.', 'Heirate.')
Add({ flag = 1605, picture = 'Heart' }, 'A small new voice', 'Ein neues Stimmchen',
	'Have a child.',
	'Bekomm ein Kind.')
Add({ flag = 149, picture = 'Paw' }, 'Hair on everything', 'Überall Haare',
	'Take a pet home.',
	'Hol dir ein Haustier.')
Add({ flag = 322, good = 'CraftItem_00_01' }, 'Ready by Thursday', 'Donnerstag fertig',
	'Have a parlour built.',
	'Lass dir eine Stube anbauen.')
Add({ flag = 323, good = 'CraftItem_00_02' }, 'Room for everybody', 'Platz für alle',
	'Have the family house built.',
	'Lass das Familienhaus bauen.')
Add({ flag = 325, good = 'CraftItem_00_03' }, 'Elbow room', 'Ellbogenfreiheit',
	'Have a bigger barn built.',
	'Lass einen größeren Stall bauen.')
Add({ flag = 326, good = 'CraftItem_00_04' }, 'Moo, moo, moo', 'Muh, muh, muh',
	'Have the grand barn built, with its echo.',
	'Lass den Prachtstall bauen, samt Echo.')
Add({ flag = 1103, good = 'CraftItem_00_07' }, 'It’s in here somewhere', 'Irgendwo muss es sein',
	'Own the bottomless bag.',
	'Besitze die Tasche ohne Boden.')
Add({ flag = 1106, good = 'CraftItem_00_10' }, 'It may come in handy', 'Kann man noch brauchen',
	'Own the wall of shelves.',
	'Besitze die Regalwand.')

-- Flowers
for _, flower in ipairs {
	{ 'Psy', 'Why the long face?', 'Wer wird denn schmollen' },
	{ 'Tlp', 'Cup of spring', 'Ein Becher Frühling' },
	{ 'Mgt', 'Loves me', 'Liebt mich' },
	{ 'Gbr', 'As drawn', 'Wie gemalt' },
	{ 'Lts', 'Spotless', 'Ohne Fleck und Tadel' },
	{ 'Snf', 'Sunny side', 'Sonnenseite' },
	{ 'Grl', 'Top storey', 'Oberste Etage' },
	{ 'Hbc', 'A day off', 'Ein Tag Urlaub' },
	{ 'Ros', 'Ouch', 'Autsch' },
	{ 'Qon', 'Night shift', 'Nachtschicht' },
} do
	local plant = crops.byName[flower[1] .. '_01']
	Add({ harvest = plant.kind, good = plant.key }, flower[2], flower[3],
		('Pick your first %s.'):format(plant.en[1]:lower()),
		('Pflück %s %s.'):format(plant.gender == 'n' and 'dein erstes' or 'deine erste', plant.de[1]))
end

-- What is sold by the hundred. All of a crop's kin count.
for _, crop in ipairs {
	{ 'Tnp', 'Where it all began', 'Rüber damit' },
	{ 'Crt', 'No stick needed', 'Ganz ohne Peitsche' },
	{ 'Pto', 'No small potatoes', 'Die dicksten Kartoffeln' },
	{ 'Oni', 'Not a dry eye', 'Kein Auge trocken' },
	{ 'Ltc', 'Salad days', 'Da haben wir den Salat' },
	{ 'Spn', 'Cooked down to ten', 'Gekocht sind es zehn' },
	{ 'Cbg', 'A head for business', 'Kohle mit Kohl' },
	{ 'Brc', 'Forester', 'Forstwirtschaft' },
	{ 'Ags', 'Spearhead', 'Bei der Stange geblieben' },
	{ 'Cly', 'Heard for miles', 'Weithin zu hören' },
	{ 'Wet', 'Breadwinner', 'Broterwerb' },
	{ 'Crn', 'All ears', 'Maisterhaft' },
	{ 'Sbr', 'Red fingers', 'Rote Finger' },
	{ 'Tmt', 'In the red', 'Rote Zahlen' },
	{ 'Ept', 'Purple patch', 'Lila Laune' },
	{ 'Gpr', 'Selling air', 'Luftgeschäfte' },
	{ 'Soy', 'Bean counter', 'Nicht die Bohne übrig' },
	{ 'Pnp', 'A hundred crowns', 'Hundert Kronen' },
	{ 'Wtm', 'Knock, knock', 'Klopf, klopf' },
	{ 'Pmk', 'Coach builder', 'Kutschenbau' },
} do
	local plant = crops.byName[crop[1] .. '_01']
	Add({ sold = plant.kind, good = plant.key }, crop[2], crop[3],
		('Sell a hundred from your %s beds.'):format(plant.en[1]:lower()),
		('Verkauf hundert Stück %s.'):format(plant.de[2]))
end
Add({ sold = 'Mk', good = 'Mk_01_01' }, 'Milk round', 'Milchstraße',
	'Sell a hundred bottles of milk.',
	'Verkauf hundert Flaschen Milch.')
Add({ sold = 'Eg', good = 'Eg_01_01' }, 'All in one basket', 'Das Gelbe vom Ei',
	'Sell a hundred eggs.',
	'Verkauf hundert Eier.')
Add({ sold = 'WL', good = 'WL_01_01' }, 'A long yarn', 'Schäfchen im Trockenen',
	'Sell a hundred balls of wool.',
	'Verkauf hundert Knäuel Wolle.')

-- The code knows these by their numbers, 54 to 68. Their limits stand in GameParameter.
assert(#achievements == 53)
Add({ picture = 'Medal' }, 'Known for it', 'Weithin bekannt',
	'Give the village thirty specialities.',
	'Verschaff dem Dorf dreißig Spezialitäten.')
Add({ picture = 'Honey' }, 'Honest folk', 'Ehrliche Leute',
	'Take 10,000 G from the honesty box.',
	'Nimm 10.000 G am Hofstand ein.')
Add({ picture = 'Coin' }, 'Comfortable', 'Gut gepolstert',
	'Have 100,000 G in your purse.',
	'Hab 100.000 G im Geldbeutel.')
Add({ picture = 'Sack' }, 'From one coin', 'Aus einer Münze',
	'Have 1,000,000 G in your purse.',
	'Hab 1.000.000 G im Geldbeutel.')
Add({ picture = 'Sun', isSecret = true }, 'The best of days', 'Der schönste Tag',
	'With all stars returned, make a day as happy as it can be.',
	'Mach nach dem letzten Stern einen Tag so glücklich, wie es nur geht.')
Add({ picture = 'Horseshoe' }, 'By a nose', 'Um eine Nasenlänge',
	'Win a horse race.',
	'Gewinn ein Pferderennen.')
Add({ picture = 'Medal' }, 'Ten out of ten', 'Zehn von zehn',
	'Win the judging.',
	'Gewinn die Preisschau.')
Add({ picture = 'Fish' }, 'It was this big', 'Sooo groß',
	'Win the fishing contest.',
	'Gewinn das Wettangeln.')
Add({ picture = 'Flower' }, 'The whole bunch', 'Der ganze Strauß',
	'Find every flower in the album.',
	'Finde jede Blume im Album.')
Add({ picture = 'Turnip' }, 'Root and branch', 'Kraut und Rüben',
	'Find every crop in the album.',
	'Finde jede Feldfrucht im Album.')
Add({ picture = 'Pickaxe' }, 'No stone unturned', 'Steinreich',
	'Find every mineral in the album.',
	'Finde jedes Gestein im Album.')
Add({ picture = 'Fish' }, '“Mm,” says Eskil', '„Mm“, sagt Eskil',
	'Find every fish in the album.',
	'Finde jeden Fisch im Album.')
Add({ picture = 'Mushroom' }, 'Full pockets', 'Volle Taschen',
	'Fill the album’s pages of finds.',
	'Füll im Album alle Seiten der Funde.')
Add({ picture = 'Pot' }, 'The whole menu', 'Die ganze Karte',
	'Find every dish in the album.',
	'Finde jedes Gericht im Album.')
Add({ picture = 'Paw' }, 'Friend to all', 'Mit allen per Du',
	'Meet every animal in the album.',
	'Lern jedes Tier im Album kennen.')

return achievements

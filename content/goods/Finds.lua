-- What is picked up on the beach and in the woods, and what grows on trees.
local goods = Include 'goods/Goods'
local finds = goods.Family()

local function Find(key, seasons, worth, color, en, de, enLine, deLine)
	finds.Write(key, en, de, enLine, deLine, {
		category = 'FieldPopItem', kind = key:sub(1, 5), model = 'Ob_pic_' .. key:lower(), worth = worth, color = color,
		seasons = goods.Seasons(seasons),
	})
end

Find('Sf_01_01', 'all', 25, '#E3D2B4', 'Clam|s', 'Venusmuschel|n',
	'It has nothing to say, and says it firmly.',
	'Hat nichts zu sagen und bleibt auch dabei.')
Find('Sf_01_02', 'all', 40, '#C9B27E', 'Razor clam|s', 'Schwertmuschel|n',
	'It digs faster than you do.',
	'Gräbt schneller als du.')
Find('Sf_02_01', 'all', 25, '#46526E', 'Mussel|s', 'Miesmuschel|n',
	'Blue-black, bearded and very attached.',
	'Blauschwarz, bärtig und sehr anhänglich.')
Find('Sf_03_01', 'all', 60, '#B9B5A8', 'Oyster|s', 'Auster|n',
	'No pearl. You checked.',
	'Keine Perle. Du hast nachgesehen.')
Find('Sf_04_01', 'all', 20, '#8C8378', 'Periwinkle|s', 'Strandschnecke|n',
	'It has been crossing this beach since spring.',
	'Überquert diesen Strand seit dem Frühling.')
Find('Sf_04_02', 'all', 35, '#D8C09A', 'Whelk|s', 'Wellhornschnecke|n',
	'A spiral staircase with one tenant.',
	'Eine Wendeltreppe mit einem einzigen Mieter.')
Find('Sf_04_03', 'all', 50, '#C98BAF', 'Top shell|s', 'Kreiselschnecke|n',
	'It would spin, if only it had the time.',
	'Würde sich ja drehen, wenn sie Zeit hätte.')
Find('Sf_04_04', 'all', 90, '#F2B79E', 'Conch|es', 'Fechterschnecke|n',
	'Hold it to your ear: the sea is in.',
	'Halt sie ans Ohr: Das Meer ist zu Hause.')
Find('Sf_05_01', 'all', 50, '#F0C9A4', 'Scallop|s', 'Jakobsmuschel|n',
	'It swims by applauding.',
	'Schwimmt, indem sie Beifall klatscht.')
Find('Sf_05_02', 'all', 70, '#E58C86', 'Queen scallop|s', 'Königsmuschel|n',
	'Smaller, pinker, and aware of its rank.',
	'Kleiner, rosiger und sich ihres Ranges bewusst.')
Find('Sf_06_01', 'all', 90, '#6A4A80', 'Sea urchin|s', 'Seeigel',
	'There is no right end to pick it up by.',
	'Es gibt kein richtiges Ende zum Anfassen.')
Find('Mr_01_01', 'all', 25, '#EFE4D0', 'Field mushroom|s', 'Wiesenchampignon|s',
	'It wasn’t there last night, and won’t explain.',
	'War gestern Abend noch nicht da und erklärt sich nicht.')
Find('Mr_01_02', 'Au', 40, '#A9744A', 'Chestnut mushroom|s', 'Maronenpilz|e',
	'A brown hat, well brushed.',
	'Ein brauner Hut, gut gebürstet.')
Find('Mr_02_01', 'Su', 60, '#F2B53F', 'Chanterelle|s', 'Pfifferling|e',
	'Yolk-yellow, and worth a good deal more than they say.',
	'Dottergelb und deutlich mehr wert, als man sagt.')
Find('Mr_03_01', 'Sp', 80, '#8F6C47', 'Morel|s', 'Morchel|n',
	'Whoever finds them never says where.',
	'Wer sie findet, sagt nie, wo.')
Find('Mr_04_01', 'Au', 90, '#93603B', 'Porcini', 'Steinpilz|e',
	'The stout mayor of the forest floor.',
	'Der stattliche Bürgermeister des Waldbodens.')
Find('Mr_05_01', 'Su', 40, '#E2CFB0', 'Parasol|s', 'Schirmpilz|e',
	'Shelter for up to three beetles.',
	'Bietet bis zu drei Käfern Schutz.')
Find('Mr_06_01', 'Wi', 50, '#E09A45', 'Velvet shank|s', 'Samtfußrübling|e',
	'It goes out in the snow in velvet stockings.',
	'Geht in Samtstrümpfen durch den Schnee.')
Find('Tf_01_01', 'Su', 150, '#5E4A3C', 'Summer truffle|s', 'Sommertrüffel|n',
	'It looks like a clod and is priced like a jewel.',
	'Sieht aus wie ein Erdklumpen, kostet wie ein Juwel.')
Find('Tf_01_02', 'Au', 250, '#DCC79A', 'White truffle|s', 'Weiße Trüffel|n',
	'Your bag will smell of it for a week.',
	'Deine Tasche wird eine Woche danach duften.')
Find('Tf_01_03', 'Wi', 200, '#3B3230', 'Black truffle|s', 'Schwarze Trüffel|n',
	'Winter’s best-kept secret, two fingers down.',
	'Das bestgehütete Geheimnis des Winters, zwei Finger tief.')
Find('Bm_01_01', 'Sp', 25, '#6FAE55', 'Wild garlic', 'Bärlauch',
	'Everyone will know where you have been.',
	'Alle werden wissen, wo du warst.')
Find('Bm_01_02', 'Sp', 40, '#7FB35A', 'Fiddlehead|s', 'Farnspitze|n',
	'A fern that isn’t up yet.',
	'Ein Farn, der noch nicht aufgestanden ist.')
Find('Bm_01_03', 'Su', 50, '#D9C98E', 'Bamboo shoot|s', 'Bambussprosse|n',
	'Tomorrow it would have been a fishing rod.',
	'Morgen wäre sie schon eine Angelrute gewesen.')

local function Fruit(code, model, worth, color, en, de, enLine, deLine)
	finds.Write(code .. '_01', en, de, enLine, deLine,
		{ category = 'Fruits', kind = code, model = 'Frt_itm_' .. model .. '_01', worth = worth, color = color })
end

Fruit('Apl', 'apl', 40, '#D9503F', 'Apple|s', 'Apfel|Äpfel',
	'It didn’t fall far.',
	'Ist nicht weit vom Stamm gefallen.')
Fruit('Org', 'org', 45, '#F29B38', 'Orange|s', 'Orange|n',
	'It comes ready for sharing.',
	'Kommt fertig zum Teilen.')
Fruit('Bnn', 'bnn', 45, '#F6DA62', 'Banana|s', 'Banane|n',
	'It shouldn’t grow here. Nobody has told it.',
	'Dürfte hier gar nicht wachsen. Es hat ihr nur keiner gesagt.')
Fruit('Pch', 'pch', 55, '#F7AE92', 'Peach|es', 'Pfirsich|e',
	'To be eaten leaning forward.',
	'Bitte vorgebeugt essen.')
Fruit('Cnt', 'ccn', 60, '#F5EEDF', 'Coconut|s', 'Kokosnuss|Kokosnüsse',
	'A drink, a meal and two bowls, once you are in.',
	'Ein Getränk, ein Essen und zwei Schalen, wenn man erst drin ist.')

return finds

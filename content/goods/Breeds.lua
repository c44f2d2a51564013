-- Every animal that the player can keep: what it is called and what is said of it, by its key in DomesticAnimalParam.
local breeds = {}
local function Breed(key, en, de, enLine, deLine)
	breeds[#breeds + 1] = { key = key, name = { en, de }, about = { enLine, deLine } }
end

Breed('Cow_01', 'Pied cow', 'Schwarzbunte Kuh',
	'She thinks things over, and then she chews them over again.',
	'Sie überlegt sich alles gründlich und käut es dann noch einmal wieder.')
Breed('Cow_02', 'Fawn cow', 'Falbe Kuh',
	'Long lashes, creamy milk, and she knows about both.',
	'Lange Wimpern, rahmige Milch, und sie weiß von beidem.')
Breed('Cow_03', 'Shaggy cow', 'Zottige Kuh',
	'Nobody has seen her eyes, but she seems to get about.',
	'Niemand hat je ihre Augen gesehen, aber sie findet sich zurecht.')
Breed('Caf_01', 'Pied calf', 'Schwarzbuntes Kalb',
	'Mostly legs. It is grown in ten days.',
	'Besteht vor allem aus Beinen. In zehn Tagen ist es groß.')
Breed('Caf_02', 'Fawn calf', 'Falbes Kalb',
	'It tries everything with its tongue, you included.',
	'Probiert alles mit der Zunge, dich eingeschlossen.')
Breed('Caf_03', 'Shaggy calf', 'Zottiges Kalb',
	'A hearthrug that has learned to skip.',
	'Ein Kaminvorleger, der hüpfen gelernt hat.')
for _, form in ipairs { 'Sep', 'Ser' } do
	Breed(form .. '_01', 'Meadow sheep', 'Wiesenschaf',
		'It agrees with whoever spoke last. Its wool grows back in a week.',
		'Gibt immer dem recht, der zuletzt gesprochen hat. Die Wolle wächst in einer Woche nach.')
	Breed(form .. '_02', 'Blackface sheep', 'Schwarzkopfschaf',
		'It looks as if it had been up the chimney. Its wool is the finest.',
		'Sieht aus, als wäre es im Kamin gewesen. Seine Wolle ist die feinste.')
end
Breed('Lam_01', 'Meadow lamb', 'Wiesenlamm',
	'It jumps with all four feet, and for no reason.',
	'Springt mit allen vieren und ganz ohne Grund.')
Breed('Lam_02', 'Blackface lamb', 'Schwarzkopflamm',
	'Small, sooty and sure that it is in charge.',
	'Klein, rußig und überzeugt, das Sagen zu haben.')
Breed('Ckn_01', 'White hen', 'Weißes Huhn',
	'She lays an egg, and sees that everybody hears of it.',
	'Legt ein Ei und sorgt dafür, dass es alle erfahren.')
Breed('Ckn_02', 'Brown hen', 'Braunes Huhn',
	'She has inspected the whole barn, and has remarks.',
	'Hat den ganzen Stall geprüft und hätte da einige Anmerkungen.')
Breed('Slk_01', 'Silky hen', 'Seidenhuhn',
	'A powder puff with opinions. Her eggs are pale blue.',
	'Eine Puderquaste mit Ansichten. Ihre Eier sind blassblau.')
Breed('Cik_01', 'Yellow chick', 'Gelbes Küken',
	'It was an egg last week, and has come a long way.',
	'War letzte Woche noch ein Ei und hat es weit gebracht.')
Breed('Cik_02', 'Brown chick', 'Braunes Küken',
	'It follows anything that moves, and one bucket.',
	'Läuft allem nach, was sich bewegt, und einem Eimer.')
Breed('Sck_01', 'Silky chick', 'Seidenküken',
	'Don’t sneeze near it.',
	'Bitte nicht in seiner Nähe niesen.')

for number, horse in ipairs {
	{ 'Bay horse', 'Brauner',
		'Steady, sensible, and home by supper.',
		'Ruhig, vernünftig und zum Abendessen daheim.' },
	{ 'Chestnut horse', 'Fuchs',
		'It gleams like a new conker.',
		'Glänzt wie eine frische Kastanie.' },
	{ 'Black horse', 'Rappe',
		'It looks fierce, and is afraid of butterflies.',
		'Sieht wild aus und fürchtet sich vor Schmetterlingen.' },
	{ 'Grey horse', 'Schimmel',
		'It finds the only puddle in any meadow, and enjoys a storm.',
		'Findet auf jeder Wiese die einzige Pfütze und freut sich über Sturm.' },
	{ 'Dun horse', 'Falbe',
		'It can open gates, but is too polite to.',
		'Kann Gatter öffnen, ist aber zu höflich dazu.' },
	{ 'Roan horse', 'Rotschimmel',
		'It couldn’t decide on a colour.',
		'Konnte sich für keine Farbe entscheiden.' },
	{ 'Piebald horse', 'Schecke',
		'The cows think it is one of them.',
		'Die Kühe halten ihn für eine von ihnen.' },
	{ 'Dappled horse', 'Apfelschimmel',
		'It has stood under a tree in a storm, and kept the light.',
		'Hat bei Sturm unter einem Baum gestanden und das Licht behalten.' },
	{ 'Palomino horse', 'Isabelle',
		'It slows down at every window.',
		'Wird vor jedem Fenster langsamer.' },
} do
	Breed('Hrs_0' .. number, table.unpack(horse))
end
Breed('Unc_01', 'White unicorn', 'Weißes Einhorn',
	'Nobody believes in it, which it finds restful.',
	'Dass niemand daran glaubt, findet es erholsam.')
Breed('Unc_02', 'Dusk unicorn', 'Dämmereinhorn',
	'Only ever seen out of the corner of an eye.',
	'Man sieht es immer nur aus dem Augenwinkel.')
Breed('Brd_01', 'Songbird', 'Singvogel',
	'It knows one tune, and knows it well.',
	'Kennt ein einziges Lied, das aber gut.')

-- Pets are named by their coats. The German word gets its ending from the animal.
local coats = {
	{ 'Ginger', 'Rot' }, { 'Black', 'Schwarz' }, { 'White', 'Weiß' }, { 'Grey', 'Grau' }, { 'Brown', 'Braun' },
	{ 'Cream', 'Cremefarben' },
	{ 'Patched', 'Gescheckt' },
	{ 'Spotted', 'Getupft' },
	{ 'Brindled', 'Gestromt' },
	{ 'Silver', 'Silbern' },
	{ 'Sandy', 'Sandfarben' },
	{ 'Smoky', 'Rauchgrau' }, { 'Tabby', 'Getigert' }, { 'Tortoiseshell', 'Dreifarbig' },
}
local function Pets(code, en, de, lines)
	for number, line in ipairs(lines) do
		Breed(('%s_%02d'):format(code, number), coats[number][1] .. en, coats[number][2] .. de, table.unpack(line))
	end
end
Pets('Dog', ' farm dog', 'er Hofhund', {
	{ 'He has buried something of yours, as a compliment.',
		'Hat etwas von dir vergraben. Das ist als Kompliment gemeint.' },
	{ 'At night he is a wagging sound.', 'Nachts ist er nur ein Wedeln im Dunkeln.' },
	{ 'White on the day you got him.', 'War weiß, als du ihn bekommen hast.' },
	{ 'He looks wise, and is thinking of cheese.', 'Sieht weise aus und denkt an Käse.' },
	{ 'You have come home again! He can hardly believe his luck.',
		'Du bist schon wieder heimgekommen! Er kann sein Glück kaum fassen.' },
	{ 'He would show a burglar where the spoons are.', 'Würde jedem Einbrecher zeigen, wo die Löffel liegen.' },
	{ 'Put together from the best bits of several dogs.', 'Aus den besten Stücken mehrerer Hunde zusammengesetzt.' },
	{ 'Midge has counted the spots. It is never the same twice.',
		'Midge hat die Tupfen gezählt. Es kommt nie dasselbe heraus.' },
	{ 'He guards the farm against leaves.', 'Bewacht den Hof vor Laub.' },
})
Pets('Cgi', ' corgi', 'er Corgi', {
	{ 'A loaf with ears.', 'Ein Brotlaib mit Ohren.' },
	{ 'He herds the furniture, and none has got away yet.', 'Hütet die Möbel. Bisher ist keins entkommen.' },
	{ 'In snow, follow the furrow.', 'Bei Schnee einfach der Furche folgen.' },
	{ 'He takes the stairs one at a time, as a personal matter.', 'Nimmt jede Stufe einzeln und persönlich.' },
	{ 'A whole dog, on half the legs.', 'Ein ganzer Hund auf halben Beinen.' },
})
Pets('Cat', ' cat', 'e Katze', {
	{ 'She has one idea a day, and it is lunch.', 'Hat einen Gedanken am Tag, und der heißt Mittagessen.' },
	{ 'Lucky or unlucky, depending on whether she has been fed.',
		'Bringt Glück oder Pech, je nachdem, ob sie gefüttert wurde.' },
	{ 'She has found your one dark coat.', 'Hat deinen einzigen dunklen Mantel gefunden.' },
	{ 'She allows you to live in her house.', 'Sie erlaubt dir, in ihrem Haus zu wohnen.' },
	{ 'She wants to go out. No, in. No, out.', 'Sie will raus. Nein, rein. Nein, raus.' },
	{ 'You are what you steal.', 'Man ist, was man stibitzt.' },
	{ 'She has slept on something, and some of it stayed.',
		'Hat auf irgendwas geschlafen, und ein Teil ist drangeblieben.' },
	{ 'A leopard, as far as the moths are concerned.', 'Aus Sicht der Motten ein Leopard.' },
	{ 'She looks you in the eye while she pushes it off the table.',
		'Sieht dir in die Augen, während sie es vom Tisch schiebt.' },
	{ 'She polishes herself, and expects to be kept in a lined box.',
		'Poliert sich selbst und erwartet eine gefütterte Schachtel.' },
	{ 'She knows where the sun will be in ten minutes.', 'Weiß, wo in zehn Minuten die Sonne liegt.' },
	{ 'She comes in under the door, apparently.', 'Kommt offenbar unter der Tür durch.' },
	{ 'She also lives at three other houses, under other names.',
		'Wohnt unter anderem Namen noch in drei weiteren Häusern.' },
	{ 'Three colours, and a temper for each.', 'Drei Farben, und zu jeder eine Laune.' },
})
Pets('Bct', ' longhair cat', 'e Langhaarkatze', {
	{ 'Like a fire in the grate, but she needs more tending.', 'Wie ein Kaminfeuer, nur pflegebedürftiger.' },
	{ 'Make sure it is the cushion before you sit.', 'Vor dem Hinsetzen prüfen, ob es wirklich das Kissen ist.' },
	{ 'There is some of her on everything you own.', 'Auf allem, was du besitzt, liegt ein wenig von ihr.' },
	{ 'A small rain cloud that purrs.', 'Eine kleine Regenwolke, die schnurrt.' },
	{ 'Wet, she turns out to be mostly a rumour.', 'Nass stellt sie sich größtenteils als Gerücht heraus.' },
})

return breeds

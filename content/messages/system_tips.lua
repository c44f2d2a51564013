-- Tips: a title and up to ten pages each, labelled with the key of their row in TipsDialogParam. Those with
-- "Controller" are for people who hold a gamepad or sit at a keyboard.

-- Getting about
Text 'Tips_Com_001_TITLE' { 'On foot', 'Zu Fuß' }
Text 'Tips_Com_001_1' {
	'Click a place to walk there, or hold the button down and lead the way. Or get about with {key_action Lstick}.',
	'Klick auf eine Stelle, um hinzugehen, oder halte die Taste gedrückt und zeig den Weg. Oder lauf mit {key_action Lstick}.',
}
Text 'Tips_Com_001_2' {
	'If you would rather steer with a stick on the screen, switch off “Follow the pointer” in the settings.',
	'Du lenkst lieber mit einem Stick auf dem Bildschirm? Schalte in den Einstellungen „Dem Zeiger folgen“ aus.',
}
Text 'Tips_Controller_Com_001_TITLE' { 'On foot', 'Zu Fuß' }
Text 'Tips_Controller_Com_001_1' { 'Get about with {key_action Lstick}. For a stroll, hold Shift or push the stick gently.',
	'Mit {key_action Lstick} läufst du los. Zum Schlendern halte Umschalt oder drück den Stick nur sanft.' }
Text 'Tips_Controller_Com_001_2' {
	'Face somebody or something, and a prompt shows what {key_action Abtn} does there.',
	'Schau jemanden oder etwas an, dann siehst du, was {key_action Abtn} dort tut.',
}
Text 'Tips_Com_002_TITLE' { 'A chat', 'Ein Schwatz' }
Text 'Tips_Com_002_1' { 'Say hello to everyone you meet. The better they know you, the more they tell.',
	'Grüß alle, die du triffst. Wer dich besser kennt, hat mehr zu erzählen.' }
Text 'Tips_Com_003_TITLE' { 'The time of day', 'Die Tageszeit' }
Text 'Tips_Com_003_1' { 'The clock stands still while you read or look in your bag.',
	'Die Uhr steht still, während du liest oder in deine Tasche schaust.' }
Text 'Tips_Com_004_TITLE' { 'Your strength', 'Deine Kraft' }
Text 'Tips_Com_004_1' { 'The hearts show how much strength you have left. Work takes some, and so does a long day.',
	'Die Herzen zeigen, wie viel Kraft du noch hast. Arbeit kostet welche, ein langer Tag auch.' }
Text 'Tips_Com_004b_TITLE' { 'Something to eat', 'Etwas zu essen' }
Text 'Tips_Com_004b_1' { 'A bite to eat brings your strength back. Cooked dishes do it best.',
	'Ein Happen gibt neue Kraft. Am meisten hilft etwas Gekochtes.' }
Text 'Tips_Com_005_TITLE' { 'The map', 'Die Karte' }
Text 'Tips_Com_005_1' { 'The map knows where everybody is right now. Click a marker to see what is there.',
	'Die Karte weiß, wo alle gerade sind. Klick auf ein Symbol, dann siehst du, was dort ist.' }
Text 'Tips_Com_005_2' {
	'Outdoors, click any place, or the “!” of your task, then “Walk there”, and your feet find the way.',
	'Im Freien klickst du auf einen Ort oder das „!“ deiner Aufgabe und dann auf „Hingehen“, schon finden deine Füße den Weg.',
}
Text 'Tips_Com_005_3' {
	'An “!” at the edge points to a task out of view. Click it to see the place. The mouse wheel brings the map closer.',
	'Ein „!“ am Rand zeigt zu einer Aufgabe außer Sicht. Klick darauf, dann siehst du den Ort. Mit dem Mausrad holst du die Karte näher.',
}
Text 'Tips_Controller_Com_005_TITLE' { 'The map', 'Die Karte' }
Text 'Tips_Controller_Com_005_1' { 'The map knows where everybody is right now. Move over it with {key_action Lstick}.',
	'Die Karte weiß, wo alle gerade sind. Mit {key_action Lstick} siehst du dich darauf um.' }
Text 'Tips_Controller_Com_005_2' {
	'When you’re outdoors, mark a place with {key_action Abtn} and press {key_action Xbtn}, and your feet find the way.',
	'Im Freien markierst du einen Ort mit {key_action Abtn} und drückst {key_action Xbtn}, schon finden deine Füße den Weg.',
}
Text 'Tips_Controller_Com_005_3' {
	'The “!” shows where your task leads. While it waits at the edge, the place lies further that way.',
	'Das „!“ zeigt, wohin deine Aufgabe führt. Solange es am Rand wartet, liegt der Ort noch weiter in dieser Richtung.',
}
Text 'Tips_Com_006_TITLE' { 'Requests', 'Aufträge' }
Text 'Tips_Com_006_1' {
	'Whatever people ask of you is listed in the menu. Follow a request, and a marker shows the way.',
	'Im Menü steht, worum man dich bittet. Verfolgst du einen Auftrag, zeigt dir ein Symbol den Weg.',
}
Text 'Tips_Com_007_TITLE' { 'The calendar', 'Der Kalender' }
Text 'Tips_Com_007_1' { 'Birthdays, sales and festivals: the calendar knows them all. Choose a day to read more.',
	'Geburtstage, Angebote, Feste: Der Kalender kennt sie alle. Wähl einen Tag, dann erfährst du mehr.' }
Text 'Tips_Com_008_TITLE' { 'Neighbours', 'Nachbarn' }
Text 'Tips_Com_008_1' { 'The menu tells you who is who, when they were born, and what they like.',
	'Im Menü erfährst du, wer wer ist, wer wann Geburtstag hat und wer was mag.' }
Text 'Tips_Com_009_TITLE' { 'The album', 'Das Album' }
Text 'Tips_Com_009_1' { 'Whatever you grow, catch, find or cook for the first time gets a page of its own.',
	'Was du zum ersten Mal erntest, fängst, findest oder kochst, bekommt im Album seine Seite.' }
Text 'Tips_Com_010_TITLE' { 'Your records', 'Was du geschafft hast' }
Text 'Tips_Com_010_1' { 'Your life in Dellby, all added up: what you have earned, brought in and won.',
	'Dein Leben in Dellby, zusammengezählt: was du verdient, eingebracht und gewonnen hast.' }
Text 'Tips_Com_011_TITLE' { 'Tips', 'Tipps' }
Text 'Tips_Com_011_1' {
	'Every tip you have seen waits in the menu, in case you want to read it again. A red dot marks those you haven’t opened there yet.',
	'Jeder Tipp, den du gesehen hast, wartet im Menü, falls du ihn noch einmal lesen willst. Ein roter Punkt heißt: dort noch nicht geöffnet.',
}
Text 'Tips_Com_012_TITLE' { 'Saving and settings', 'Speichern und Einstellen' }
Text 'Tips_Com_012_1' { 'Save as often as you like. There is room for three games.',
	'Speichere, so oft du magst. Für drei Spielstände ist Platz.' }
Text 'Tips_Controller_001_TITLE' { 'Mouse or gamepad?', 'Maus oder Gamepad?' }
Text 'Tips_Controller_001_1' {
	'You can change over to a gamepad at any time: just plug it in. “Play with” in the settings swaps its buttons for yes and no.',
	'Du kannst jederzeit auf ein Gamepad wechseln: einfach anstecken. „Steuerung“ in den Einstellungen tauscht seine Tasten für Ja und Nein.',
}
Text 'Tips_Com_013_TITLE' { 'A happy village', 'Ein glückliches Dorf' }
Text 'Tips_Com_013_1' {
	'Talk to people, help them and sell your goods: it all fills the bottle. When it is full, a star can go in.',
	'Rede mit den Leuten, hilf ihnen, verkauf deine Ware: Das alles füllt die Flasche. Ist sie voll, kann ein Stern hinein.',
}
Text 'Tips_Com_014_TITLE' { 'A closer look', 'Näher heran' }
Text 'Tips_Com_014_1' { 'Turn the mouse wheel to come closer, or to see more of the valley.',
	'Mit dem Mausrad kommst du näher heran, oder du siehst mehr vom Tal.' }
Text 'Tips_Controller_Com_014_TITLE' { 'A closer look', 'Näher heran' }
Text 'Tips_Controller_Com_014_1' { 'Zoom in and out with {key_action Rstick}. {key_action R3btn} resets the view.',
	'Mit {key_action Rstick} zoomst du heran und wieder weg. {key_action R3btn} setzt die Ansicht zurück.' }
Text 'Tips_Com_015_TITLE' { 'Quick journeys', 'Schnelle Reisen' }
Text 'Tips_Com_015_1' { 'The stone lanterns are lit. Choose one on the map, and you are there in no time.',
	'Die Steinlaternen brennen. Wähle eine auf der Karte, und im Nu bist du dort.' }
Text 'Tips_Com_015b_TITLE' { 'Looking for something?', 'Suchst du etwas?' }
Text 'Tips_Com_015b_1' { 'Choose what you are looking for, and the map marks where it grows, swims or grazes.',
	'Wähle, was du suchst, und die Karte zeigt, wo es wächst, schwimmt oder grast.' }
Text 'Tips_Controller_Com_015b_TITLE' { 'Looking for something?', 'Suchst du etwas?' }
Text 'Tips_Controller_Com_015b_1' {
	'Open the search beside the map and pick what you want with {key_action Abtn}. The map marks where it is.',
	'Öffne die Suche neben der Karte und wähle mit {key_action Abtn}, was du suchst. Die Karte zeigt dir, wo es ist.',
}
Text 'Tips_Com_016_TITLE' { 'The weather', 'Das Wetter' }
Text 'Tips_Com_016_1' { 'Rain waters your fields for you. The Murmur at your door forecasts the next three days.',
	'Regen gießt deine Felder. Das Dorfblatt vor deiner Tür kennt das Wetter der nächsten drei Tage.' }
Text 'Tips_Com_018_TITLE' { 'Hot and cold', 'Heiß und kalt' }
Text 'Tips_Com_018_1' { 'Where it is very hot or very cold, you tire quickly. The right meal keeps you going.',
	'Wo es sehr heiß oder kalt ist, wirst du schnell müde. Das richtige Essen hält dich wach.' }
Text 'Tips_Com_019_TITLE' { 'Presents', 'Geschenke' }
Text 'Tips_Com_019_1' {
	'Hold something in your hand, talk to somebody, and it is theirs. To hold it, choose it in your bag. One present a day is enough.',
	'Wähl etwas in deiner Tasche, dann hältst du es in der Hand. Sprich jemanden an, und du schenkst es. Eines am Tag reicht.',
}
Text 'Tips_Com_020_TITLE' { 'Festivals', 'Feste' }
Text 'Tips_Com_020_1' { 'On festival days the whole village is out. Go round: everybody has something to say.',
	'An Festtagen ist das ganze Dorf auf den Beinen. Mach die Runde: Alle haben etwas zu erzählen.' }
Text 'Tips_Com_021_TITLE' { 'Contests', 'Wettbewerbe' }
Text 'Tips_Com_021_1' {
	'Contests are on Saturdays: the calendar says which. Win your class, and the next one opens. There are three.',
	'Wettbewerbe sind samstags, der Kalender sagt dir, welche. Wer siegt, steigt eine Klasse auf. Es gibt drei.',
}
Text 'Tips_Com_021b_TITLE' { 'A bottle of good days', 'Eine Flasche guter Tage' }
Text 'Tips_Com_021b_1' {
	'Each night, the day’s good deeds are poured into the bottle. A word with everybody you meet fills it fastest, up to a fifth a day.',
	'Nachts fließt das Gute des Tages in die Flasche, höchstens ein Fünftel. Am meisten bringt ein Wort mit allen, die du triffst.',
}
Text 'Tips_Com_022_TITLE' { 'The hot spring', 'Die heiße Quelle' }
Text 'Tips_Com_022_1' { 'Sit in the warm water for a while, and your strength comes back by itself.',
	'Setz dich eine Weile ins warme Wasser, dann kommt deine Kraft von selbst zurück.' }

-- Buying and selling
Text 'Tips_Shop_001_TITLE' { 'In the shop', 'Im Laden' }
Text 'Tips_Shop_001_1' { 'Choose what you want, and then how many: drag the slider, or press left and right.',
	'Wähl, was du möchtest, und dann, wie viel: Zieh den Regler oder drück links und rechts.' }
Text 'Tips_Shop_001_2' {
	'Everybody has a day off: Rosalba Monday, Dorrit Wednesday, Bruna Thursday, Gregor Sunday.',
	'Ruhetage: Rosalba am Montag, Dorrit am Mittwoch, Bruna am Donnerstag, Gregor am Sonntag.',
}
Text 'Tips_Controller_Shop_001_TITLE' { 'In the shop', 'Im Laden' }
Text 'Tips_Controller_Shop_001_1' {
	'Choose with {key_action Abtn}. Left and right change the number, {key_action Lbtn} and {key_action Rbtn} do it in tens.',
	'Wähle mit {key_action Abtn}. Links und rechts ändern die Anzahl, {key_action Lbtn} und {key_action Rbtn} in Zehnerschritten.',
}
Text 'Tips_Controller_Shop_001_2' {
	'Everybody has a day off: Rosalba Monday, Dorrit Wednesday, Bruna Thursday, Gregor Sunday.',
	'Ruhetage: Rosalba am Montag, Dorrit am Mittwoch, Bruna am Donnerstag, Gregor am Sonntag.',
}
Text 'Tips_Shop_002_TITLE' { 'The shipping box', 'Die Versandkiste' }
Text 'Tips_Shop_002_1' { 'Put in what you want to sell. It is collected and paid for overnight.',
	'Leg hinein, was du verkaufen möchtest. Über Nacht wird es abgeholt und bezahlt.' }
Text 'Tips_Controller_Shop_002_TITLE' { 'The shipping box', 'Die Versandkiste' }
Text 'Tips_Controller_Shop_002_1' {
	'Choose what to sell with {key_action Abtn}: first the kind, then the goods. They are collected and paid for overnight.',
	'Wähle mit {key_action Abtn}, was du verkaufst: zuerst die Sorte, dann die Ware. Über Nacht wird sie abgeholt und bezahlt.',
}
Text 'Tips_Shop_003_TITLE' { 'The honesty box', 'Der Hofstand' }
Text 'Tips_Shop_003_1' {
	'Put your goods out in the morning, and passers-by pay more than shipping would. Some days nobody bites, but what the slate asks for always sells.',
	'Leg morgens deine Ware aus, und wer vorbeikommt, zahlt mehr als der Versand. Manches bleibt liegen, doch was auf der Tafel steht, geht immer weg.',
}
Text 'Tips_Controller_Shop_003_TITLE' { 'The honesty box', 'Der Hofstand' }
Text 'Tips_Controller_Shop_003_1' {
	'Put your goods out with {key_action Abtn} in the morning. They bring more than shipping would, if they sell. What the slate asks for always does.',
	'Leg morgens mit {key_action Abtn} deine Ware aus. Sie bringt mehr als der Versand, wenn sie weggeht. Was auf der Tafel steht, geht immer weg.',
}

-- Fields
Text 'Tips_Crop_001_TITLE' { 'Hoeing', 'Hacken' }
Text 'Tips_Crop_001_1' {
	'Before anything can grow, the soil has to be loose. Press on a framed patch, drag along the row and let go.',
	'Bevor etwas wachsen kann, muss die Erde locker sein. Drück auf ein umrahmtes Stück, zieh die Reihe entlang und lass los.',
}
Text 'Tips_Crop_001_2' {
	'That makes three patches at a time. A better hoe does more in one go.',
	'So schaffst du drei Stück auf einmal. Mit einer besseren Hacke werden es mehr.',
}
Text 'Tips_Controller_Crop_001_TITLE' { 'Hoeing', 'Hacken' }
Text 'Tips_Controller_Crop_001_1' {
	'Before anything can grow, the soil has to be loose. Hold {key_action Abtn} on the field, add patches with {key_action Cross} and let go.',
	'Bevor etwas wachsen kann, muss die Erde locker sein. Halte auf dem Feld {key_action Abtn}, nimm mit {key_action Cross} Stellen dazu und lass los.',
}
Text 'Tips_Controller_Crop_001_2' {
	'That makes three patches at a time. A better hoe does more in one go.',
	'So schaffst du drei Stück auf einmal. Mit einer besseren Hacke werden es mehr.',
}
Text 'Tips_Crop_002_TITLE' { 'Sowing', 'Säen' }
Text 'Tips_Crop_002_1' {
	'Press on the loose soil, drag along it, and choose your seeds. Each season has its own.',
	'Drück auf die lockere Erde, zieh darüber und wähle deine Samen. Jede Jahreszeit hat ihre eigenen.',
}
Text 'Tips_Controller_Crop_002_TITLE' { 'Sowing', 'Säen' }
Text 'Tips_Controller_Crop_002_1' {
	'Press {key_action Abtn} at the loose soil, and choose your seeds. Each season has its own.',
	'Drück an der lockeren Erde {key_action Abtn} und wähle deine Samen. Jede Jahreszeit hat ihre eigenen.',
}
Text 'Tips_Crop_003_TITLE' { 'Watering', 'Gießen' }
Text 'Tips_Crop_003_1' { 'Plants are thirsty once a day. Fill your can at the well or at the pump.',
	'Pflanzen haben einmal am Tag Durst. Füll deine Kanne am Brunnen oder an der Pumpe.' }
Text 'Tips_Controller_Crop_003_TITLE' { 'Watering', 'Gießen' }
Text 'Tips_Controller_Crop_003_1' {
	'Plants are thirsty once a day: {key_action Abtn} waters them. Fill your can at the well or at the pump.',
	'Pflanzen haben einmal am Tag Durst: {key_action Abtn} gießt sie. Füll deine Kanne am Brunnen oder an der Pumpe.',
}
Text 'Tips_Crop_004_TITLE' { 'Harvest', 'Ernte' }
Text 'Tips_Crop_004_1' {
	'It sparkles? Then it is ripe. A first click takes you onto the field, where white frames mark what you can reach.',
	'Es funkelt? Dann ist es reif. Der erste Klick führt dich aufs Feld. Weiße Rahmen zeigen, was du erreichst.',
}
Text 'Tips_Crop_004_2' {
	'Press on a framed plant, drag along the row and let go: you pick three at a time.',
	'Drück auf eine umrahmte Pflanze, zieh die Reihe entlang und lass los: So erntest du drei auf einmal.',
}
Text 'Tips_Controller_Crop_004_TITLE' { 'Harvest', 'Ernte' }
Text 'Tips_Controller_Crop_004_1' {
	'It sparkles? Then it is ripe. Walk up to it on the field, until a white frame marks it, and press {key_action Abtn}.',
	'Es funkelt? Dann ist es reif. Geh auf dem Feld hin, bis ein weißer Rahmen es zeigt, und drück {key_action Abtn}.',
}
Text 'Tips_Controller_Crop_004_2' {
	'Hold {key_action Abtn}, add more with {key_action Cross} and let go: you pick three at a time. You reach the patch in front of you, not the one you stand on.',
	'Halte {key_action Abtn}, nimm mit {key_action Cross} weitere dazu und lass los: drei auf einmal. Du erreichst die Stelle vor dir, nicht die unter dir.',
}
Text 'Tips_Crop_005_TITLE' { 'Weeds', 'Unkraut' }
Text 'Tips_Crop_005_1' { 'Weeds come up where the soil is left alone. Click them to pull them out.',
	'Unkraut wächst, wo sich niemand um die Erde kümmert. Klick es an, um es auszureißen.' }
Text 'Tips_Controller_Crop_005_TITLE' { 'Weeds', 'Unkraut' }
Text 'Tips_Controller_Crop_005_1' { 'Weeds come up where the soil is left alone. Pull them out with {key_action Abtn}.',
	'Unkraut wächst, wo sich niemand um die Erde kümmert. Reiß es mit {key_action Abtn} aus.' }
Text 'Tips_Crop_006_TITLE' { 'Stars', 'Sterne' }
Text 'Tips_Crop_006_1' { 'The better you care for a plant, the more stars its fruit has, and the more it is worth.',
	'Je besser du für eine Pflanze sorgst, desto mehr Sterne hat ihre Frucht, und desto mehr ist sie wert.' }
Text 'Tips_Crop_007_TITLE' { 'Fertiliser', 'Dünger' }
Text 'Tips_Crop_007_1' { 'A little fertiliser on watered soil makes plants bear better fruit.',
	'Ein wenig Dünger auf gegossener Erde, und Pflanzen tragen bessere Früchte.' }
Text 'Tips_Crop_007b_TITLE' { 'Compost', 'Kompost' }
Text 'Tips_Crop_007b_1' { 'Compost from the heap by the hedge helps an empty field recover for three days. Don’t hoe it yet!',
	'Mit Kompost vom Haufen an der Hecke erholt sich ein leeres Feld drei Tage lang. So lange nicht hacken!' }
Text 'Tips_Crop_008_TITLE' { 'What is this?', 'Was ist denn das?' }
Text 'Tips_Crop_008_1' {
	'Now and then something new grows from an old seed. Nobody knows quite why, but it is worth a lot.',
	'Ab und zu wächst aus einem alten Samen etwas Neues. Niemand weiß genau, warum, aber es ist viel wert.',
}
Text 'Tips_Crop_009_TITLE' { 'When the season ends', 'Wenn die Jahreszeit endet' }
Text 'Tips_Crop_009_1' { 'Most plants don’t outlive their season. Pick everything that is ripe on its last day.',
	'Die meisten Pflanzen überleben ihre Jahreszeit nicht. Ernte am letzten Tag alles, was reif ist.' }
Text 'Tips_Crop_010_TITLE' { 'Trees', 'Bäume' }
Text 'Tips_Crop_010_1' { 'Fruit trees bear all year round, every few days. Click one to pick what is ripe.',
	'Obstbäume tragen das ganze Jahr, alle paar Tage neu. Klick einen an, um Reifes zu pflücken.' }
Text 'Tips_Controller_Crop_010_TITLE' { 'Trees', 'Bäume' }
Text 'Tips_Controller_Crop_010_1' {
	'Fruit trees bear all year round, every few days. Pick what is ripe with {key_action Abtn}.',
	'Obstbäume tragen das ganze Jahr, alle paar Tage neu. Pflück Reifes mit {key_action Abtn}.',
}

-- Animals
Text 'Tips_Anim_001_TITLE' { 'The barn', 'Der Stall' }
Text 'Tips_Anim_001_1' { 'Hens, cows, sheep and horses live in the barn. Come by every day: they’ll be waiting.',
	'Im Stall wohnen Hühner, Kühe, Schafe und Pferde. Komm jeden Tag vorbei, sie warten auf dich.' }
Text 'Tips_Anim_002_TITLE' { 'Feeding', 'Füttern' }
Text 'Tips_Anim_002_1' { 'Each animal eats once a day. Fill the troughs before the evening.',
	'Jedes Tier frisst einmal am Tag. Füll die Tröge vor dem Abend.' }
Text 'Tips_Anim_003_TITLE' { 'The feed machine', 'Die Futtermaschine' }
Text 'Tips_Anim_003_1' { 'It makes feed from weeds, hay grass and field corn, and fills the troughs for you.',
	'Sie macht aus Unkraut, Heugras und Futtermais Futter und füllt auf Knopfdruck die Tröge.' }
Text 'Tips_Anim_004_TITLE' { 'Eggs, milk and wool', 'Eier, Milch und Wolle' }
Text 'Tips_Anim_004_1' { 'A happy animal gives more, and better. Collect it each day.',
	'Ein glückliches Tier gibt mehr und Besseres. Hol es jeden Tag ab.' }
Text 'Tips_Anim_005_TITLE' { 'Out to graze', 'Auf die Weide' }
Text 'Tips_Anim_005_1' { 'Ring the bell and they come out into the sun. In the rain they would rather stay in.',
	'Läute die Glocke, dann kommen sie in die Sonne. Bei Regen bleiben sie lieber drin.' }
Text 'Tips_Anim_006_TITLE' { 'Stroking', 'Streicheln' }
Text 'Tips_Anim_006_1' { 'Click an animal to stroke it. Stroke every hen once a day: only then does she lay.',
	'Klick ein Tier an, um es zu streicheln. Streichle jede Henne einmal am Tag, nur dann legt sie.' }
Text 'Tips_Controller_Anim_006_TITLE' { 'Stroking', 'Streicheln' }
Text 'Tips_Controller_Anim_006_1' {
	'Stroke an animal with {key_action Abtn}. Stroke every hen once a day: only then does she lay.',
	'Streichle ein Tier mit {key_action Abtn}. Streichle jede Henne einmal am Tag, nur dann legt sie.',
}
Text 'Tips_Anim_007_TITLE' { 'Brushing', 'Bürsten' }
Text 'Tips_Anim_007_1' {
	'With a brush in your bag, click a cow, sheep or horse to brush it. Cows and sheep only give milk and wool if you do.',
	'Mit einer Bürste in der Tasche klick Kuh, Schaf oder Pferd an, um zu bürsten. Nur dann gibt es Milch und Wolle.',
}
Text 'Tips_Controller_Anim_007_TITLE' { 'Brushing', 'Bürsten' }
Text 'Tips_Controller_Anim_007_1' {
	'With a brush in your bag, {key_action Abtn} brushes cows, sheep and horses. Cows and sheep only give milk and wool if you do.',
	'Mit einer Bürste in der Tasche bürstest du Kuh, Schaf und Pferd: {key_action Abtn}. Nur dann gibt es Milch und Wolle.',
}
Text 'Tips_Anim_008_TITLE' { 'Not feeling well', 'Nicht ganz gesund' }
Text 'Tips_Anim_008_1' {
	'An animal that hangs its head is ill. Take Bruna’s medicine in your hand and give it. Left alone, the animal dies within nine days.',
	'Lässt ein Tier den Kopf hängen, ist es krank. Nimm Brunas Arznei in die Hand und gib sie ihm. Ohne sie stirbt es in neun Tagen.',
}
Text 'Tips_Anim_008_2' { 'The ill and the expectant don’t get up to eat. Feed them from your hand.',
	'Kranke und trächtige Tiere stehen zum Fressen nicht auf. Füttere sie von Hand.' }
Text 'Tips_Anim_009_TITLE' { 'Young ones', 'Nachwuchs' }
Text 'Tips_Anim_009_1' {
	'Give a cow or sheep Bruna’s breeding tonic. If she stays lying in the morning, it has taken: the young one comes in a week.',
	'Gib einer Kuh oder einem Schaf Brunas Zuchttrank. Bleibt sie morgens liegen, hat er gewirkt: In einer Woche kommt das Kleine.',
}
Text 'Tips_Anim_010_TITLE' { 'Riding', 'Reiten' }
Text 'Tips_Anim_010_1' {
	'It gallops wherever you lead. The flute fetches it for a ride. On the pasture, brush it and stroke it first.',
	'Es galoppiert, wohin du es führst. Die Flöte holt es zum Ausritt. Auf der Weide bürste und streichle es zuerst.',
}
Text 'Tips_Controller_Anim_010_TITLE' { 'Riding', 'Reiten' }
Text 'Tips_Controller_Anim_010_1' {
	'Hold Shift, or push the stick gently, and it walks. The flute fetches it for a ride. On the pasture, brush it and stroke it first.',
	'Mit Umschalt oder sanft gedrücktem Stick geht es im Schritt. Die Flöte holt es zum Ausritt. Auf der Weide bürste und streichle es zuerst.',
}
Text 'Tips_Anim_011_TITLE' { 'The flute', 'Die Flöte' }
Text 'Tips_Anim_011_1' {
	'The flute beside your satchel calls your horse, wherever you are outdoors. In a storm, most horses would rather stay in.',
	'Die Flöte neben deiner Tasche ruft dein Pferd, wo du draußen auch bist. Bei Sturm bleiben die meisten Pferde lieber drin.',
}
Text 'Tips_Anim_012_TITLE' { 'Pets', 'Haustiere' }
Text 'Tips_Anim_012_1' { 'Dogs and cats live in the house with you. They like company best.',
	'Hunde und Katzen wohnen mit dir im Haus. Am liebsten haben sie Gesellschaft.' }
Text 'Tips_Anim_013_TITLE' { 'Names', 'Namen' }
Text 'Tips_Anim_013_1' { 'You can give an animal another name at any time. It gets used to it.',
	'Du kannst einem Tier jederzeit einen anderen Namen geben. Es gewöhnt sich daran.' }
Text 'Tips_Anim_014_TITLE' { 'More room', 'Mehr Platz' }
Text 'Tips_Anim_014_1' { 'Is the barn too small? Gregor can make it bigger.',
	'Ist der Stall zu klein? Gregor baut ihn aus.' }
Text 'Tips_Anim_015_TITLE' { 'The animal book', 'Das Tierbuch' }
Text 'Tips_Anim_015_1' { 'It tells you how each of your animals is, and what it likes.',
	'Darin steht, wie es jedem deiner Tiere geht und was es am liebsten mag.' }
Text 'Tips_Anim_016_TITLE' { 'Before the judges', 'Vor der Jury' }
Text 'Tips_Anim_016_1' {
	'The judges see how well an animal is, and how fond it is of you. Show the one that you look after best.',
	'Die Jury sieht, wie gut es einem Tier geht und wie gern es dich hat. Zeig das, um das du dich am besten kümmerst.',
}

-- Home
Text 'Tips_Home_001_TITLE' { 'Good night', 'Gute Nacht' }
Text 'Tips_Home_001_1' { 'Go to bed before nine and you wake up early, full of strength. You can save as you turn in.',
	'Wer vor neun schlafen geht, wacht früh und voller Kraft auf. Wenn du magst, wird dabei gespeichert.' }
Text 'Tips_Home_002_TITLE' { 'The storage', 'Das Lager' }
Text 'Tips_Home_002_1' { 'Things are safe in storage for as long as you like. What a full bag drops is gone by morning.',
	'Im Lager ist alles sicher, so lange du willst. Was neben eine volle Tasche fällt, ist am Morgen weg.' }
Text 'Tips_Home_003_TITLE' { 'The workshop', 'Die Werkstatt' }
Text 'Tips_Home_003_1' { 'Bring Gregor the materials and his fee, and he makes tools, furniture and more.',
	'Bring Gregor Material und Geld, dann macht er dir Werkzeug, Möbel und mehr.' }
Text 'Tips_Home_004_TITLE' { 'Recipes', 'Rezepte' }
Text 'Tips_Home_004_1' {
	'A new recipe! You’ll find it at the stove, or in the fertiliser machine if it isn’t for eating.',
	'Ein neues Rezept! Du findest es am Herd oder, wenn es nichts zu essen ist, in der Düngermaschine.',
}
Text 'Tips_Home_006_TITLE' { 'The kitchen', 'Die Küche' }
Text 'Tips_Home_006_1' {
	'Choose a recipe, put the pot on, and come back when it smells good. Choose an ingredient to swap it, say for one with stars.',
	'Such ein Rezept aus, setz den Topf auf und komm wieder, wenn es gut riecht. Wähl eine Zutat an, um sie zu tauschen, etwa gegen eine mit Sternen.',
}
Text 'Tips_Home_007_TITLE' { 'The fridge', 'Der Kühlschrank' }
Text 'Tips_Home_007_1' { 'Food has its own place. At the stove, choose an ingredient to take it from the fridge.',
	'Essen hat seinen eigenen Platz. Wähl am Herd eine Zutat an, um sie aus dem Kühlschrank zu nehmen.' }
Text 'Tips_Home_008_TITLE' { 'Furniture', 'Möbel' }
Text 'Tips_Home_008_1' { 'Make yourself at home: take your time and see what suits your rooms.',
	'Mach es dir gemütlich: Probier in Ruhe aus, was in deine Zimmer passt.' }
Text 'Tips_Home_009_TITLE' { 'The mailbox', 'Der Briefkasten' }
Text 'Tips_Home_009_1' { 'An envelope over the mailbox means post. Sometimes a present comes with it.',
	'Über dem Briefkasten schwebt ein Umschlag? Du hast Post. Manchmal liegt ein Geschenk dabei.' }
Text 'Tips_Home_011_TITLE' { 'The dresser', 'Die Kommode' }
Text 'Tips_Home_011_1' { 'New clothes, new hair: change as often as you like.',
	'Neue Kleider, neue Frisur: Zieh dich um, so oft du magst.' }
Text 'Tips_Home_013_TITLE' { 'Making fertiliser', 'Dünger machen' }
Text 'Tips_Home_013_1' {
	'The machine makes fertiliser from weeds or manure, three at a time. Dorrit sells recipes for more kinds.',
	'Die Maschine macht Dünger aus Unkraut oder Mist, immer drei auf einmal. Rezepte für weitere Sorten hat Dorrit.',
}
Text 'Tips_Home_014_TITLE' { 'A bigger house', 'Ein größeres Haus' }
Text 'Tips_Home_014_1' { 'With planks, bricks and money, your house can grow. Ask Gregor.',
	'Mit Brettern, Ziegeln und Geld wächst dein Haus. Frag Gregor.' }
Text 'Tips_Home_015_TITLE' { 'Moving house', 'Umziehen' }
Text 'Tips_Home_015_1' { 'There are farms by the sea and up in the hills. Your things come along.',
	'Es gibt Höfe am Meer und oben in den Hügeln. Deine Sachen kommen mit.' }
Text 'Tips_Home_016_TITLE' { 'The sofa', 'Das Sofa' }
Text 'Tips_Home_016_1' { 'Sit down for a rest, and time flies until noon, evening or night.',
	'Ruh dich ein wenig aus, dann vergeht die Zeit bis Mittag, Abend oder Nacht im Flug.' }
Text 'Tips_Home_017_TITLE' { 'In love', 'Verliebt' }
Text 'Tips_Home_017_1' {
	'Somebody’s hearts are full? Talk to them out of doors, with empty hands. Caspar prefers his kitchen.',
	'Alle Herzen voll? Dann sprich draußen mit ihnen, mit leeren Händen. Nur Caspar ist lieber in der Küche.',
}
Text 'Tips_Home_017_2' { 'Going out with somebody? With eight hearts and a family house, you may be asked a question.',
	'Du gehst mit jemandem? Bei acht Herzen und einem Familienhaus könnte eine Frage auf dich zukommen.' }
Text 'Tips_Home_018_TITLE' { 'Married', 'Verheiratet' }
Text 'Tips_Home_018_1' { 'You two live together now. Your other half goes to work by day, and is home in the evening.',
	'Ihr wohnt jetzt zusammen. Tagsüber geht dein Schatz zur Arbeit, abends habt ihr euch wieder.' }
Text 'Tips_Home_019_TITLE' { 'A little one', 'Ein Kleines' }
Text 'Tips_Home_019_1' {
	'Your baby needs sleep, cuddles and porridge, which is sold at the inn. Whatever it goes without, it will tell you at night.',
	'Dein Baby braucht Schlaf, Nähe und Brei, den es im Gasthaus gibt. Was ihm fehlt, erzählt es dir nachts.',
}
Text 'Tips_Home_020_TITLE' { 'Tools', 'Werkzeug' }
Text 'Tips_Home_020_1' {
	'The right tool comes to hand by itself: click what you want to work on, or face it and press {key_action Abtn}.',
	'Das richtige Werkzeug hast du von selbst zur Hand: Klick deine Arbeit an oder stell dich davor und drück {key_action Abtn}.',
}
Text 'Tips_Controller_Home_020_TITLE' { 'Tools', 'Werkzeug' }
Text 'Tips_Controller_Home_020_1' {
	'The right tool comes to hand by itself: face your work and press {key_action Abtn}.',
	'Das richtige Werkzeug hast du von selbst zur Hand: Stell dich vor deine Arbeit und drück {key_action Abtn}.',
}
Text 'Tips_Home_021_TITLE' { 'In the mine', 'Im Bergwerk' }
Text 'Tips_Home_021_1' {
	'Dig the floor and break rocks with a click or {key_action Abtn}. The way down lies buried in one of the rooms.',
	'Mit einem Klick oder {key_action Abtn} gräbst du und zerschlägst Felsen. In einem Raum ist der Weg nach unten vergraben.',
}
Text 'Tips_Home_021_2' {
	'When stones come loose, click the button, or press the direction it shows, before its ring runs out. And keep off cracked floor!',
	'Lösen sich Steine, klick auf den Knopf oder drück die gezeigte Richtung, bevor sein Ring abläuft. Und bleib weg von rissigem Boden!',
}
Text 'Tips_Controller_Home_021_TITLE' { 'In the mine', 'Im Bergwerk' }
Text 'Tips_Controller_Home_021_1' {
	'Dig the floor and break rocks with {key_action Abtn}. The way down lies buried in one of the rooms.',
	'Mit {key_action Abtn} gräbst du und zerschlägst Felsen. In einem Raum ist der Weg nach unten vergraben.',
}
Text 'Tips_Controller_Home_021_2' {
	'When stones come loose, press the direction shown before its ring runs out. And keep off cracked floor!',
	'Lösen sich Steine, drück die gezeigte Richtung, bevor ihr Ring abläuft. Und bleib weg von rissigem Boden!',
}
Text 'Tips_Home_022_TITLE' { 'Deeper down', 'Tiefer hinunter' }
Text 'Tips_Home_022_1' {
	'Dowse, and the round map shows what lies buried: gold for finds, blue for the way down. Deeper floors hide rarer things.',
	'„Aufspüren“ zeigt auf der runden Karte, was vergraben ist: Funde golden, den Weg nach unten blau. Weiter unten liegt Selteneres.',
}
Text 'Tips_Home_023_TITLE' { 'Fishing', 'Angeln' }
Text 'Tips_Home_023_1' {
	'Choose a bait, aim at the water and press again to cast. An “!” above you means a bite: press at once!',
	'Wähl einen Köder, ziel aufs Wasser und drück noch einmal, um auszuwerfen. Ein „!“ über dir heißt: Biss! Sofort drücken!',
}
Text 'Tips_Home_023_2' {
	'Press anew and hold while the fish rests, and let go while it splashes. The bar is your line: once it is empty, the fish is off.',
	'Drück neu und halte, solange der Fisch ruht, und lass los, wenn es spritzt. Der Balken ist deine Schnur: Ist er leer, ist der Fisch weg.',
}
Text 'Tips_Home_023_3' { 'The dark shapes in the water are fish. If there are none, come back in a few hours.',
	'Die dunklen Schatten im Wasser sind Fische. Sind keine da, komm in ein paar Stunden wieder.' }
Text 'Tips_Controller_Home_023_TITLE' { 'Fishing', 'Angeln' }
Text 'Tips_Controller_Home_023_1' {
	'Choose a bait, aim with {key_action Lstick} and cast with {key_action Abtn}. An “!” above you means a bite: press {key_action Abtn} at once!',
	'Wähl einen Köder, ziel mit {key_action Lstick} und wirf mit {key_action Abtn} aus. Ein „!“ über dir heißt: Biss! Sofort {key_action Abtn} drücken!',
}
Text 'Tips_Controller_Home_023_2' {
	'Hold {key_action Abtn} while the fish rests, and let go while it splashes. The bar is your line: once it is empty, the fish is off.',
	'Halte {key_action Abtn}, solange der Fisch ruht, und lass los, wenn es spritzt. Der Balken ist deine Schnur: Ist er leer, ist der Fisch weg.',
}
Text 'Tips_Controller_Home_023_3' { 'The dark shapes in the water are fish. If there are none, come back in a few hours.',
	'Die dunklen Schatten im Wasser sind Fische. Sind keine da, komm in ein paar Stunden wieder.' }

-- This and that
Text 'Tips_Else_001_TITLE' { 'Axe and hammer', 'Axt und Hammer' }
Text 'Tips_Else_001_1' {
	'Trees give logs, rocks give stone. Press once for each blow. It all grows back in time.',
	'Bäume geben Holz, Felsen geben Stein. Drück für jeden Schlag einmal. Mit der Zeit wächst alles nach.',
}
Text 'Tips_Else_001b_TITLE' { 'Better tools', 'Besseres Werkzeug' }
Text 'Tips_Else_001b_1' { 'Is a trunk too thick or a rock too hard? A better tool will do it.',
	'Ist ein Stamm zu dick oder ein Fels zu hart? Mit besserem Werkzeug geht es.' }
Text 'Tips_Else_002_TITLE' { 'By the wayside', 'Am Wegesrand' }
Text 'Tips_Else_002_1' { 'Mushrooms, shoots, shells: whatever sparkles by the wayside is yours to take.',
	'Pilze, Sprossen, Muscheln: Was am Wegesrand funkelt, darfst du mitnehmen.' }
Text 'Tips_Else_003_TITLE' { 'Tall grass', 'Hohes Gras' }
Text 'Tips_Else_003_1' { 'Cut it with the sickle. The weeds you get make feed, fertiliser and compost.',
	'Mäh es mit der Sichel. Aus dem Unkraut werden Futter, Dünger und Kompost.' }
Text 'Tips_Else_004_TITLE' { 'Meals that help', 'Essen, das hilft' }
Text 'Tips_Else_004_1' { 'Some meals keep you warm or cool, or make you quick for a while.',
	'Manches Essen hält warm oder kühl, oder macht dich eine Weile flink.' }
Text 'Tips_Else_005_TITLE' { 'Specialities', 'Spezialitäten' }
Text 'Tips_Else_005_1' { 'Ship something often enough and the village gets known for it. That earns you a prize.',
	'Was du oft verschickst, macht das Dorf bekannt. Dafür gibt es eine Prämie.' }
Text 'Tips_Else_006_TITLE' { 'In demand', 'Gefragt' }
Text 'Tips_Else_006_1' { 'Each week some goods are in demand. The board on the square says which.',
	'Jede Woche ist etwas besonders gefragt. Was, steht am Brett auf dem Dorfplatz.' }
Text 'Tips_Else_007_TITLE' { 'Helping hands', 'Helfende Hände' }
Text 'Tips_Else_007_1' {
	'If a request is too much for you, others may lend a hand. In the morning you will hear of it.',
	'Wird dir ein Auftrag zu viel, helfen vielleicht andere. Am Morgen erfährst du davon.',
}
Text 'Tips_Else_008_TITLE' { 'Something in your hand', 'Etwas in der Hand' }
Text 'Tips_Else_008_1' { 'Choose something from your bag to hold it in your hand. Then you can give it away.',
	'Wähl etwas aus deiner Tasche, um es in die Hand zu nehmen. So kannst du es verschenken.' }
Text 'Tips_Controller_Else_008_TITLE' { 'Something in your hand', 'Etwas in der Hand' }
Text 'Tips_Controller_Else_008_1' {
	'{key_action Xbtn} opens your bag. Choose with {key_action Abtn}: first the kind, then the thing to hold in your hand.',
	'{key_action Xbtn} öffnet deine Tasche. Wähle mit {key_action Abtn}: zuerst die Sorte, dann, was du in die Hand nimmst.',
}
Text 'Tips_Else_009_TITLE' { 'Too tired', 'Zu müde' }
Text 'Tips_Else_009_1' { 'Run out of strength and you faint, and wake late next morning. Go home in time.',
	'Ohne Kraft kippst du um und wachst am nächsten Morgen spät auf. Geh rechtzeitig nach Hause.' }
Text 'Tips_Else_010_TITLE' { 'Music', 'Musik' }
Text 'Tips_Else_010_1' { 'The village loves a concert. Keep the beat, and everybody dances.',
	'Das Dorf liebt Konzerte. Halte den Takt, dann tanzen alle.' }

-- On the way into the game, and while places load
Text 'GoIngame_001_TITLE' { 'Welcome!', 'Willkommen!' }
Text 'GoIngame_001_1' { 'Look into the mailbox now and then. Maybe somebody has written to you.',
	'Schau ab und zu in den Briefkasten. Vielleicht hat dir jemand geschrieben.' }
Text 'GoIngame_002_TITLE' { 'Good morning!', 'Guten Morgen!' }
Text 'GoIngame_002_1' { 'If it rains, the watering can has the day off.', 'Wenn es regnet, hat die Gießkanne frei.' }
Text 'GoIngame_003_TITLE' { 'What shall it be today?', 'Was soll es heute sein?' }
Text 'GoIngame_003_1' { 'There is no hurry. A day by the river is a good day, too.',
	'Niemand drängt dich. Auch ein Tag am Fluss ist ein guter Tag.' }
Text 'GoIngame_004_TITLE' { 'There you are!', 'Da bist du ja!' }
Text 'GoIngame_004_1' { 'The turnips have asked after you. The radishes less so.',
	'Die Rüben haben nach dir gefragt. Die Radieschen eher nicht.' }
Text 'Tips_Load_001_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_001_1' { 'Talk to the same person twice: there is often more to hear.',
	'Sprich Leute ruhig zweimal an: Oft gibt es noch mehr zu hören.' }
Text 'Tips_Load_002_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_002_1' { 'Water in the morning, and you have the rest of the day to yourself.',
	'Gieß am Morgen, dann gehört dir der Rest des Tages.' }
Text 'Tips_Load_003_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_003_1' { 'Everybody has three favourite presents. Listen closely: some let them slip.',
	'Alle haben drei Lieblingsgeschenke. Hör gut hin: Manche verraten sich.' }
Text 'Tips_Load_004_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_004_1' { 'Save one of everything you harvest. Sooner or later somebody will ask for it.',
	'Heb von jeder Ernte etwas auf. Früher oder später fragt jemand danach.' }

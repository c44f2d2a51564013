-- Tips: a title and up to ten pages each, labelled with the key of their row in TipsDialogParam. Those with
-- "Controller" are for people who hold a gamepad or sit at a keyboard.

-- Getting about
Text 'Tips_Com_001_TITLE' { 'On foot', 'Zu Fuß' }
Text 'Tips_Com_001_1' { 'Touch a place to walk there, or hold your finger down and lead the way.', 'Berühre einen Ort, um hinzugehen, oder halte den Finger und zeig den Weg.' }
Text 'Tips_Com_001_2' { 'If you would rather steer with a stick on the screen, switch off “Follow my finger” in the settings.', 'Du lenkst lieber mit einem Stick auf dem Bildschirm? Schalte in den Einstellungen „Dem Finger folgen“ aus.' }
Text 'Tips_Controller_Com_001_TITLE' { 'On foot', 'Zu Fuß' }
Text 'Tips_Controller_Com_001_1' { 'Get about with {key_action Lstick}. To go slowly, push a stick only a little, or hold Shift.', 'Mit {key_action Lstick} läufst du los. Langsam gehst du mit leicht geneigtem Stick oder mit Shift.' }
Text 'Tips_Controller_Com_001_2' { 'Stand before somebody or something and press {key_action Abtn}.', 'Stell dich vor jemanden oder etwas und drück {key_action Abtn}.' }
Text 'Tips_Com_002_TITLE' { 'A chat', 'Ein Schwatz' }
Text 'Tips_Com_002_1' { 'Say hello to everyone you meet. Whoever knows you better has more to tell.', 'Grüß alle, die du triffst. Wer dich besser kennt, hat mehr zu erzählen.' }
Text 'Tips_Com_003_TITLE' { 'The time of day', 'Die Tageszeit' }
Text 'Tips_Com_003_1' { 'The clock stands still while you read or look into your bag. Out of doors it never does.', 'Die Uhr steht still, während du liest oder in deine Tasche siehst. Draußen nie.' }
Text 'Tips_Com_004_TITLE' { 'Your strength', 'Deine Kraft' }
Text 'Tips_Com_004_1' { 'The hearts show how much strength you have left. Work takes some, and so does a long day.', 'Die Herzen zeigen, wie viel Kraft du noch hast. Arbeit kostet welche, ein langer Tag auch.' }
Text 'Tips_Com_004b_TITLE' { 'Something to eat', 'Etwas zu essen' }
Text 'Tips_Com_004b_1' { 'A bite to eat brings strength back. What you have cooked yourself does it best.', 'Ein Happen gibt neue Kraft. Am meisten hilft, was du selbst gekocht hast.' }
Text 'Tips_Com_005_TITLE' { 'The map', 'Die Karte' }
Text 'Tips_Com_005_1' { 'The map knows where everybody is right now. Touch a sign to read what is there.', 'Die Karte weiß, wo alle gerade sind. Berühre ein Zeichen, um zu lesen, was dort ist.' }
Text 'Tips_Com_005_2' { 'Touch any place and then “Walk there”, and your feet find the way. Two fingers or the mouse wheel bring the map closer.', 'Berühre einen Ort und dann „Hingehen“, schon finden deine Füße den Weg. Mit zwei Fingern oder dem Mausrad holst du die Karte näher.' }
Text 'Tips_Controller_Com_005_TITLE' { 'The map', 'Die Karte' }
Text 'Tips_Controller_Com_005_1' { 'The map knows where everybody is right now. Move over it with {key_action Lstick}.', 'Die Karte weiß, wo alle gerade sind. Beweg dich darüber mit {key_action Lstick}.' }
Text 'Tips_Controller_Com_005_2' { 'Mark a place with {key_action Abtn} and press {key_action Xbtn}, and your feet find the way.', 'Markiere einen Ort mit {key_action Abtn} und drück {key_action Xbtn}, schon finden deine Füße den Weg.' }
Text 'Tips_Com_006_TITLE' { 'Requests', 'Aufträge' }
Text 'Tips_Com_006_1' { 'What people ask of you stands here. Choose one to follow, and a mark shows you where to go.', 'Hier steht, worum man dich bittet. Wähle einen Auftrag, dann zeigt dir ein Zeichen, wohin du musst.' }
Text 'Tips_Com_007_TITLE' { 'The calendar', 'Der Kalender' }
Text 'Tips_Com_007_1' { 'Birthdays, sales and festivals: the calendar knows them all. Look at a day to read more.', 'Geburtstage, Angebote, Feste: Der Kalender kennt sie alle. Sieh dir einen Tag an, um mehr zu lesen.' }
Text 'Tips_Com_008_TITLE' { 'Neighbours', 'Nachbarn' }
Text 'Tips_Com_008_1' { 'Here you find out who is who, when they were born, and what they like.', 'Hier erfährst du, wer wer ist, wann sie geboren sind und was sie mögen.' }
Text 'Tips_Com_009_TITLE' { 'The album', 'Das Album' }
Text 'Tips_Com_009_1' { 'Whatever you grow, catch, find or cook for the first time gets a page of its own.', 'Was du zum ersten Mal erntest, fängst, findest oder kochst, bekommt hier seine Seite.' }
Text 'Tips_Com_010_TITLE' { 'Your records', 'Was du geschafft hast' }
Text 'Tips_Com_010_1' { 'Your life in Dellby, all added up: what you have earned, brought in and won.', 'Dein Leben in Dellby, zusammengezählt: was du verdient, eingebracht und gewonnen hast.' }
Text 'Tips_Com_011_TITLE' { 'Tips', 'Tipps' }
Text 'Tips_Com_011_1' { 'Every tip that you have seen waits here, in case you want to read it again.', 'Jeder Tipp, den du gesehen hast, wartet hier, falls du ihn noch einmal lesen willst.' }
Text 'Tips_Com_012_TITLE' { 'Options and saving', 'Optionen und Speichern' }
Text 'Tips_Com_012_1' { 'Save as often as you like. There is room for three games.', 'Speichere, so oft du magst. Für drei Spiele ist Platz.' }
Text 'Tips_Controller_001_TITLE' { 'A or B?', 'A oder B?' }
Text 'Tips_Controller_001_1' { 'If you are used to it the other way round, swap the buttons for yes and no under “Play with” in the settings.', 'Wenn du es andersherum gewohnt bist, tausche die Tasten für Ja und Nein in den Einstellungen unter „Steuerung“.' }
Text 'Tips_Com_013_TITLE' { 'A happy village', 'Ein glückliches Dorf' }
Text 'Tips_Com_013_1' { 'What you sell and whom you help fills the bottle with stars. It shows how happy the village is.', 'Was du verkaufst und wem du hilfst, füllt die Flasche mit Sternen. Sie zeigt, wie glücklich das Dorf ist.' }
Text 'Tips_Com_014_TITLE' { 'A closer look', 'Näher heran' }
Text 'Tips_Com_014_1' { 'Turn the wheel, or move two fingers apart or together, to look closely or see far. Tapping with both sets the view right again.', 'Dreh am Mausrad oder zieh zwei Finger auseinander und zusammen, um nah oder weit zu sehen. Tippst du mit beiden, stimmt die Ansicht wieder.' }
Text 'Tips_Controller_Com_014_TITLE' { 'A closer look', 'Näher heran' }
Text 'Tips_Controller_Com_014_1' { 'Up and down on {key_action Rstick} bring the view closer or let you see far. {key_action R3btn} sets it right again.', 'Oben und unten auf {key_action Rstick} holt die Ansicht heran oder lässt dich weit sehen. {key_action R3btn} rückt sie wieder zurecht.' }
Text 'Tips_Com_015_TITLE' { 'Quick journeys', 'Schnelle Reisen' }
Text 'Tips_Com_015_1' { 'The stone lanterns are lit. Choose one on the map, and you are there in no time.', 'Die Steinlaternen brennen. Wähle eine auf der Karte, und im Nu bist du dort.' }
Text 'Tips_Com_015b_TITLE' { 'Looking for something?', 'Suchst du etwas?' }
Text 'Tips_Com_015b_1' { 'Choose what you are looking for, and the map marks where it grows, swims or grazes.', 'Wähle, was du suchst, und die Karte zeigt, wo es wächst, schwimmt oder grast.' }
Text 'Tips_Controller_Com_015b_TITLE' { 'Looking for something?', 'Suchst du etwas?' }
Text 'Tips_Controller_Com_015b_1' { 'Open the search beside the map and choose with {key_action Abtn} what you are looking for. The map marks where it is.', 'Öffne die Suche neben der Karte und wähle mit {key_action Abtn}, was du suchst. Die Karte zeigt dir, wo es ist.' }
Text 'Tips_Com_016_TITLE' { 'The weather', 'Das Wetter' }
Text 'Tips_Com_016_1' { 'Rain waters your fields for you. The forecast knows the next three days.', 'Regen gießt deine Felder für dich. Die Vorhersage kennt die nächsten drei Tage.' }
Text 'Tips_Com_018_TITLE' { 'Hot and cold', 'Heiß und kalt' }
Text 'Tips_Com_018_1' { 'Where it is very hot or very cold, you tire quickly. The right meal keeps you going.', 'Wo es sehr heiß oder kalt ist, wirst du schnell müde. Das richtige Essen hält dich wach.' }
Text 'Tips_Com_019_TITLE' { 'Presents', 'Geschenke' }
Text 'Tips_Com_019_1' { 'Hold something in your hand and talk to somebody, and it is theirs. One a day is enough.', 'Nimm etwas in die Hand und sprich jemanden an, dann schenkst du es. Eines am Tag reicht.' }
Text 'Tips_Com_020_TITLE' { 'Festivals', 'Feste' }
Text 'Tips_Com_020_1' { 'On festival days the whole village is out. Come, too, and bring your best.', 'An Festtagen ist das ganze Dorf auf den Beinen. Komm auch, und bring dein Bestes mit.' }
Text 'Tips_Com_021_TITLE' { 'Contests', 'Wettbewerbe' }
Text 'Tips_Com_021_1' { 'Fishing, riding, digging: whoever wins three rounds is remembered for it.', 'Angeln, Reiten, Graben: Wer drei Runden gewinnt, bleibt in Erinnerung.' }
Text 'Tips_Com_021b_TITLE' { 'A bottle of good days', 'Eine Flasche guter Tage' }
Text 'Tips_Com_021b_1' { 'Each night, the day’s good deeds are poured into the bottle: talks, requests, sales. One day can fill a fifth of it at most.', 'Jede Nacht fließt das Gute des Tages in die Flasche: Gespräche, Bitten, Verkäufe. Ein Tag füllt höchstens ein Fünftel.' }
Text 'Tips_Com_022_TITLE' { 'The hot spring', 'Die heiße Quelle' }
Text 'Tips_Com_022_1' { 'Sit in the warm water for a while, and your strength comes back by itself.', 'Setz dich eine Weile ins warme Wasser, dann kommt deine Kraft von selbst zurück.' }

-- Buying and selling
Text 'Tips_Shop_001_TITLE' { 'In the shop', 'Im Laden' }
Text 'Tips_Shop_001_1' { 'Touch what you want and slide to choose how many.', 'Berühre, was du möchtest, und schieb, um zu wählen, wie viele.' }
Text 'Tips_Controller_Shop_001_TITLE' { 'In the shop', 'Im Laden' }
Text 'Tips_Controller_Shop_001_1' { 'Choose with {key_action Abtn}. Left and right change the number, {key_action Lbtn} and {key_action Rbtn} do it in tens.', 'Wähle mit {key_action Abtn}. Links und rechts ändern die Anzahl, {key_action Lbtn} und {key_action Rbtn} in Zehnern.' }
Text 'Tips_Shop_002_TITLE' { 'The shipping box', 'Die Versandkiste' }
Text 'Tips_Shop_002_1' { 'Put in what you want to sell. In the evening it is fetched, and you get your money.', 'Leg hinein, was du verkaufen möchtest. Abends wird es geholt, und du bekommst dein Geld.' }
Text 'Tips_Controller_Shop_002_TITLE' { 'The shipping box', 'Die Versandkiste' }
Text 'Tips_Controller_Shop_002_1' { 'Put in with {key_action Abtn} what you want to sell. In the evening it is fetched, and you get your money.', 'Leg mit {key_action Abtn} hinein, was du verkaufen möchtest. Abends wird es geholt, und du bekommst dein Geld.' }
Text 'Tips_Shop_003_TITLE' { 'The stand by the road', 'Der Stand am Weg' }
Text 'Tips_Shop_003_1' { 'Put your goods out in the morning, and passers-by pay more than shipping would. Some days nobody bites, but what the slate asks for always sells.', 'Leg morgens deine Ware aus, und wer vorbeikommt, zahlt mehr als der Versand. Manches bleibt liegen, doch was auf der Tafel steht, geht immer weg.' }
Text 'Tips_Controller_Shop_003_TITLE' { 'The stand by the road', 'Der Stand am Weg' }
Text 'Tips_Controller_Shop_003_1' { 'Put your goods out with {key_action Abtn} in the morning. They bring more than shipping would, if they sell. What the slate asks for always does.', 'Leg morgens mit {key_action Abtn} deine Ware aus. Sie bringt mehr als der Versand, wenn sie weggeht. Was auf der Tafel steht, geht immer weg.' }

-- Fields
Text 'Tips_Crop_001_TITLE' { 'Hoeing', 'Hacken' }
Text 'Tips_Crop_001_1' { 'Before anything can grow, the soil has to be loose. Touch the field and draw your finger along the row.', 'Bevor etwas wachsen kann, muss die Erde locker sein. Berühre das Feld und zieh den Finger die Reihe entlang.' }
Text 'Tips_Controller_Crop_001_TITLE' { 'Hoeing', 'Hacken' }
Text 'Tips_Controller_Crop_001_1' { 'Before anything can grow, the soil has to be loose. Hold {key_action Abtn} at the field, and add more places with {key_action Cross}.', 'Bevor etwas wachsen kann, muss die Erde locker sein. Halte am Feld {key_action Abtn} gedrückt und nimm mit {key_action Cross} weitere Plätze dazu.' }
Text 'Tips_Crop_002_TITLE' { 'Sowing', 'Säen' }
Text 'Tips_Crop_002_1' { 'Touch the loose soil, and choose your seeds. Each season has its own.', 'Berühre die lockere Erde und wähle deine Samen. Jede Jahreszeit hat ihre eigenen.' }
Text 'Tips_Controller_Crop_002_TITLE' { 'Sowing', 'Säen' }
Text 'Tips_Controller_Crop_002_1' { 'Press {key_action Abtn} at the loose soil, and choose your seeds. Each season has its own.', 'Drück an der lockeren Erde {key_action Abtn} und wähle deine Samen. Jede Jahreszeit hat ihre eigenen.' }
Text 'Tips_Crop_003_TITLE' { 'Watering', 'Gießen' }
Text 'Tips_Crop_003_1' { 'Plants are thirsty once a day. Fill your can at the well or at the pump.', 'Pflanzen haben einmal am Tag Durst. Füll deine Kanne am Brunnen oder an der Pumpe.' }
Text 'Tips_Controller_Crop_003_TITLE' { 'Watering', 'Gießen' }
Text 'Tips_Controller_Crop_003_1' { 'Plants are thirsty once a day: {key_action Abtn}. Fill your can at the well or at the pump.', 'Pflanzen haben einmal am Tag Durst: {key_action Abtn}. Füll deine Kanne am Brunnen oder an der Pumpe.' }
Text 'Tips_Crop_004_TITLE' { 'Harvest', 'Ernte' }
Text 'Tips_Crop_004_1' { 'It sparkles? Then it is ripe. Draw your finger over the row to pick it all.', 'Es funkelt? Dann ist es reif. Zieh den Finger über die Reihe, um alles zu pflücken.' }
Text 'Tips_Controller_Crop_004_TITLE' { 'Harvest', 'Ernte' }
Text 'Tips_Controller_Crop_004_1' { 'It sparkles? Then it is ripe. Pick it with {key_action Abtn}.', 'Es funkelt? Dann ist es reif. Pflück es mit {key_action Abtn}.' }
Text 'Tips_Crop_005_TITLE' { 'Weeds', 'Unkraut' }
Text 'Tips_Crop_005_1' { 'Weeds come up where the soil is left alone. Touch them to pull them out.', 'Unkraut wächst, wo sich niemand um die Erde kümmert. Berühre es, um es auszureißen.' }
Text 'Tips_Controller_Crop_005_TITLE' { 'Weeds', 'Unkraut' }
Text 'Tips_Controller_Crop_005_1' { 'Weeds come up where the soil is left alone. Pull them out with {key_action Abtn}.', 'Unkraut wächst, wo sich niemand um die Erde kümmert. Reiß es mit {key_action Abtn} aus.' }
Text 'Tips_Crop_006_TITLE' { 'Stars', 'Sterne' }
Text 'Tips_Crop_006_1' { 'The better you care for a plant, the more stars its fruit has, and the more it is worth.', 'Je besser du für eine Pflanze sorgst, desto mehr Sterne hat ihre Frucht, und desto mehr ist sie wert.' }
Text 'Tips_Crop_007_TITLE' { 'Fertiliser', 'Dünger' }
Text 'Tips_Crop_007_1' { 'A little fertiliser on watered soil makes plants bear better fruit.', 'Ein wenig Dünger auf gegossener Erde, und Pflanzen tragen bessere Früchte.' }
Text 'Tips_Crop_007b_TITLE' { 'Compost', 'Kompost' }
Text 'Tips_Crop_007b_1' { 'Compost does a whole field good, for as long as you don’t hoe it again.', 'Kompost tut einem ganzen Feld gut, solange du es nicht neu hackst.' }
Text 'Tips_Crop_008_TITLE' { 'What is this?', 'Was ist denn das?' }
Text 'Tips_Crop_008_1' { 'Now and then something new grows from an old seed. Nobody knows quite why, but it is worth a lot.', 'Ab und zu wächst aus einem alten Samen etwas Neues. Niemand weiß genau, warum, aber es ist viel wert.' }
Text 'Tips_Crop_009_TITLE' { 'When the season ends', 'Wenn die Jahreszeit endet' }
Text 'Tips_Crop_009_1' { 'Most plants don’t outlive their season. Pick everything that is ripe on its last day.', 'Die meisten Pflanzen überleben ihre Jahreszeit nicht. Ernte am letzten Tag alles, was reif ist.' }
Text 'Tips_Crop_010_TITLE' { 'Trees', 'Bäume' }
Text 'Tips_Crop_010_1' { 'Fruit trees take their time, but bear fruit every year. Touch one to pick what is ripe.', 'Obstbäume lassen sich Zeit, tragen aber jedes Jahr. Berühre einen, um Reifes zu pflücken.' }
Text 'Tips_Controller_Crop_010_TITLE' { 'Trees', 'Bäume' }
Text 'Tips_Controller_Crop_010_1' { 'Fruit trees take their time, but bear fruit every year. Pick what is ripe with {key_action Abtn}.', 'Obstbäume lassen sich Zeit, tragen aber jedes Jahr. Pflück Reifes mit {key_action Abtn}.' }

-- Animals
Text 'Tips_Anim_001_TITLE' { 'The barn', 'Der Stall' }
Text 'Tips_Anim_001_1' { 'Cows, sheep and chickens live here. Come by every day, they wait for you.', 'Hier wohnen Kühe, Schafe und Hühner. Komm jeden Tag vorbei, sie warten auf dich.' }
Text 'Tips_Anim_002_TITLE' { 'Feeding', 'Füttern' }
Text 'Tips_Anim_002_1' { 'Each animal eats once a day. Fill the troughs before the evening.', 'Jedes Tier frisst einmal am Tag. Füll die Tröge vor dem Abend.' }
Text 'Tips_Anim_003_TITLE' { 'The feed machine', 'Die Futtermaschine' }
Text 'Tips_Anim_003_1' { 'It turns grass and vegetables into feed, and fills the troughs at a touch.', 'Sie macht aus Gras und Gemüse Futter und füllt auf Knopfdruck die Tröge.' }
Text 'Tips_Anim_004_TITLE' { 'Eggs, milk and wool', 'Eier, Milch und Wolle' }
Text 'Tips_Anim_004_1' { 'A happy animal gives more, and better. Collect it each day.', 'Ein glückliches Tier gibt mehr und Besseres. Hol es jeden Tag ab.' }
Text 'Tips_Anim_005_TITLE' { 'Out to graze', 'Auf die Weide' }
Text 'Tips_Anim_005_1' { 'Ring the bell and they come out into the sun. In the rain they would rather stay in.', 'Läute die Glocke, dann kommen sie in die Sonne. Bei Regen bleiben sie lieber drin.' }
Text 'Tips_Anim_006_TITLE' { 'Stroking', 'Streicheln' }
Text 'Tips_Anim_006_1' { 'Touch an animal to stroke it. It remembers who is kind.', 'Berühre ein Tier, um es zu streicheln. Es merkt sich, wer lieb zu ihm ist.' }
Text 'Tips_Controller_Anim_006_TITLE' { 'Stroking', 'Streicheln' }
Text 'Tips_Controller_Anim_006_1' { 'Stroke an animal with {key_action Abtn}. It remembers who is kind.', 'Streichle ein Tier mit {key_action Abtn}. Es merkt sich, wer lieb zu ihm ist.' }
Text 'Tips_Anim_007_TITLE' { 'Brushing', 'Bürsten' }
Text 'Tips_Anim_007_1' { 'Take the brush in your hand and touch the animal. Its coat will shine.', 'Nimm die Bürste in die Hand und berühre das Tier. Sein Fell wird glänzen.' }
Text 'Tips_Controller_Anim_007_TITLE' { 'Brushing', 'Bürsten' }
Text 'Tips_Controller_Anim_007_1' { 'Take the brush in your hand and press {key_action Abtn}. The coat will shine.', 'Nimm die Bürste in die Hand und drück {key_action Abtn}. Das Fell wird glänzen.' }
Text 'Tips_Anim_008_TITLE' { 'Not feeling well', 'Nicht ganz gesund' }
Text 'Tips_Anim_008_1' { 'An animal that hangs its head is ill. Medicine from the animal shop helps, the sooner the better.', 'Ein Tier, das den Kopf hängen lässt, ist krank. Medizin aus dem Tierladen hilft, je früher, desto besser.' }
Text 'Tips_Anim_009_TITLE' { 'Young ones', 'Nachwuchs' }
Text 'Tips_Anim_009_1' { 'With a free place in the barn, there can be a young one. It comes after a week.', 'Ist im Stall ein Platz frei, kann es Nachwuchs geben. Er kommt nach einer Woche.' }
Text 'Tips_Anim_010_TITLE' { 'Riding', 'Reiten' }
Text 'Tips_Anim_010_1' { 'Touch your horse to get on. Hold your finger down ahead of you and it runs.', 'Berühre dein Pferd, um aufzusteigen. Halte den Finger vor dich, dann galoppiert es.' }
Text 'Tips_Controller_Anim_010_TITLE' { 'Riding', 'Reiten' }
Text 'Tips_Controller_Anim_010_1' { '{key_action Abtn} gets you on your horse. Hold {key_action ZRbtn} to gallop.', 'Mit {key_action Abtn} steigst du auf dein Pferd. Halte {key_action ZRbtn}, um zu galoppieren.' }
Text 'Tips_Anim_011_TITLE' { 'The whistle', 'Die Pfeife' }
Text 'Tips_Anim_011_1' { 'Whistle, and the animal that you ride comes to you, wherever you are.', 'Pfeif, und dein Reittier kommt zu dir, wo immer du bist.' }
Text 'Tips_Anim_012_TITLE' { 'Pets', 'Haustiere' }
Text 'Tips_Anim_012_1' { 'Dogs and cats live in the house with you. They like company best.', 'Hunde und Katzen wohnen mit dir im Haus. Am liebsten haben sie Gesellschaft.' }
Text 'Tips_Anim_013_TITLE' { 'Names', 'Namen' }
Text 'Tips_Anim_013_1' { 'You can give an animal another name at any time. It gets used to it.', 'Du kannst einem Tier jederzeit einen anderen Namen geben. Es gewöhnt sich daran.' }
Text 'Tips_Anim_014_TITLE' { 'More room', 'Mehr Platz' }
Text 'Tips_Anim_014_1' { 'Is the barn too small? The craftsman makes it bigger.', 'Ist der Stall zu klein? Im Handwerksladen baut man ihn aus.' }
Text 'Tips_Anim_015_TITLE' { 'The animal book', 'Das Tierbuch' }
Text 'Tips_Anim_015_1' { 'It tells how each of your animals is, and what it has eaten today.', 'Darin steht, wie es jedem deiner Tiere geht und was es heute gefressen hat.' }
Text 'Tips_Anim_016_TITLE' { 'Before the judges', 'Vor der Jury' }
Text 'Tips_Anim_016_1' { 'Show the animal that loves you most. The judges see it at once.', 'Zeig das Tier, das dich am liebsten hat. Die Jury sieht das sofort.' }

-- Home
Text 'Tips_Home_001_TITLE' { 'Good night', 'Gute Nacht' }
Text 'Tips_Home_001_1' { 'Go to bed early and you wake up early, and full of strength. Your game is saved on the way, if you like.', 'Wer früh schlafen geht, wacht früh und voller Kraft auf. Wenn du magst, wird dabei gespeichert.' }
Text 'Tips_Home_002_TITLE' { 'The storage', 'Das Lager' }
Text 'Tips_Home_002_1' { 'What you don’t need every day is safe here, for as long as you like.', 'Was du nicht jeden Tag brauchst, ist hier gut aufgehoben, so lange du willst.' }
Text 'Tips_Home_003_TITLE' { 'The workshop', 'Die Werkstatt' }
Text 'Tips_Home_003_1' { 'Bring the material, and tools, furniture and more are made while you do something else.', 'Bring das Material mit, und während du etwas anderes tust, entstehen Werkzeuge, Möbel und mehr.' }
Text 'Tips_Home_004_TITLE' { 'Recipes', 'Rezepte' }
Text 'Tips_Home_004_1' { 'A new recipe! You find it in the kitchen, with all that it takes.', 'Ein neues Rezept! Du findest es in der Küche, mit allem, was es braucht.' }
Text 'Tips_Home_006_TITLE' { 'The kitchen', 'Die Küche' }
Text 'Tips_Home_006_1' { 'Choose a recipe, put the pot on, and come back when it smells good.', 'Such ein Rezept aus, setz den Topf auf und komm wieder, wenn es gut riecht.' }
Text 'Tips_Home_007_TITLE' { 'The fridge', 'Der Kühlschrank' }
Text 'Tips_Home_007_1' { 'Food has its own place. The kitchen takes what it needs from there.', 'Essen hat seinen eigenen Platz. Die Küche nimmt sich von dort, was sie braucht.' }
Text 'Tips_Home_008_TITLE' { 'Furniture', 'Möbel' }
Text 'Tips_Home_008_1' { 'Make yourself at home: try out in peace what suits your rooms.', 'Mach es dir gemütlich: Probier in Ruhe aus, was in deine Zimmer passt.' }
Text 'Tips_Home_009_TITLE' { 'The mailbox', 'Der Briefkasten' }
Text 'Tips_Home_009_1' { 'An envelope floats over the mailbox? You have mail. Sometimes there is a present in it.', 'Über dem Briefkasten schwebt ein Umschlag? Du hast Post. Manchmal liegt ein Geschenk dabei.' }
Text 'Tips_Home_011_TITLE' { 'The wardrobe', 'Der Kleiderschrank' }
Text 'Tips_Home_011_1' { 'New clothes, new hair: change as often as you like.', 'Neue Kleider, neue Haare: Zieh dich um, so oft du magst.' }
Text 'Tips_Home_013_TITLE' { 'Making fertiliser', 'Dünger machen' }
Text 'Tips_Home_013_1' { 'Leaves, weeds, leftovers: the machine makes good fertiliser of it all.', 'Laub, Unkraut, Reste: Die Maschine macht aus allem guten Dünger.' }
Text 'Tips_Home_014_TITLE' { 'A bigger house', 'Ein größeres Haus' }
Text 'Tips_Home_014_1' { 'With wood, stone and some money, your house can grow. Ask the craftsman.', 'Mit Holz, Stein und etwas Geld wächst dein Haus. Frag im Handwerksladen.' }
Text 'Tips_Home_015_TITLE' { 'Moving house', 'Umziehen' }
Text 'Tips_Home_015_1' { 'There are farms by the sea and up in the hills. Your things come along.', 'Es gibt Höfe am Meer und oben in den Hügeln. Deine Sachen kommen mit.' }
Text 'Tips_Home_016_TITLE' { 'The sofa', 'Das Sofa' }
Text 'Tips_Home_016_1' { 'Sit down for a rest, and time flies until noon, evening or night.', 'Ruh dich ein wenig aus, dann vergeht die Zeit bis Mittag, Abend oder Nacht im Flug.' }
Text 'Tips_Home_017_TITLE' { 'In love', 'Verliebt' }
Text 'Tips_Home_017_1' { 'Somebody whose heart beats for you would like to see you often. Who knows what comes of it?', 'Wessen Herz für dich schlägt, möchte dich oft sehen. Wer weiß, was daraus wird?' }
Text 'Tips_Home_018_TITLE' { 'Married', 'Verheiratet' }
Text 'Tips_Home_018_1' { 'You two live together now. In the morning there may be help with the work.', 'Ihr wohnt jetzt zusammen. Morgens hilft dir vielleicht jemand bei der Arbeit.' }
Text 'Tips_Home_019_TITLE' { 'A little one', 'Ein Kleines' }
Text 'Tips_Home_019_1' { 'Babies need sleep, food and somebody who plays with them. They grow up fast enough.', 'Babys brauchen Schlaf, Essen und jemanden, der mit ihnen spielt. Sie werden schnell genug groß.' }
Text 'Tips_Home_020_TITLE' { 'Tools', 'Werkzeug' }
Text 'Tips_Home_020_1' { 'You take the right tool by yourself: touch what you want to work on.', 'Du nimmst von selbst das richtige Werkzeug: Berühre, woran du arbeiten willst.' }
Text 'Tips_Controller_Home_020_TITLE' { 'Tools', 'Werkzeug' }
Text 'Tips_Controller_Home_020_1' { 'You take the right tool by yourself: stand before your work and press {key_action Abtn}.', 'Du nimmst von selbst das richtige Werkzeug: Stell dich vor deine Arbeit und drück {key_action Abtn}.' }
Text 'Tips_Home_021_TITLE' { 'In the mine', 'In der Mine' }
Text 'Tips_Home_021_1' { 'Touch the floor beside you to dig, and a rock to break it. The way down lies buried in one of the rooms.', 'Berühre den Boden neben dir, um zu graben, und Felsen, um sie zu zerschlagen. In einem Raum ist der Weg nach unten vergraben.' }
Text 'Tips_Home_021_2' { 'When stones come loose, touch the button before its ring runs out. And keep off cracked floor!', 'Lösen sich Steine, berühre den Knopf, bevor sein Ring abläuft. Und bleib weg von rissigem Boden!' }
Text 'Tips_Controller_Home_021_TITLE' { 'In the mine', 'In der Mine' }
Text 'Tips_Controller_Home_021_1' { 'Dig the floor and break rocks with {key_action Abtn}. The way down lies buried in one of the rooms.', 'Mit {key_action Abtn} gräbst du und zerschlägst Felsen. In einem Raum ist der Weg nach unten vergraben.' }
Text 'Tips_Controller_Home_021_2' { 'When stones come loose, press the direction shown before its ring runs out. And keep off cracked floor!', 'Lösen sich Steine, drück die gezeigte Richtung, bevor ihr Ring abläuft. Und bleib weg von rissigem Boden!' }
Text 'Tips_Home_022_TITLE' { 'Deeper down', 'Tiefer hinunter' }
Text 'Tips_Home_022_1' { 'The deeper you go, the rarer what you find. Next time you can start further down.', 'Je tiefer du gehst, desto seltener, was du findest. Beim nächsten Mal kannst du weiter unten beginnen.' }
Text 'Tips_Home_023_TITLE' { 'Fishing', 'Angeln' }
Text 'Tips_Home_023_1' { 'Choose a bait and wait until the float goes under. Then touch, quickly!', 'Wähl einen Köder und warte, bis der Schwimmer untertaucht. Dann schnell berühren!' }
Text 'Tips_Home_023_2' { 'Hold while the fish rests, and let go while it runs.', 'Halte, solange der Fisch ruht, und lass los, wenn er flieht.' }
Text 'Tips_Controller_Home_023_TITLE' { 'Fishing', 'Angeln' }
Text 'Tips_Controller_Home_023_1' { 'Choose a bait and wait until the float goes under. Then {key_action Abtn}, quickly!', 'Wähl einen Köder und warte, bis der Schwimmer untertaucht. Dann schnell {key_action Abtn}!' }
Text 'Tips_Controller_Home_023_2' { 'Hold {key_action Abtn} while the fish rests, and let go while it runs.', 'Halte {key_action Abtn}, solange der Fisch ruht, und lass los, wenn er flieht.' }

-- This and that
Text 'Tips_Else_001_TITLE' { 'Axe and hammer', 'Axt und Hammer' }
Text 'Tips_Else_001_1' { 'Trees give wood, rocks give stone. Both grow back in time.', 'Bäume geben Holz, Felsen geben Stein. Beides wächst mit der Zeit nach.' }
Text 'Tips_Else_001b_TITLE' { 'Better tools', 'Besseres Werkzeug' }
Text 'Tips_Else_001b_1' { 'Is a trunk too thick or a rock too hard? A better tool will do it.', 'Ist ein Stamm zu dick oder ein Fels zu hart? Mit besserem Werkzeug geht es.' }
Text 'Tips_Else_002_TITLE' { 'By the wayside', 'Am Wegesrand' }
Text 'Tips_Else_002_1' { 'Berries, mushrooms, shells: what sparkles by the wayside is yours to take.', 'Beeren, Pilze, Muscheln: Was am Wegesrand funkelt, darfst du mitnehmen.' }
Text 'Tips_Else_003_TITLE' { 'Tall grass', 'Hohes Gras' }
Text 'Tips_Else_003_1' { 'Cut it with the sickle: your animals love it, and now and then something is hidden in it.', 'Schneide es mit der Sichel: Deine Tiere lieben es, und manchmal ist etwas darin versteckt.' }
Text 'Tips_Else_004_TITLE' { 'Meals that help', 'Essen, das hilft' }
Text 'Tips_Else_004_1' { 'Some meals keep you warm or cool, or make you quick for a while.', 'Manches Essen hält warm oder kühl, oder macht dich eine Weile flink.' }
Text 'Tips_Else_005_TITLE' { 'Specialities', 'Spezialitäten' }
Text 'Tips_Else_005_1' { 'What you send away often makes the village famous. Then it is worth more.', 'Was du oft verschickst, macht das Dorf bekannt. Dann ist es mehr wert.' }
Text 'Tips_Else_006_TITLE' { 'In demand', 'Gefragt' }
Text 'Tips_Else_006_1' { 'Each day something is in demand. The board at the shipping box says what.', 'Jeden Tag ist etwas besonders gefragt. Die Tafel an der Versandkiste sagt, was.' }
Text 'Tips_Else_007_TITLE' { 'Helping hands', 'Helfende Hände' }
Text 'Tips_Else_007_1' { 'If a request is too much for you, others may lend a hand. In the morning you will hear of it.', 'Wird dir ein Auftrag zu viel, helfen vielleicht andere. Am Morgen erfährst du davon.' }
Text 'Tips_Else_008_TITLE' { 'Something in your hand', 'Etwas in der Hand' }
Text 'Tips_Else_008_1' { 'Choose something from your bag to hold it in your hand. So you can show it, or give it away.', 'Wähl etwas aus deiner Tasche, um es in die Hand zu nehmen. So kannst du es zeigen oder verschenken.' }
Text 'Tips_Controller_Else_008_TITLE' { 'Something in your hand', 'Etwas in der Hand' }
Text 'Tips_Controller_Else_008_1' { '{key_action Xbtn} opens your bag. Choose something there to hold it in your hand.', '{key_action Xbtn} öffnet deine Tasche. Wähl dort etwas, um es in die Hand zu nehmen.' }
Text 'Tips_Else_009_TITLE' { 'Too tired', 'Zu müde' }
Text 'Tips_Else_009_1' { 'Without strength you faint, and wake up late the next morning. Go home in time.', 'Ohne Kraft kippst du um und wachst am nächsten Morgen spät auf. Geh rechtzeitig nach Hause.' }
Text 'Tips_Else_010_TITLE' { 'Music', 'Musik' }
Text 'Tips_Else_010_1' { 'The village loves a concert. Keep the beat, and everybody dances.', 'Das Dorf liebt Konzerte. Halte den Takt, dann tanzen alle.' }

-- On the way into the game, and while places load
Text 'GoIngame_001_TITLE' { 'Welcome back!', 'Willkommen zurück!' }
Text 'GoIngame_001_1' { 'Have a look at the mailbox first. Maybe somebody has written to you.', 'Schau zuerst in den Briefkasten. Vielleicht hat dir jemand geschrieben.' }
Text 'GoIngame_002_TITLE' { 'Good morning!', 'Guten Morgen!' }
Text 'GoIngame_002_1' { 'The forecast is on every morning. If it says rain, the watering can stays at home.', 'Die Vorhersage kommt jeden Morgen. Sagt sie Regen an, bleibt die Gießkanne zu Hause.' }
Text 'GoIngame_003_TITLE' { 'What shall it be today?', 'Was soll es heute sein?' }
Text 'GoIngame_003_1' { 'Nobody hurries you. A day by the river is a good day, too.', 'Niemand drängt dich. Auch ein Tag am Fluss ist ein guter Tag.' }
Text 'GoIngame_004_TITLE' { 'There you are!', 'Da bist du ja!' }
Text 'GoIngame_004_1' { 'The animals have missed you. Some more than others.', 'Die Tiere haben dich vermisst. Manche mehr als andere.' }
Text 'Tips_Load_001_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_001_1' { 'Talk to the same person twice: there is often more to hear.', 'Sprich Leute ruhig zweimal an: Oft gibt es noch mehr zu hören.' }
Text 'Tips_Load_002_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_002_1' { 'Water in the morning, and you have the rest of the day for yourself.', 'Gieß am Morgen, dann gehört dir der Rest des Tages.' }
Text 'Tips_Load_003_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_003_1' { 'Presents please most on a birthday. The calendar knows them all.', 'Am Geburtstag freuen Geschenke am meisten. Der Kalender kennt sie alle.' }
Text 'Tips_Load_004_TITLE' { 'On the way', 'Unterwegs' }
Text 'Tips_Load_004_1' { 'Save one of everything you harvest. Sooner or later somebody will ask for it.', 'Heb von jeder Ernte etwas auf. Früher oder später fragt jemand danach.' }

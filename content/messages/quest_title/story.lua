-- The story's tasks, as the to-do line shows them.
Text 'Que_Ch01_01_TITLE' { 'Pull six turnips', 'Zieh sechs Rüben' }
Text 'Que_Ch01_02_TITLE' { 'Hoe and sow six patches', 'Hacke und säe sechsmal' }
Text 'Que_Ch01_06_TITLE' { 'Fill the can, water six', 'Kanne füllen, sechsmal gießen' }
Text 'Que_Ch01_03_TITLE' { 'Ship five turnips', 'Verschick fünf Rüben' }
Text 'Que_Ch01_04_TITLE' { 'Run to the square', 'Lauf zum Dorfplatz' }
Text 'Que_Ch01_05_TITLE' { 'Go home', 'Geh nach Hause' }
Text 'Que_Ch01_07_TITLE' { 'Go to bed', 'Geh ins Bett' }
Text 'Que_Ch02_01_TITLE' { 'Fell three trees', 'Fälle drei Bäume' }
Text 'Que_Ch02_05_TITLE' { 'Have a word with Toni', 'Stell Toni zur Rede' }
Text 'Que_Ch02_02_TITLE' { 'Ask eight people about stars', 'Frag acht Leute nach Sternen' }
Text 'Que_Ch02_07_TITLE' { 'Tell Toni: no stars', 'Sag Toni: keine Sterne' }
Text 'Que_Ch02_06_TITLE' { 'Call on Gregor', 'Schau bei Gregor vorbei' }
Text 'Que_Ch02_03_TITLE' { 'Ten logs for Gregor', 'Zehn Scheite für Gregor' }
Text 'Que_Ch02_04_TITLE' { 'Visit the Inkwell', 'Besuche das Tintenfass' }

Text 'CHAPTER_TITLE_1' { 'One Coin, Some Conditions', 'Eine Münze, kleine Auflagen' }
Text 'CHAPTER_TITLE_2' { 'The Last Line', 'Die letzte Zeile' }
Text 'CHAPTER_TITLE_3' { 'The Hen Who Would Not Get Up', 'Die Henne, die nicht aufstand' }
Text 'CHAPTER_TITLE_4' { 'Soup Since Before You Were Born', 'Die Suppe ist älter als du' }
Text 'CHAPTER_TITLE_5' { 'Lukewarm', 'Lauwarm' }
Text 'CHAPTER_TITLE_6' { 'A Light on the Jetty', 'Ein Licht auf dem Steg' }
Text 'CHAPTER_TITLE_7' { 'Bananas in Winter', 'Bananen im Winter' }
Text 'CHAPTER_TITLE_8' { 'Himself', 'Der Alte im Berg' }
Text 'CHAPTER_TITLE_9' { 'The Seventh', 'Der Siebte' }
Text 'CHAPTER_TITLE_10' { 'Paid in Full', 'Restlos beglichen' }

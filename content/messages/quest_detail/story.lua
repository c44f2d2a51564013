Text 'Que_Ch01_01_DESC' { 'Six turnips have sown themselves in your field, just inside the gate.',
	'Auf deinem Feld gleich hinter dem Tor haben sich sechs Rüben selbst gesät.' }
Text 'Que_Ch01_02_DESC' { 'The field looks burgled. Loosen six patches with the hoe, and sow turnip seed in them.',
	'Das Feld sieht geplündert aus. Lockere sechs Stellen mit der Hacke und säe Rüben hinein.' }
Text 'Que_Ch01_06_DESC' { 'The can is filled at the well beside your house. Then water what you have sown.',
	'Die Kanne füllst du am Brunnen neben dem Haus. Dann gieß, was du gesät hast.' }
Text 'Que_Ch01_03_DESC' { 'Put five turnips in the shipping box by the gate. Keep one, for manners.',
	'Leg fünf Rüben in die Versandkiste am Tor. Eine behältst du, für den Anstand.' }
Text 'Que_Ch01_04_DESC' { 'The deed needs the mayor’s stamp. Follow the road east, over the bridge.',
	'Die Urkunde braucht den Stempel der Bürgermeisterin. Folge der Straße nach Osten, über die Brücke.' }
Text 'Que_Ch01_05_DESC' { 'The speech is over, and so is the day. Your farm lies at the west end of the road.',
	'Die Rede ist vorbei, der Tag auch. Dein Hof liegt am Westende der Straße.' }
Text 'Que_Ch01_07_DESC' { 'Your bed is in the house. The shipping box pays overnight.',
	'Dein Bett steht im Haus. Die Versandkiste zahlt über Nacht.' }
Text 'Que_Ch02_01_DESC' { 'Mr Eventide needs a desk. Fell three of the trees north of your house.',
	'Herr Eventide braucht einen Schreibtisch. Fälle drei der Bäume nördlich vom Haus.' }
Text 'Que_Ch02_05_DESC' { 'Whose thumb was on the last line? Toni is at your gate at ten, by the Furlong Plots at two.',
	'Wessen Daumen lag da auf der Zeile? Toni ist um zehn an deinem Tor, um zwei an den Langäckern.' }
Text 'Que_Ch02_02_DESC' { 'Somebody must have seen seven stars. Ask eight villagers, then tell Toni.',
	'Irgendwer muss sieben Sterne gesehen haben. Frag acht Leute und berichte dann Toni.' }
Text 'Que_Ch02_07_DESC' { 'Eight people, and not one star. Toni is at your gate at ten, by the Furlong Plots at two.',
	'Acht Leute und kein einziger Stern. Toni ist um zehn an deinem Tor, um zwei an den Langäckern.' }
Text 'Que_Ch02_06_DESC' { 'Mr Eventide has been to the builder’s, between the bridge and the square.',
	'Herr Eventide war in Gregors Werkstatt, zwischen Brücke und Dorfplatz.' }
Text 'Que_Ch02_03_DESC' { 'The rope bridge to the Inkwell has no planks. Bring Gregor ten logs.',
	'Der Seilbrücke zum Tintenfass fehlen die Bretter. Bring Gregor zehn Holzscheite.' }
Text 'Que_Ch02_04_DESC' { 'The Night Office has moved in. Climb Hill Road, and cross the rope bridge to the west.',
	'Das Nachtamt ist eingezogen. Geh den Bergweg hoch und nach Westen über die Seilbrücke.' }

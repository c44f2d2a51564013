-- Hedda says it in wood.
local play, set, courtship = require 'Play', require 'Set', require 'Courtship'
local You, Hedda = play.Cast('You', 'Hedda')

local function TheGate()
	set.Up(You, Hedda, { 40.1, 0.4, music = 'BGM_013' })
	Hedda { 'Your gate. Listen.', 'Dein Tor. Hör mal.' }
	play.Pause(1.5)
	You.Feels 'QUESTION'
	play.Tell { 'You hear nothing at all.', 'Du hörst überhaupt nichts.' }
	Hedda.Proud { 'Exactly. New pin, new hinge. Two centimetres up. Did it at five.',
		'Eben. Neuer Bolzen, neues Band. Zwei Zentimeter höher. Um fünf gemacht.', does = 'NodOne' }
	if Hedda.Asks(
			{ 'Could hear it from the bridge. Every time you came home.',
				'Hab’s bis zur Brücke gehört. Jedes Mal, wenn du heimkamst.' },
			{ 'What do I owe you?', 'Was schulde ich dir?' },
			{ 'You listen for that?', 'Darauf hörst du?' }) == 1 then
		Hedda { 'Nothing. Wasn’t ordered. Can’t bill it.',
			'Nichts. War nicht bestellt. Kann ich nicht abrechnen.', does = 'Denial' }
	else
		courtship.Pleases()
		Hedda.Shy { 'Professionally.', 'Beruflich.', feels = 'SWEAT' }
	end
	set.Closer(You, Hedda)
	Hedda.Serious { 'Hm. Now I won’t know when you’re back.',
		'Hm. Jetzt weiß ich nicht mehr, wann du zurück bist.', does = 'Think' }
	Hedda.Shy { 'You’ll have to come by and say.', 'Musst du wohl vorbeikommen und Bescheid sagen.' }
end

local function UselessBirds()
	set.Up(You, Hedda, { 20.5, 0.6, prop = 'Birds', behind = 0.4, pitch = 22 })
	Hedda.Surprise { 'Offcuts. Don’t look.', 'Verschnitt. Nicht hinsehen.', feels = 'SWEAT' }
	You.Faces 'north'
	play.Tell { 'Five wooden birds. One has its head on one side, and you almost lower your voice.',
		'Fünf Vögel aus Holz. Einer legt den Kopf schief, und du sprichst beinahe leiser.' }
	You.Faces(Hedda)
	Hedda.Sad { 'Don’t hold a door. Don’t hang a coat. Not a right angle in them.',
		'Halten keine Tür. Tragen keinen Mantel. Kein rechter Winkel dran.', does = 'Denial' }
	Hedda { 'Mum had a wren at the window. Never measured it. Hands remember, though.',
		'Mama hatte einen Zaunkönig am Fenster. Nie vermessen. Die Hände wissen’s trotzdem.' }
	set.Closer(You, Hedda)
	if Hedda.Asks({ 'Forty hours. What are they for?', 'Vierzig Stunden. Wozu sind die gut?' },
			{ 'For being lovely.', 'Zum Schönsein.' },
			{ 'What’s a wren for?', 'Wozu ist ein Zaunkönig gut?' }) == 1 then
		Hedda.Shy { 'That’s a use? Huh. Then they work.', 'Das zählt als Zweck? Hm. Dann funktionieren sie.' }
	else
		courtship.Pleases()
		Hedda.Smile { '…Good point. Well joined.', '… Gutes Argument. Sauber gefügt.', does = 'NodOne' }
	end
	Hedda.Smile { 'Putting them in the window. Front row.', 'Die kommen ins Fenster. Erste Reihe.' }
end

local function TheBench()
	set.Up(You, Hedda, { 28.8, 17, prop = 'Bench', hour = 18 })
	Hedda { 'Bench. Noticed anything?', 'Bank. Fällt dir was auf?' }
	You.Feels 'QUESTION'
	Hedda.Proud { 'Left seat, my legs. Right seat, yours. Took you by eye. Months ago.',
		'Links meine Beinlänge. Rechts deine. Hab dich nach Augenmaß genommen. Vor Monaten.' }
	Hedda { 'Standard for two is one metre eighty. This is one fifty.',
		'Norm für zwei ist eins achtzig. Die hier hat eins fünfzig.', does = 'Think' }
	set.Closer(You, Hedda)
	Hedda.Serious { 'Never cut anything short in my life.', 'Hab im Leben nichts zu kurz gesägt.' }
	Hedda.Shy { 'Didn’t this time, either.', 'Diesmal auch nicht.', does = 'Shy' }
end

local function FourHands()
	set.Up(You, Hedda, { 28.8, 17, prop = 'Bench', hour = 17 })
	Hedda.Holds 'Box'
	Hedda { 'Made a box. Open it.', 'Hab eine Schachtel gebaut. Mach auf.' }
	Hedda.Does 'GiveItem'
	You.Holds 'Box'
	play.Tell { 'It has a catch on every side. Whichever two you press, the other two hold.',
		'Sie hat an jeder Seite einen Riegel. Welche zwei du auch drückst, die anderen halten.' }
	Hedda { 'Can’t do it either. Tried all winter. Takes four hands.',
		'Ich krieg sie auch nicht auf. Den ganzen Winter probiert. Braucht vier Hände.' }
	set.Closer(You, Hedda)
	You.Holds 'WoodenRing'
	play.Tell { 'She puts hers over yours. The lid sighs. Inside lies a ring of pearwood, without a join.',
		'Sie legt ihre über deine. Der Deckel seufzt. Drinnen liegt ein Ring aus Birnbaum, ohne Fuge.' }
	Hedda.Shy { 'Most things I want to make from now on are like that.',
		'Das meiste, was ich ab jetzt bauen will, ist so.' }
end

function main()
	courtship.Play(You, Hedda, {
		TheGate, UselessBirds, TheBench, FourHands,
		goOut = {
			question = { 'You and me. Going out. Fits?', 'Du und ich. Zusammen. Passt?', face = 'Shy' },
			yes = { 'To the millimetre.', 'Auf den Millimeter.' },
			no = { 'Let’s stay friends.', 'Lass uns Freunde bleiben.' },
			glad = { 'Good. That’s… good. No number for it.',
				'Gut. Das ist … gut. Hab keine Zahl dafür.', face = 'Smile' },
			patient = { 'Fine. Wood needs seasoning. I’ll check on Sundays.',
				'Gut. Holz muss lagern. Ich seh sonntags nach.' },
			friends = { 'You’re joined elsewhere. Good joint, too. Sit anyway. Friends fit as well.',
				'Du bist woanders verleimt. Gute Fuge. Setz dich trotzdem. Freunde passen auch drauf.', face = 'Smile' },
		},
		marry = {
			question = { 'Marry me. Measured twice.', 'Heirate mich. Zweimal nachgemessen.', face = 'Serious' },
			yes = { 'Yes. Cut.', 'Ja. Säg los.' },
			no = { 'Not yet, Hedda.', 'Noch nicht, Hedda.' },
			glad = { 'Found the place for the plank, by the way. Shelf. Your house. Ours.',
				'Weiß jetzt übrigens, wo das Brett hinkommt. Regal. Dein Haus. Unseres.', face = 'Smile', does = 'Happy' },
			patient = { 'Measure a third time. I respect that.', 'Miss ein drittes Mal. Respekt.' },
		},
	})
end

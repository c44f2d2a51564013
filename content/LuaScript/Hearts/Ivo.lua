-- Ivo is fluent with anything that has more legs than he has.
local play, set, courtship = require 'Play', require 'Set', require 'Courtship'
local You, Ivo = play.Cast('You', 'Ivo')

local function ByWayOfACow()
	set.Up(You, Ivo, { -11, 28, music = 'BGM_013', distance = 8, more = function()
		You.Stands(-9.6, 28.2, 'southeast')
		Ivo.Stands(-12.6, 28.2, 'southwest')
		play.Extra('Cow_01').Stands(-11.1, 27.6, 'south')
	end })
	Ivo.Shy { 'I wanted to, um. If you’ve got a. One moment.',
		'Ich wollte, ähm. Falls du kurz. Moment.', feels = 'SWEAT' }
	Ivo.Faces(You)
	Ivo.Smile { 'Clover, may I present {p_name}, who has taken a ruin of a farm and is being very brave about it.',
		'Klara, darf ich vorstellen: {p_name}. Hat eine Ruine von Hof übernommen und trägt es mit großer Fassung.', does = 'TalkA' }
	Ivo.Smile { 'I have often thought, Clover, that one can tell a kind person by how they shut a gate.',
		'Ich denke oft, Klara, einen guten Menschen erkennt man daran, wie er ein Gatter schließt.' }
	You.Faces(Ivo)
	if play.Ask({ 'The cow looks at you. It seems to be your turn.', 'Die Kuh sieht dich an. Du bist offenbar dran.' },
			{ 'Clover, thank him for me.', 'Klara, dank ihm von mir.' },
			{ 'Clover, is he always like this?', 'Klara, ist er immer so?' }) == 1 then
		courtship.Pleases()
		Ivo.Surprise { 'Clover! Nobody has ever answered through the proper channels before!',
			'Klara! Noch nie hat jemand den Dienstweg eingehalten!', feels = 'SURPRISE' }
	else
		Ivo.Shy { 'Tell the truth, Clover. Only when it matters.', 'Sag die Wahrheit, Klara. Nur wenn es wichtig ist.' }
	end
	set.Closer(You, Ivo)
	Ivo.Shy { 'That was a nice, um. She’s free most afternoons.',
		'Das war ein schönes, ähm. Sie hat nachmittags meistens Zeit.' }
end

local function TheLamb()
	local lamb = play.Extra 'Lam_01'
	set.Up(You, Ivo, { -11, 28, hour = 22, pitch = 20, more = function()
		lamb.Stands(-11, 28.3, 'southeast')
		lamb.KeepsOn 'CattleSleep'
	end })
	Ivo.Serious { 'She’s chilled through. Hold her against you, head up. Rub along the ribs. Firmer. Good.',
		'Sie ist ganz ausgekühlt. Nimm sie an dich, Kopf hoch. An den Rippen reiben. Fester. Gut.' }
	You.Does 'Touch'
	Ivo.Serious { 'A spoonful every quarter of an hour. If she stands by morning, she’ll do.',
		'Jede Viertelstunde einen Löffel. Wenn sie bis zum Morgen steht, schafft sie es.' }
	play.Stage(function() end, 1.5)
	Ivo.Sad { 'I lost my first one, at nine. Everybody said such sensible things. I rather went off talking.',
		'Mein erstes hab ich mit neun verloren. Alle sagten so vernünftige Sachen. Da ist mir das Reden vergangen.' }
	play.Tell { 'You say nothing sensible. You pass him the spoon.',
		'Du sagst nichts Vernünftiges. Du reichst ihm den Löffel.' }
	play.Pause(1)
	play.Stage(function()
		play.Hour(5)
		lamb.Vanishes()
		lamb.Stands(-11, 28.5, 'southwest')
	end, 1)
	play.Tell { 'Towards dawn the lamb gets up, back end first, and bites your sleeve.',
		'Gegen Morgen steht das Lamm auf, hinten zuerst, und beißt dich in den Ärmel.' }
	Ivo.Smile { 'There she is! Oh, you splendid, stubborn, beautiful creature!',
		'Da ist sie ja! Oh, du prächtiges, stures, wunderschönes Geschöpf!', does = 'Happy' }
	set.Closer(You, Ivo)
	Ivo.Shy { 'The lamb. That was to the, um. Mainly.', 'Das Lamm. Das galt dem, ähm. Überwiegend.', feels = 'SWEAT' }
end

local function NoCow()
	set.Up(You, Ivo, { -11, 28, hour = 17 })
	You.Feels 'QUESTION'
	play.Tell { 'The paddock is empty. Even the chick has been asked to look the other way.',
		'Die Koppel ist leer. Sogar das Küken wurde gebeten, wegzusehen.' }
	Ivo.Serious { 'I gave Clover the afternoon, um. Off. This has to be done by hand.',
		'Ich hab Klara frei, ähm. Gegeben. Das muss ich selbst machen.', does = 'Guts' }
	set.Closer(You, Ivo)
	play.Pause(2)
	Ivo { 'When you come down the lane, I feel the way a barn sounds when everybody is in for the night.',
		'Wenn du den Weg herunterkommst, ist mir so, wie ein Stall klingt, wenn abends alle drin sind.' }
	Ivo.Surprise { 'That had a comma in it.', 'Da waren Kommas drin.', feels = 'SURPRISE' }
end

local function TheNotes()
	set.Up(You, Ivo, { -11, 28, animal = 'Cow_01', behind = 2.2, hour = 17 })
	Ivo { 'I’ve written it down, so there won’t be any, um. Four pages. I put them somewhere safe.',
		'Ich hab’s aufgeschrieben, damit kein, ähm. Vier Seiten. Ich hab sie sicher verstaut.', does = 'Think' }
	play.Tell { 'On top of his head, the last corner of a page is going into the chick.',
		'Oben auf seinem Kopf verschwindet gerade die letzte Ecke im Küken.' }
	Ivo.Surprise { 'Button! That was the part about the evenings!',
		'Knopf! Das war die Stelle mit den Abenden!', does = 'Surprise', feels = 'SWEAT' }
	Ivo.Faces(You)
	Ivo.Sad { 'Clover, would you… No. No, stay as you are.', 'Klara, würdest du … Nein. Nein, lass nur.' }
	set.Closer(You, Ivo)
	Ivo { 'It said that I have always been homesick among people. And that with you I am not.',
		'Da stand, dass ich unter Menschen immer Heimweh hatte. Und bei dir nicht.' }
	Ivo.Smile { 'The rest was examples.', 'Der Rest waren Beispiele.' }
end

function main()
	courtship.Play(You, Ivo, {
		ByWayOfACow, TheLamb, NoCow, TheNotes,
		goOut = {
			question = { 'Will you go out with me? That’s, um. That’s two.',
				'Willst du mit mir gehen? Das sind, ähm. Schon zwei Sätze.', face = 'Shy' },
			yes = { 'I will.', 'Ja, das will ich.' },
			no = { 'Let’s stay friends.', 'Lass uns Freunde bleiben.' },
			glad = { 'Oh, um! Um! I must go and tell the cow.',
				'Oh, ähm! Ähm! Das muss ich der Kuh erzählen.', face = 'Smile', does = 'Happy' },
			patient = { 'One mustn’t rush a shy, um. I’ll just be by the fence. Sundays.',
				'Man darf Scheue nicht, ähm. Ich steh einfach am Zaun. Sonntags.' },
			friends = { 'You have somebody, I know. I only wanted to have said one. To a friend.',
				'Du hast jemanden, ich weiß. Ich wollte nur einmal einen gesagt haben. Unter Freunden.', face = 'Smile' },
		},
		marry = {
			question = { '{p_name}, will you marry me?', '{p_name}, willst du mich heiraten?', face = 'Serious' },
			yes = { 'Yes. Tell Clover.', 'Ja. Sag’s Klara.' },
			no = { 'Not yet, Ivo.', 'Noch nicht, Ivo.' },
			glad = { 'The ring is, um. Button? Button, stand up, please. There. It’s nice and warm.',
				'Der Ring ist, ähm. Knopf? Knopf, steh bitte auf. Da. Schön warm.', face = 'Smile', does = 'Happy' },
			patient = { 'That’s all right. I know it by heart now. So does Button.',
				'Das macht nichts. Ich kann es jetzt auswendig. Knopf auch, von innen.' },
		},
	})
end

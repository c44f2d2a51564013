-- Toni has carried everybody's letters for years, and never sent one.
local play, set, courtship = require 'Play', require 'Set', require 'Courtship'
local You, Toni = play.Cast('You', 'Toni')

local function TheDen()
	set.Up(You, Toni, { 28.8, 17, prop = 'Den', behind = 1.3, music = 'BGM_013' })
	Toni.Smile { 'Ta-da! Fort Farthing. You were admiral, I was everybody else.',
		'Tadaa! Burg Farthing. Du warst {gender_pl Admiral|Admiralin} und ich alle anderen.', does = 'Happy' }
	You.Faces 'north'
	play.Tell { 'You remember a great hall. It comes up to your chest.',
		'Du erinnerst dich an einen Rittersaal. Er reicht dir bis zur Brust.' }
	You.Faces(Toni)
	Toni { 'It’s shrunk in the rain. We slept in there! With a goose!',
		'Die ist im Regen eingelaufen. Wir haben da drin geschlafen! Mit einer Gans!', does = 'Doubt' }
	if Toni.Asks({ 'Do you still know the password?', 'Weißt du die Parole noch?' },
			{ 'Pickled thunder.', 'Saurer Donner.' },
			{ 'Who mended the roof?', 'Wer hat das Dach geflickt?' }) == 1 then
		courtship.Pleases()
		Toni.Surprise { 'Eighteen years! I should have changed it. Anybody could have got in.',
			'Achtzehn Jahre! Ich hätte sie ändern müssen. Da konnte ja jeder rein.', feels = 'SURPRISE' }
	else
		Toni.Shy { 'Nobody-birds-probably-birds-with-string.',
			'Niemand-Vögel-wahrscheinlich-Vögel-mit-Bindfaden.', feels = 'SWEAT' }
	end
	set.Closer(You, Toni)
	Toni.Shy { 'You said “see you tomorrow”, and then your car left. So I kept it dry.',
		'Du hast „bis morgen“ gesagt, und dann fuhr euer Auto. Also hab ich sie trocken gehalten.' }
	Toni.Smile { 'You’re a bit late. I’ve known worse, in my line.',
		'Du bist ein bisschen spät. Da hab ich beruflich Schlimmeres erlebt.' }
end

local function ThePostcard()
	set.Up(You, Toni, { 20.5, 0.6 })
	Toni.Surprise { 'Hold the satchel, the strap’s going. No, the other way up!',
		'Halt mal die Tasche, der Riemen reißt. Nein, andersrum!', does = 'Surprise' }
	play.Tell { 'One card falls out. It has been handled until it is as soft as a leaf.',
		'Eine Karte fällt heraus. Sie ist vom Anfassen weich wie ein Blatt.' }
	You.Does 'Letter'
	play.Tell { '“Deer Toni. We are home. It is raning. I will rite evry week.” The hand is yours.',
		'„Halo Toni. Wir sind zuhause. Es regnet. Ich schreibe jede Woche.“ Deine Schrift.' }
	Toni.Shy { 'That’s-undeliverable-I’m-still-looking-for-the-addressee.',
		'Die-ist-unzustellbar-ich-suche-noch-den-Empfänger.', feels = 'SWEAT' }
	set.Closer(You, Toni)
	Toni.Sad { 'I met the post every week for the second one. In the end they gave me the job.',
		'Ich hab jede Woche auf die zweite gewartet. Irgendwann haben sie mich eingestellt.' }
	if Toni.Asks({ 'So it did me a good turn, really.', 'Eigentlich hat sie mir also Glück gebracht.' },
			{ 'I’m sorry, Toni.', 'Es tut mir leid, Toni.' },
			{ 'I owe you 900 cards.', 'Ich schulde dir 900 Karten.' }) == 1 then
		Toni.Smile { 'You were seven. And you came in person, which is first class.',
			'Du warst sieben. Und jetzt bist du selbst gekommen, das gilt als Eilpost.' }
	else
		courtship.Pleases()
		Toni.Smile { '936. Not that anybody’s counting. You can say them out loud, it saves stamps.',
			'936. Zählt ja keiner. Du kannst sie mir auch aufsagen, das spart Porto.', feels = 'ENJOY' }
	end
end

local function OneAddress()
	set.Up(You, Toni, { 49, -0.8, hour = 18 })
	Toni { 'Evening round! It’s new. Very demanding.', 'Abendrunde! Die ist neu. Sehr anspruchsvoll.', does = 'Guts' }
	You.Feels 'QUESTION'
	play.Tell { 'The satchel is flat. The list in Toni’s hand has one line on it.',
		'Die Tasche ist platt. Auf der Liste in Tonis Hand steht eine einzige Zeile.' }
	Toni.Shy { 'It starts at your mailbox. Then it goes on to your mailbox. That’s the tricky bit.',
		'Sie beginnt an deinem Briefkasten. Dann geht es weiter zu deinem Briefkasten. Das ist die knifflige Stelle.',
		does = 'Letter' }
	set.Closer(You, Toni)
	Toni.Serious { 'I’m going to say this slowly, so you know it’s true.',
		'Ich sag das jetzt ganz langsam. Damit du weißt, dass es stimmt.' }
	Toni.Shy { 'There. Is. No. Post. I just like ending the day here.',
		'Es. Gibt. Keine. Post. Ich hör nur gern hier mit dem Tag auf.' }
end

local function RegisteredPost()
	set.Up(You, Toni, { -50, 57, hour = 18, pitch = 12, turn = 14 })
	Toni.Holds 'Envelope'
	Toni.Serious { 'Registered item for {p_name}. Are you {p_name}? Can anybody vouch for that?',
		'Ein Einschreiben für {p_name}. Bist du {p_name}? Kann das jemand bezeugen?' }
	Toni { 'I can. Good. It’s small, it’s round, and it’s insured for everything I’ve got.',
		'Ich. Gut. Es ist klein, es ist rund, und es ist mit allem versichert, was ich habe.' }
	Toni.Does 'GiveItem'
	You.Holds 'Ring'
	play.Tell { 'The envelope has eleven stamps and no sender. A ring slides out.',
		'Der Umschlag hat elf Marken und keinen Absender. Ein Ring rutscht heraus.' }
	You.Feels 'SURPRISE'
	set.Closer(You, Toni)
	Toni.Shy { 'It’s the first thing I ever posted. I’ve carried it round the village nine times.',
		'Das Erste, was ich je abgeschickt habe. Ich hab es neunmal ums Dorf getragen.' }
	Toni { 'Read the last line, too. Look: no thumb.', 'Lies auch die letzte Zeile. Schau: kein Daumen drauf.' }
	play.Tell { 'It says: “Please stay.”', 'Da steht: „Bitte bleib.“' }
end

function main()
	courtship.Play(You, Toni, {
		TheDen, ThePostcard, OneAddress, RegisteredPost,
		goOut = {
			question = { 'Will you go out with me? It would mean daily deliveries.',
				'Willst du mit mir gehen? Das hieße tägliche Zustellung.', face = 'Shy' },
			yes = { 'Yes. Twice on Sundays.', 'Ja. Sonntags zweimal.' },
			no = { 'Let’s stay friends.', 'Lass uns Freunde bleiben.' },
			glad = { 'Really? I’m-perfectly-calm-about-this!',
				'Wirklich? Ich-bin-dabei-völlig-ruhig!', face = 'Smile', does = 'Happy' },
			patient = { 'Nobody in. That’s all right. I’ll leave a card and try some Sunday.',
				'Niemand da. Macht nichts. Ich werf einen Zettel ein und versuch’s mal sonntags.', face = 'Smile' },
			friends = { 'I know your heart’s got a forwarding address. You’re still my admiral.',
				'Ich weiß, dein Herz hat einen Nachsendeauftrag. {gender_pl Mein Admiral|Meine Admiralin} bleibst du trotzdem.',
				face = 'Smile' },
		},
		marry = {
			question = { 'Will you marry me? If so, sign here.',
				'Willst du mich heiraten? Dann bitte hier unterschreiben.', face = 'Shy' },
			yes = { 'Give me the pen.', 'Gib mir den Stift.' },
			no = { 'Not yet, Toni.', 'Noch nicht, Toni.' },
			glad = { 'Delivered. Eighteen years in the post, and not a scratch on it.',
				'Zugestellt. Achtzehn Jahre unterwegs, und kein Kratzer dran.', face = 'Smile', does = 'Happy' },
			patient = { 'I’ll hold it at the counter. We keep things for ever, ask anybody.',
				'Dann bleibt es postlagernd. Bei uns liegt alles ewig, frag, wen du willst.' },
		},
	})
end

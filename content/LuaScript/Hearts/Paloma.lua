-- Paloma came home, and is still deciding whether she has.
local play, set, courtship = require 'Play', require 'Set', require 'Courtship'
local You, Paloma = play.Cast('You', 'Paloma')

local function TheFailures()
	set.Up(You, Paloma, { -56, 21.3, prop = 'Glasses', behind = 0.8, music = 'BGM_013' })
	Paloma { 'I’m dusting. This isn’t an exhibition. You may stand there by accident.',
		'Ich staube ab. Das ist keine Ausstellung. Du darfst zufällig da stehen.' }
	You.Faces 'north'
	play.Pause(1.4)
	You.Faces(Paloma)
	Paloma { 'Swan. Became a kettle. That one I sneezed. That one was a love affair, and leaks.',
		'Schwan. Wurde ein Kessel. Bei dem hab ich geniest. Der da war eine Liebschaft und ist undicht.', does = 'TalkB' }
	Paloma { 'The good ones get sold. These are nine years, as far as I have them.',
		'Die guten werden verkauft. Das hier sind neun Jahre, soweit ich sie habe.' }
	if Paloma.Asks({ 'Go on. Say something tactful.', 'Na los. Sag was Taktvolles.' },
			{ 'I like the kettle.', 'Ich mag den Kessel.' },
			{ 'They’re dreadful.', 'Sie sind scheußlich.' }) == 1 then
		Paloma.Shy { 'So do I. It tried so hard to be a swan.',
			'Ich auch. Er hat sich solche Mühe gegeben, ein Schwan zu sein.' }
	else
		courtship.Pleases()
		Paloma.Smile { 'Thank you. Everybody else says “interesting”.',
			'Danke. Alle anderen sagen „interessant“.', feels = 'ENJOY' }
	end
	set.Closer(You, Paloma)
	Paloma { 'I don’t show these to people. So either you aren’t one, or… Hm. The kiln’s calling.',
		'Leuten zeige ich die nicht. Also zählst du nicht zu den Leuten, oder … Hm. Der Ofen ruft.' }
	Paloma.Walks(-61, 21.3)
	play.Pause(1.5)
end

local function TheCase()
	set.Up(You, Paloma, { -77, -0.4, prop = 'Case', behind = 0.2, hour = 17 })
	Paloma { 'Don’t make that face. I’m not going anywhere. I bring it here on Fridays, for the air.',
		'Mach nicht so ein Gesicht. Ich fahre nicht. Ich bring ihn freitags her, an die Luft.' }
	play.Tell { 'The straps have not been undone since she came. A spider has moved in under the handle.',
		'Die Riemen waren nicht offen, seit sie hier ist. Unter dem Griff wohnt eine Spinne.' }
	Paloma.Sad { 'He kept a light on for nine years. Do you know how hard it is to live up to a lamp?',
		'Er hat neun Jahre ein Licht brennen lassen. Weißt du, wie schwer es ist, einer Lampe gerecht zu werden?' }
	Paloma { 'So I watch the bus go without me. Then I’ve stayed on purpose, for another week.',
		'Also sehe ich zu, wie der Bus ohne mich fährt. Dann bin ich mit Absicht geblieben, wieder eine Woche.' }
	set.Closer(You, Paloma)
	if Paloma.Asks({ 'This is where you tell me to unpack.', 'Jetzt sagst du mir gleich, ich soll auspacken.' },
			{ 'I’ll watch it go with you.', 'Ich seh ihm mit dir nach.' },
			{ 'I’ll carry it back.', 'Ich trag ihn dir zurück.' }) == 1 then
		Paloma.Shy { 'It isn’t much of a bus. …It’s a better one with two.',
			'Es ist kein besonderer Bus. … Zu zweit macht er mehr her.' }
	else
		courtship.Pleases()
		Paloma.Shy { 'Nobody’s ever offered to carry it in that direction.',
			'In die Richtung wollte ihn noch nie jemand tragen.' }
	end
	Paloma.Smile { 'I might take out one sock. Don’t get excited.',
		'Vielleicht nehme ich eine Socke raus. Kein Grund zur Aufregung.' }
end

local function TheTicket()
	set.Up(You, Paloma, { -61, 48.8, hour = 18 })
	Paloma { 'Hold this for me. It’s only litter.', 'Halt das mal. Ist nur Abfall.', does = 'GiveItem' }
	You.Does 'Letter'
	play.Tell { '“Dellby to Anywhere. Return half. No date.” It has been folded a great many times.',
		'„Dellby nach Irgendwo. Rückfahrt. Ohne Datum.“ Die Karte wurde sehr oft gefaltet.' }
	Paloma { 'I used to check that I had it, last thing at night. On Tuesday I found it in the wash.',
		'Früher hab ich jeden Abend nachgesehen, ob sie da ist. Dienstag fand ich sie in der Wäsche.' }
	Paloma.Shy { 'I’d been checking something else. Whether your window was lit, if you must know.',
		'Ich hatte nach etwas anderem gesehen. Ob bei dir Licht brennt, wenn du’s wissen musst.' }
	Paloma.Walks(-63, 48.8).Arrives()
	play.Pause(1)
	Paloma.Walks(-61.7, 48.8).Arrives()
	set.Closer(You, Paloma)
	Paloma.Serious { 'That was me leaving. This is me not. It’s very uncomfortable.',
		'Das eben war Gehen. Das hier ist Bleiben. Sehr unbequem.' }
end

local function OneBreath()
	set.Up(You, Paloma, { -56, 21.3, prop = 'Glasses', behind = 0.8, hour = 19 })
	Paloma { 'There’s a trick the old masters did. Two glasses from one breath. It can’t be done.',
		'Die alten Meister hatten einen Kniff. Zwei Gläser aus einem Atemzug. Das geht nicht.' }
	Paloma { 'Those are the first sixty tries. And these…',
		'Das da sind die ersten sechzig Versuche. Und die hier …' }
	Paloma.HandsOver(You, 'TwoGlasses')
	play.Tell { 'Two glasses, thin as frost. Each leans a little, so that they only stand side by side.',
		'Zwei Gläser, dünn wie Reif. Jedes neigt sich ein wenig, sodass sie nur nebeneinander stehen.' }
	You.Feels 'TWINKLE'
	set.Closer(You, Paloma)
	Paloma.Shy { 'They won’t travel. You couldn’t pack them. I made quite sure of that.',
		'Sie vertragen keine Reise. Man kann sie nicht einpacken. Dafür hab ich gesorgt.' }
	Paloma { 'So they need a shelf. For good. With somebody to drink out of the other one.',
		'Also brauchen sie ein Regal. Für immer. Und jemanden, der aus dem anderen trinkt.' }
end

function main()
	courtship.Play(You, Paloma, {
		TheFailures, TheCase, TheTicket, OneBreath,
		goOut = {
			question = { 'Go out with me. Answer quickly, my feet are getting ideas.',
				'Geh mit mir. Antworte schnell, meine Füße kommen auf Gedanken.', face = 'Shy' },
			yes = { 'Yes. Stay.', 'Ja. Bleib.' },
			no = { 'Let’s stay friends.', 'Lass uns Freunde bleiben.' },
			glad = { 'Well. That’s that ruined, then: a perfectly good exit.',
				'Tja. Damit ist er hin, mein schöner Abgang.', face = 'Smile' },
			patient = { 'Glass has to cool slowly too. Keep the ticket. I’ll ask some Sunday.',
				'Glas muss auch langsam abkühlen. Behalt die Karte. Ich frag mal sonntags.' },
			friends = { 'You’re taken; I have eyes. Keep it anyway. A friend is a reason to stay, too.',
				'Du bist vergeben, ich hab ja Augen. Behalt sie trotzdem. Freundschaft ist auch ein Grund zu bleiben.',
				face = 'Smile' },
		},
		marry = {
			question = { 'Marry me. I’ll even wait for the answer.',
				'Heirate mich. Ich warte sogar die Antwort ab.', face = 'Shy' },
			yes = { 'Yes. And thank you.', 'Ja. Und danke.' },
			no = { 'Not yet, Paloma.', 'Noch nicht, Paloma.' },
			glad = { 'You thanked me, and I’m still here. So that’s what comes after.',
				'Du hast dich bedankt, und ich bin noch da. So geht das also weiter.', face = 'Smile', does = 'Shy' },
			patient = { 'I kept somebody waiting for nine years. I’m in no position.',
				'Ich hab mal jemanden neun Jahre warten lassen. Ich darf mich nicht beschweren.' },
		},
	})
end

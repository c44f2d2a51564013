-- The end of the jetty. Toni says something slowly.
local play, beat, people, story, Nightfall =
	require 'Play', require 'Beat', require 'Cast', require 'Story', require 'Nightfall'
local You, Toni = play.Cast('You', 'Toni')

local function Confession()
	Toni { 'Otto showed you. He keeps everything. It’s a horrible habit, keeping things.',
		'Otto hat’s dir gezeigt. Der hebt alles auf. Schreckliche Angewohnheit, Sachen aufheben.' }
	Toni.Faces(You)
	You.Faces(Toni)
	play.Sound 'SE_127'
	local star = play.Prop('Star', -50.3, 61.4, 0, 0.5)
	star.Moves(-50, 61.5, 0.85, 1.5)
	play.Pause(1.6)
	Toni.Shy { 'It’s never needed oil. I buy some anyway, so Dorrit won’t wonder. I’ve got sixty cans.',
		'Sie hat nie Öl gebraucht. Ich kauf trotzdem welches, damit Dorrit nichts merkt. Ich hab sechzig Kannen.' }
	play.Camera.Shows { You, Toni, distance = 4.8, pitch = 6, height = 0.9, seconds = 3 }
	Toni.Sad { 'I sent the advertisement to one address. Yours. And you came, and there were seven to find, and I thought: good. That’s ages.',
		'Die Anzeige ging an eine einzige Adresse. Deine. Und du kamst, und es fehlten sieben, und ich dachte: Gut. Das dauert.' }
	Toni.Sad { 'And you were so quick.', 'Und dann warst du so schnell.', does = 'Sad' }
	play.Pause(1)
end

-- What Toni is afraid of, an answer of the player's own, and what Toni says to that.
local function Fear()
	if story.GoesOutWith 'Toni' then
		return { 'Once it’s paid, nothing keeps you here but me. And I wasn’t sure I’d be enough.',
				'Wenn alles bezahlt ist, hält dich hier nichts mehr außer mir. Und ich wusste nicht, ob das reicht.',
				face = 'Sad' },
			{ 'You’re plenty.', 'Du bist mehr als genug.' },
			{ 'Plenty? That won’t even fit in the satchel.', 'Mehr als genug? Das passt ja gar nicht in die Tasche.', face = 'Shy' }
	end
	return story.GoesOutWithAnother 'Toni'
			and { 'Once it’s paid, you two can go anywhere.',
				'Wenn alles bezahlt ist, könnt ihr zwei überallhin.', face = 'Sad' }
			or { 'Once it’s paid, nothing keeps you here.',
				'Wenn alles bezahlt ist, hält dich hier nichts mehr.', face = 'Sad' },
		{ 'I have turnips in the ground.', 'Ich habe Rüben in der Erde.' },
		{ 'They take three days. But thank you.', 'Die brauchen drei Tage. Aber danke.', face = 'Smile' }
end

local function Answer()
	local fear, own, reply = Fear()
	if Toni.Asks(fear,
			{ 'I said till I come back. I’m back.', 'Bis ich wiederkomme, hab ich gesagt. Da bin ich.' }, own) == 1 then
		Toni.Shy { 'You did say that. You had jam on your chin.', 'Das hast du gesagt. Du hattest Marmelade am Kinn.' }
	else
		Toni(reply)
	end
	Toni.Faces 'south'
	Toni { 'I’ll hand it in. I will. It’s just that I’ve never done the round in the dark.',
		'Ich geb ihn ab. Wirklich. Ich bin die Runde nur noch nie im Dunkeln gegangen.' }
	You.Does 'Think'
	play.Tell { 'Words won’t do it. A lamp might: one that needs filling for years. {color Accent}Paloma{color_end} could make it, with {color Accent}a piece of gold ore{color_end}.',
		'Worte reichen hier nicht. Eine Lampe vielleicht, für viele Jahre. {color Accent}Paloma{color_end} könnte sie machen, aus {color Accent}einem Stück Golderz{color_end}.' }
end

function main()
	if not Nightfall { 'The post ends its round here, after dark.',
			'Hier beendet die Post ihre Runde, wenn es dunkel ist.' } then
		return
	end
	play.StageFromBlack(function()
		people.SendAway()
		Toni.Stands(-50.7, 61.5, 'south')
		You.Stands(-49.6, 57.6, 'south')
		play.Music()
		play.Camera.Shows { at = {-50, 2, 61.2}, distance = 9, pitch = 12 }
	end)
	You.Walks(-49.3, 61.5).Arrives()
	play.Camera.Shows { at = {-50, 1.9, 61.5}, distance = 6, pitch = 8, seconds = 2 }
	play.Pause(1.5)
	play.Music 'tender'
	Confession()
	Answer()
	beat.Curtain()
end

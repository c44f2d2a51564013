-- Trudy bets on everything, so that nothing has to be a wish.
local play, set, courtship = require 'Play', require 'Set', require 'Courtship'
local You, Trudy = play.Cast('You', 'Trudy')

local function AtThePlots(music, hour) set.Up(You, Trudy, { -38, -24, music = music, hour = hour }) end

-- Both run east along the lane; each ends so many metres from where they began.
local function Race(yours, hers)
	Trudy.Runs(-38.7 - hers, -24.5)
	You.Runs(-37.3 - yours, -23.6)
	play.Camera.Shows { at = {-42.5, 2.6, -24}, distance = 5.2, pitch = 14, seconds = 1.2 } -- any farther is inside a house
	Trudy.Arrives()
	You.Arrives()
	You.Faces(Trudy)
	Trudy.Faces(You)
end

local function TheWeedingRace()
	AtThePlots('BGM_013', 8)
	Trudy.Smile { 'One verge each. Roots and all. Loser has to say “I am a lettuce”.',
		'Jeder einen Wegrand. Mit Wurzel. Wer verliert, sagt laut: „Ich bin ein Kopfsalat.“', does = 'Guts' }
	Trudy { 'On three. Three!', 'Auf drei. Drei!' }
	Race(4.4, 4.6)
	Trudy.Proud { 'Sixty-one to fifty-eight. Go on. Say it.',
		'Einundsechzig zu achtundfünfzig. Na los. Sag’s.', does = 'AnaTriumph' }
	if play.Ask({ 'She is out of breath, and trying not to show it.', 'Sie ist außer Atem und will es nicht zeigen.' },
			{ 'I am a lettuce.', 'Ich bin ein Kopfsalat.' },
			{ 'Best of three?', 'Revanche?' }) == 1 then
		Trudy.Smile { 'With dignity, too! Nobody’s ever paid up before.',
			'Und auch noch mit Würde! Sonst zahlt nie einer.', feels = 'ENJOY' }
	else
		Trudy.Surprise { 'You want to go again? Nobody ever wants to go again.',
			'Du willst noch mal? Nie will einer noch mal.', feels = 'SURPRISE' }
	end
	set.Closer(You, Trudy)
	Trudy.Smile { 'Three weeds. That’s the closest anybody’s come. I had to actually try. It was lovely.',
		'Drei Halme. So knapp war’s noch nie. Ich musste mich richtig anstrengen. Herrlich.' }
end

local function Losing()
	AtThePlots(nil, 17)
	Trudy { 'Rematch. Same stakes. Three.', 'Revanche. Gleicher Einsatz. Drei.' }
	Race(6, 3.2)
	play.Tell { 'You win by half a verge. She has been pulling the same dandelion for a minute.',
		'Du gewinnst um einen halben Wegrand. Sie zieht seit einer Minute am selben Löwenzahn.' }
	Trudy.Sad { 'I am a lettuce.', 'Ich bin ein Kopfsalat.' }
	Trudy.Sad { 'Grandad gave me the shed key today. Didn’t even make up a saying. Just gave it me.',
		'Opa hat mir heute den Schuppenschlüssel gegeben. Ohne Bauernregel. Einfach so.' }
	set.Closer(You, Trudy)
	if Trudy.Asks(
			{ 'Six generations of straight rows. What if I’m the one who bends them?',
				'Sechs Generationen gerade Reihen. Was, wenn sie bei mir krumm werden?', face = 'Sad' },
			{ 'I’d bet on you.', 'Ich würde auf dich wetten.' },
			{ 'Mine are bent. They grow.', 'Meine sind krumm. Wächst trotzdem.' }) == 1 then
		courtship.Pleases()
		Trudy.Shy { 'At those odds? You’re a fool. How much?', 'Bei der Quote? Du spinnst. Wie viel?' }
	else
		Trudy.Smile { 'They’re a disgrace. And they do, don’t they? It’s infuriating.',
			'Eine Schande sind die. Und es wächst wirklich, was? Zum Verrücktwerden.' }
	end
	Trudy.Smile { 'Right. Don’t tell anybody what’s under the hat.',
		'Gut. Erzähl keinem, wie’s unterm Hut aussieht.', does = 'NodOne' }
end

local function LettingYouWin()
	AtThePlots(nil, 17)
	Trudy.Serious { 'Decider. If I win, I get a turnip. If you win, I have to tell you something embarrassing.',
		'Entscheidung. Gewinn ich, krieg ich eine Rübe. Gewinnst du, muss ich dir was Peinliches sagen.' }
	Race(3.6, 3.4)
	play.Tell { 'She stops one weed short of the end, and glares at it. You are still a long way off.',
		'Sie hält einen Halm vor dem Ziel an und starrt ihn böse an. Du bist noch weit weg.' }
	Trudy.Serious { 'Oh no. It’s too strong for me. Will you HURRY UP.',
		'Oh nein. Er ist zu stark für mich. Jetzt MACH schon.', feels = 'ANGER' }
	You.Walks(-43.5, -23.6).Arrives()
	set.Closer(You, Trudy)
	Trudy.Serious { 'There. Beaten fair and square. I hated every second.',
		'So. Ehrlich geschlagen. Ich hab jede Sekunde gehasst.' }
	Trudy.Shy { 'I like you better than winning. That’s it. That’s the embarrassing thing.',
		'Ich mag dich lieber als Gewinnen. Das war’s. Das ist das Peinliche.', does = 'Shy' }
end

local function FiftyYears()
	AtThePlots(nil, 17)
	Trudy.Serious { 'I’ve got a big one. I’ve been working out the odds since harvest.',
		'Ich hab eine große Wette. An der Quote rechne ich seit der Ernte.' }
	Trudy { 'I bet you can’t put up with me for fifty years. Mornings included.',
		'Wetten, du hältst es keine fünfzig Jahre mit mir aus? Morgens eingerechnet.', does = 'Guts' }
	Trudy { 'Here’s my stake. It was Gran’s. She won it off Grandad.',
		'Hier ist mein Einsatz. Der war von Oma. Sie hat ihn Opa abgewonnen.', does = 'GiveItem' }
	You.Holds 'Ring'
	play.Tell { 'The ring is warm. She must have been holding it all day.',
		'Der Ring ist warm. Sie muss ihn den ganzen Tag in der Faust gehabt haben.' }
	set.Closer(You, Trudy)
	Trudy.Shy { 'I’ve never wanted to lose anything so much in my life.',
		'Ich wollte im Leben noch nie so gern verlieren.' }
end

function main()
	courtship.Play(You, Trudy, {
		TheWeedingRace, Losing, LettingYouWin, FiftyYears,
		goOut = {
			question = { 'Bet you won’t go out with me.', 'Wetten, du willst nicht mit mir gehen?', face = 'Shy' },
			yes = { 'You lose.', 'Verloren.' },
			no = { 'Let’s stay friends.', 'Lass uns Freunde bleiben.' },
			glad = { 'Lost again! Ha! What a run I’m having!',
				'Schon wieder verloren! Ha! Was für eine Strähne!', face = 'Smile', does = 'AnaTriumph' },
			patient = { 'So I win. Rotten feeling. Double or nothing, some Sunday.',
				'Also gewonnen. Scheußliches Gefühl. Sonntags doppelt oder nichts.', face = 'Sad' },
			friends = { 'And somebody got there first, I know. Fair race. You’re still my favourite opponent.',
				'Und jemand war schneller, ich weiß. Faires Rennen. Gegen dich tret ich trotzdem am liebsten an.', face = 'Smile' },
		},
		marry = {
			question = { 'Fifty years, married. Are you on?',
				'Fünfzig Jahre, verheiratet. Schlägst du ein?', face = 'Shy' },
			yes = { 'Make it sixty.', 'Sagen wir sechzig.' },
			no = { 'Not yet, Trudy.', 'Noch nicht, Trudy.' },
			glad = { 'Done! No backing out! Come under the hat, people are looking.',
				'Topp! Gekniffen wird nicht! Komm unter den Hut, die Leute gucken.', face = 'Smile', does = 'Happy' },
			patient = { 'Studying the form. Sensible. The book stays open.',
				'Erst die Form studieren. Vernünftig. Die Wette bleibt offen.' },
		},
	})
end

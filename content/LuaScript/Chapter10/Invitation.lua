-- Everybody is asked to come, and everybody will.
local play, chat = require 'Play', require 'Chat'

local answers = {
	Toni = { 'By hand? No stamp? It’s highly irregular and I’m keeping it for ever.',
		'Persönlich? Ohne Marke? Das ist völlig unzulässig, und ich heb es für immer auf.', face = 'Smile' },
	Caspar = { 'Everybody? At once? I’ll have to break it to the leeks.',
		'Alle? Auf einmal? Das muss ich dem Lauch schonend beibringen.', face = 'Surprise' },
	Hedda = {
		{ 'How high?', 'Wie hoch?' },
		{ 'I’ll check the ladder.', 'Ich seh mir die Leiter an.', does = 'NodOne' },
	},
	Ivo = { 'Yes. I mean, um. Yes. That was the whole sentence.',
		'Ja. Ich meine, äh. Ja. Das war schon der ganze Satz.', face = 'Shy' },
	Trudy = { 'Bet you Gran cries first. No, Grandad. No: me. Don’t take that bet.',
		'Wetten, Oma heult zuerst? Nein, Opa. Nein: ich. Nimm die Wette nicht an.' },
	Nils = { 'Stars hung by hand! And when I tell it, nobody will believe a word.',
		'Sterne, von Hand aufgehängt! Und wenn ich das erzähle, glaubt mir keiner ein Wort.', face = 'Amazed' },
	Paloma = { 'I’ll come. I may even stay to the end.',
		'Ich komme. Vielleicht bleibe ich sogar bis zum Schluss.', face = 'Smile' },
	Pell = {
		{ 'The stars. Yes. I shall attend, naturally.',
			'Die Sterne. Ja. Ich werde selbstverständlich erscheinen.', face = 'Sad' },
		{ 'Nobody need second that.', 'Das muss niemand unterstützen.', feels = 'SILENCE' },
	},
	Midge = { 'It’s after my bedtime. As inspector I’ve overruled it.',
		'Da muss ich längst im Bett sein. Als Prüferin hab ich das aufgehoben.', face = 'Proud' },
	Osbert = { '“What goes up…” No. I haven’t one for this. Fancy that.',
		'„Was hochkommt …“ Nein. Dafür hab ich keine. Sieh mal an.', face = 'Amazed' },
	Maud = { 'IS IT A SECRET, DEAR? I WON’T TELL A SOUL.',
		'IST ES GEHEIM, KINDCHEN? VON MIR ERFÄHRT ES KEINER.', face = 'Smile' },
	Gregor = { 'Is it a Thursday? …I’ll come anyway.', 'Ist das ein Donnerstag? … Ich komm trotzdem.' },
	Dorrit = { 'Seven borrowed, seven back, nothing over. I’ve never seen a sum come out like that.',
		'Sieben geliehen, sieben zurück, Rest null. So glatt ist mir noch nie was aufgegangen.', face = 'Smile' },
	Ulf = { 'At night? Good. Can I bring a friend? He’ll be there anyway.',
		'Nachts? Schön. Darf ich einen Freund mitbringen? Er ist sowieso da.', face = 'Smile' },
	Felix = { 'SKY TO REOPEN. I shall need the big letters.',
		'HIMMEL VOR WIEDERERÖFFNUNG. Ich brauche die großen Lettern.', face = 'Amazed' },
	Rosalba = { 'Twenty-four mouths. And a ladle, you say? About time somebody thought of the soup.',
		'Vierundzwanzig Münder. Und eine Kelle, sagst du? Endlich denkt mal einer an die Suppe.' },
	Bruna = { 'Rounded up the whole village on your own. I’ve had collies do worse.',
		'Das ganze Dorf allein zusammengetrieben. Ich hatte Collies, die waren schlechter.', face = 'Proud' },
	Eskil = { { 'Mm.', 'Mm.' }, { '…Gladly.', '… Gern.', face = 'Smile' } },
	Winnie = { 'I’ve known for days, dear, but do ask. Being asked is wonderful for the skin.',
		'Ich weiß es seit Tagen, Liebes, aber frag ruhig. Gefragtwerden ist herrlich für die Haut.', face = 'Smile' },
	Eventide = { 'For me? I regret… no. How odd. I accept.',
		'Für mich? Ich bedaure … nein. Wie sonderbar. Ich sage zu.', face = 'Shy' },
	Tick = { 'Yes! Whatever it is! Yes!', 'Ja! Was es auch ist! Ja!', face = 'Smile', feels = 'HAPPY' },
	Cross = { '…No objection. Don’t make a thing of it.',
		'… Kein Einspruch. Mach kein Aufhebens davon.', face = 'Shy' },
	Blot = { 'Mmf. Lovely. Got another?', 'Mmpf. Köstlich. Hast du noch eine?', feels = 'HUNGER' },
}

function main()
	local guest, You = play.CastTarget()
	chat.Greet(guest, You)
	play.Tell { 'You hand over an invitation to Ladle Night.', 'Du überreichst eine Einladung zur Kellennacht.' }
	chat.Say(guest, answers[guest.person.name])
	play.Curtain()
	GameInfo.AfterDailyTalk(Target)
end

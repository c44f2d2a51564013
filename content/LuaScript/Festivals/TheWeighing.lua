-- Autumn: a fair at which everything is weighed, the mayor against the largest pumpkin.
local play, festival = require 'Play', require 'Festival'
local You, Pell, Dorrit, Midge, Osbert, Trudy, Toni =
	play.Cast('You', 'Pell', 'Dorrit', 'Midge', 'Osbert', 'Trudy', 'Toni')

local function Stage()
	You.Stands(-43, -1, 'north')
	Trudy.Stands(-47.7, -3.3, 'southwest')
	play.Camera.Shows { at = {-44, 3.4, -5}, distance = 17, pitch = 22 }
end

local function Opening()
	play.Camera.Shows { at = {-43.7, 3.2, -5.6}, distance = 9, pitch = 14, seconds = 2.6 }
	You.Walks(-42.15, -3.9).Arrives()
	You.Faces(Pell)
	play.Camera.Arrives()
	Pell { 'The charter is clear. If the pumpkin outweighs the mayor, the pumpkin is mayor.',
		'Die Satzung ist eindeutig. Ist der Kürbis schwerer als die Bürgermeisterin, regiert der Kürbis.', does = 'TalkC' }
	Osbert.Faces 'south'
	Osbert.Proud { 'Happened in my father’s day. Quietest year we ever had.',
		'Kam zu Vaters Zeiten mal vor. Das ruhigste Jahr, das wir je hatten.' }
	Dorrit.Faces(Pell)
	Dorrit { 'Pumpkin, seventy-one. Mayor, fifty-eight… and the chain, thirteen…',
		'Kürbis einundsiebzig. Frau Pell achtundfünfzig … und die Kette dreizehn …', does = 'Pad' }
	Dorrit.Faces 'south'
	Dorrit.Surprise { 'It’s a tie.', 'Gleichstand.' }
	Pell.Feels 'SWEAT'
	Trudy.Does 'Guts'
	play.Pause(1)
	Toni.Smile { 'Post for the mayor! Only a postcard.',
		'Post für Frau Pell! Nur eine Ansichtskarte.', does = 'GiveItem' }
	Pell.Does 'ReceiveItem'
	play.Sound 'STAMP'
	play.Camera.Shakes()
	play.Pause(1)
	Pell.Proud { 'Re-elected by four grams. I thank my opponent, who will be served at noon.',
		'Mit vier Gramm Mehrheit wiedergewählt. Ich danke meinem Gegner. Er wird mittags serviert.', does = 'Triumph' }
	play.Camera.Shows { at = {-43.7, 3.2, -5}, distance = 13, pitch = 18, seconds = 1.5 }
	play.Sound 'SE_065'
	for _, guest in ipairs { You, Dorrit, Midge, Osbert, Toni } do guest.Does 'Clap' end
	play.Pause(2)
end

local guests = {
	Pell = { 'I must stay in the pan until six, in case of a recount.',
		'Ich muss bis sechs in der Schale bleiben. Es könnte nachgezählt werden.' },
	Dorrit = { 'Stand still. Boots, mud, one turnip you’d forgotten about… you’re doing nicely.',
		'Halt still. Stiefel, Lehm, eine vergessene Rübe … du machst dich gut.' },
	Midge = { 'I’d have given the pumpkin a chance. It had no record.',
		'Ich hätte dem Kürbis eine Chance gegeben. Er war unbelastet.' },
	Osbert = { '“Weigh it twice, it’s twice as nice.” Doesn’t work. I’ve tried.',
		'„Zweimal gewogen ist halb gelogen.“ Stimmt sogar. Ich hab’s probiert.' },
	Trudy = { 'I had ten on the pumpkin. I grew the pumpkin. Next year I’m hiding the post.',
		'Ich hatte zehn auf den Kürbis gesetzt. Auf meinen Kürbis. Nächstes Jahr versteck ich die Post.', face = 'Sad' },
	Maud = { 'SHE HAD THREE BREAKFASTS, DEAR. THAT’S POLITICS.',
		'SIE HAT DREIMAL GEFRÜHSTÜCKT, KINDCHEN. DAS IST POLITIK.' },
	Felix = { 'MAYOR SQUASHES SQUASH. I’ve had it set since spring.',
		'KÜRBIS ZU LEICHT FÜRS AMT. Der Satz steht seit dem Frühjahr.' },
	Toni = { 'That card? Oh, it came weeks ago. I was just keeping it dry.',
		'Die Karte? Ach, die kam vor Wochen. Ich hab sie nur trocken gehalten.', face = 'Shy' },
	Bruna = { 'I don’t need scales. Turn round. Yes, you’ll winter well.',
		'Ich brauch keine Waage. Dreh dich mal. Ja, du kommst gut über den Winter.' },
	Ivo = { 'The chick’s forty grams. She asked me not to tell any… oh.',
		'Das Küken wiegt vierzig Gramm. Ich soll es keinem sa… oh.', face = 'Shy' },
	Rosalba = { 'I saw your number. Sit down. We’ll correct it.',
		'Ich hab deine Zahl gesehen. Setz dich. Das korrigieren wir.' },
	Caspar = { 'He ran such a decent campaign. I don’t know how I’ll face him, with the nutmeg.',
		'Er hat so einen anständigen Wahlkampf geführt. Wie soll ich ihm bloß mit Muskat kommen?', face = 'Sad' },
	Gregor = { 'Beam’s been off by a pound for years. Nobody’s asked which way.',
		'Der Balken geht seit Jahren ein Pfund falsch. Keiner fragt, in welche Richtung.' },
	Hedda = { 'Everybody talking in numbers. Best day of the year.',
		'Alle reden in Zahlen. Bester Tag im Jahr.', face = 'Smile' },
	Ulf = { 'They do me in two goes.', 'Mich wiegen sie in zwei Durchgängen.' },
	Winnie = { 'I never step on it, dear. Knowing things is very fattening.',
		'Ich steige da nie drauf, Liebes. Wissen macht dick.' },
	Nils = { 'I once weighed anchor! Really. Here, last year. Thirty kilos.',
		'Ich hab schon Anker gelichtet! Also, gehoben. Auf die Waage da. Dreißig Kilo.' },
	Eskil = { 'Mm. …Mm-mm.', 'Mm. … Mm-mm.', face = 'Serious' },
	Paloma = { 'In town they count votes. I can’t say it came out any better.',
		'In der Stadt zählen sie Stimmen. Besser ging es auch nicht aus.' },
	Otto = { 'Everybody breathes in when they get on. I wait until they can’t any more.',
		'Auf der Waage ziehen alle den Bauch ein. Ich warte, bis sie nicht mehr können.' },
}

function main()
	festival.Run {
		at = {-44, -3},
		cast = { You, Pell, Dorrit, Midge, Osbert, Trudy, Toni },
		stage = Stage, opening = Opening, guests = guests,
		begins = { 'Something heavy is being rolled across {color Accent}the square{color_end}. {color Accent}The Weighing{color_end} has begun.',
			'Etwas Schweres rumpelt über {color Accent}den Dorfplatz{color_end}. {color Accent}Das Große Wiegen{color_end} hat begonnen.' },
		ends = { 'The mayor is helped out of the pan. Everybody goes home, a little heavier.',
			'Man hilft der Bürgermeisterin aus der Schale. Alle gehen heim, etwas schwerer.' },
	}
end

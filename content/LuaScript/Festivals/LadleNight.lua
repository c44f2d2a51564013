-- The evening on which the stars go back. The hanging itself is Chapter10/TheLadle, once Mr Eventide is spoken to.
local play, festival = require 'Play', require 'Festival'
local You, Pell, Eventide, Midge, Toni = play.Cast('You', 'Pell', 'Eventide', 'Midge', 'Toni')

local function Stage()
	You.Stands(-43.4, 1.6, 'north')
	play.Camera.Shows { at = {-44, 3.6, -4}, distance = 18, pitch = 20 }
end

local function Opening()
	play.Camera.Shows { at = {-43.6, 2.6, -4.4}, distance = 10, pitch = 15, seconds = 3 }
	You.Walks(-42.4, -2.6).Arrives()
	You.Faces(Toni)
	Toni.Faces(You)
	Toni.Smile { 'Here’s {p_name}! You can all stop pretending to look at the pudding.',
		'Da ist {p_name}! Ihr müsst nicht mehr so tun, als ob ihr den Pudding anguckt.', does = 'Cheer' }
	play.Sound 'SE_065'
	Pell.Smile { 'All present. In thirty years of minutes I have never been able to write that.',
		'Alle anwesend. In dreißig Jahren Protokoll konnte ich das noch nie schreiben.', does = 'Clap' }
	Midge.Amazed { 'That’s his little stepladder. It just kept unfolding.',
		'Das ist seine kleine Trittleiter. Die hat einfach nicht aufgehört aufzuklappen.' }
	Eventide { 'Do go round and be thanked. {color Accent}Speak to me when you are ready{color_end}; the sky will keep.',
		'Geh nur herum und lass dir danken. {color Accent}Sprich mich an, wenn du so weit bist{color_end}. Der Himmel hält sich.',
		does = 'NodOne' }
end

local guests = {
	Tick = { 'Everything is quite right! All of it! At once!',
		'Alles ist ganz recht! Alles! Gleichzeitig!', face = 'Smile' },
	Cross = { 'I have looked everywhere for something to object to. It is very upsetting.',
		'Ich habe überall nach einem Einwand gesucht. Es ist sehr verstörend.', face = 'Sad' },
	Blot = { 'Mmf. Pudding. Like paper, but better.', 'Mmpf. Pudding. Wie Papier, nur besser.' },
	Pell = { 'I had a speech. I find I would rather just stand here.',
		'Ich hatte eine Rede. Ich merke, ich stehe lieber einfach hier.', face = 'Smile' },
	Bruna = { 'Duchess wanted to come. I said it’s only an egg going up a ladder.',
		'Die Herzogin wollte mit. Ich hab gesagt, da steigt nur ein Ei auf eine Leiter.' },
	Rosalba = { 'The soup’s nearly as good as it was. Don’t tell it. It would stop trying.',
		'Die Suppe ist fast so gut wie früher. Sag’s ihr nicht, sonst lässt sie nach.' },
	Winnie = { 'Everybody’s secret is out, dear. I shall have to take up a hobby.',
		'Alle Geheimnisse sind raus, Liebes. Ich werde mir ein Hobby suchen müssen.' },
	Eskil = { 'Mm.', 'Mm.', face = 'Smile', feels = 'HAPPY' },
	Maud = { 'HE’S HOLDING MY HAND, DEAR. DON’T LOOK.', 'ER HÄLT MEINE HAND, KINDCHEN. NICHT HINSEHEN.', face = 'Shy' },
	Osbert = { '“Lend a light, and…” and it comes back with friends. Doesn’t rhyme. Must be true.',
		'„Wer Licht verleiht …“ kriegt es mit Freunden zurück. Reimt sich nicht. Muss wohl stimmen.' },
	Ulf = { 'He’s put on his best black. Look at him.',
		'Er hat sein bestes Schwarz angezogen. Sieh ihn dir an.', face = 'Smile' },
	Toni = { 'It’s gone out three times already. Have you got a match? …Stay there, it’ll go again.',
		'Sie ist schon dreimal ausgegangen. Hast du Feuer? … Bleib da, sie geht gleich wieder aus.', face = 'Smile' },
	Midge = { 'When you came I gave you a four. I’m not saying I was wrong. I’m saying I’ve got a rubber.',
		'Als du kamst, hab ich dir vier Punkte gegeben. Falsch war das nicht. Aber ich hab einen Radierer.' },
	Trudy = { 'I bet you a cabbage you wouldn’t find one. It’s seven cabbages. They’re behind the sundial.',
		'Ich hab um einen Kohlkopf gewettet, dass du keinen findest. Die sieben liegen hinter der Sonnenuhr.' },
	Caspar = { 'I told the eggs what it was for. I think they were proud.',
		'Ich hab den Eiern gesagt, wofür es ist. Ich glaube, sie waren stolz.' },
	Ivo = { 'The cows are all facing this way. I didn’t tell them to.',
		'Die Kühe gucken alle hierher. Ich hab’s ihnen nicht gesagt.' },
	Hedda = { 'Counted the rungs. Stopped.', 'Hab die Sprossen gezählt. Hab aufgehört.', face = 'Amazed' },
	Gregor = { 'Had the tables up a day early. Don’t let it get about.',
		'Die Tische standen einen Tag zu früh. Erzähl’s nicht rum.' },
	Dorrit = { 'One coin, you paid. I’ve been trying to work out who got the bargain.',
		'Eine Münze hast du bezahlt. Ich rechne immer noch, wer das Geschäft gemacht hat.' },
	Felix = { 'I’ve left the front page blank. Black, with seven holes.',
		'Die Titelseite bleibt leer. Schwarz, mit sieben Löchern.' },
	Nils = { 'Once they’re up, a man could steer by them. Out of the bay, even. Some day.',
		'Wenn die oben sind, könnte man danach steuern. Sogar aus der Bucht raus. Irgendwann.' },
	Paloma = { 'I’m still here. I’m as surprised as you are.', 'Ich bin noch da. Es wundert mich selbst.' },
	Otto = { 'One plate left. I shall know the moment. It’ll be the worst one.',
		'Eine Platte hab ich noch. Ich erkenne den Moment. Es wird der ungünstigste sein.' },
}

function main()
	festival.Run {
		at = {-44, -3},
		cast = { You, Pell, Eventide, Midge, Toni },
		stage = Stage, opening = Opening, guests = guests,
		begins = { 'Above the roofs, a ladder is getting longer. It is {color Accent}Ladle Night{color_end}, and everybody is waiting on {color Accent}the square{color_end}.',
			'Über den Dächern wird eine Leiter immer länger. Es ist {color Accent}Kellennacht{color_end}, und alle warten auf dem {color Accent}Dorfplatz{color_end}.' },
	}
end

-- Summer: supper on the beach, and fireworks of which Dorrit knows the price.
local play, festival = require 'Play', require 'Festival'
local You, Pell, Dorrit, Midge, Rosalba, Ulf = play.Cast('You', 'Pell', 'Dorrit', 'Midge', 'Rosalba', 'Ulf')

local function Stage()
	You.Stands(-26.2, 48.2, 'southeast')
	Dorrit.Stands(-29, 49, 'southwest')
	play.Camera.Shows { at = {-27.5, 1.6, 46.5}, distance = 15, pitch = 22 }
end

local function LookAtTheSky(dissolves)
	play.Camera.Shows { at = {-28.2, 2.1, 50.2}, distance = 4.6, pitch = -10, turn = 180, dissolves = dissolves }
end

local function Opening()
	play.Camera.Shows { at = {-27.6, 0.5, 47}, distance = 9, pitch = 18, turn = -8, seconds = 2.4 }
	play.Camera.Arrives()
	Pell { 'There are two items: the supper and the bang. I move that we take the supper first.',
		'Es gibt zwei Punkte: das Abendbrot und den Knall. Ich beantrage, mit dem Abendbrot zu beginnen.', does = 'TalkC' }
	Rosalba.Serious { 'Nothing goes up until every plate is empty.',
		'Hier steigt gar nichts, bevor nicht jeder Teller leer ist.', does = 'Denial' }
	Midge.Faces(Dorrit)
	Midge { 'Mum, is that string meant to be fizzing?', 'Mama, soll die Schnur da zischen?' }
	Dorrit.Does 'Surprise'
	play.Sound 'SE_127'
	play.Pause(0.8)
	play.Stage(function()
		festival.Spend()
		You.Stands(-26.8, 50.2, 'south')
		Midge.Stands(-28.6, 50.2, 'south')
		Dorrit.Stands(-29.5, 50.1, 'south')
		Ulf.Stands(-30.6, 49.9, 'south')
		Pell.Stands(-25.6, 49.9, 'south')
		LookAtTheSky()
	end, 0.2)
	play.Sound 'SE_046'
	play.Camera.Shakes()
	play.Pause(2.6)
	play.Camera.Shows { at = {-28.1, 1, 50}, distance = 6.2, pitch = 8, dissolves = true }
	Dorrit.Amazed { 'Forty… eighty… a hundred and ten, that blue one… oh, but look at it.',
		'Vierzig … achtzig … hundertzehn, die blaue … ach, aber sieh sie dir an.' }
	Ulf.Smile { 'It’s the one night Himself dresses up.', 'Das ist die eine Nacht, in der sich der Alte fein macht.' }
	Midge.Does 'CheerW'
	Pell { 'The minutes will show that we took the bang first.', 'Das Protokoll vermerkt: Der Knall wurde vorgezogen.' }
	LookAtTheSky(true)
	play.Pause(1.6)
end

local guests = {
	Pell = { 'I move “ooh”. Seconded. Are there any for “aah”?',
		'Ich beantrage „Oh“. Ich schließe mich an. Gibt es Stimmen für „Ah“?' },
	Dorrit = { 'There goes a week of eggs. There goes the new awning. Isn’t it lovely?',
		'Da fliegt eine Woche Eier. Da die neue Markise. Ist das nicht herrlich?', face = 'Smile' },
	Midge = { 'Eight. Seven. Eight. Nine! They’re coming too fast, I can’t write.',
		'Acht. Sieben. Acht. Neun! Die kommen zu schnell, ich komm nicht mit.', face = 'Amazed' },
	Rosalba = { 'Your mouth’s open anyway. Put something in it.', 'Dein Mund steht sowieso offen. Tu was rein.' },
	Caspar = { 'The corn was nervous, so I did it before the noise.',
		'Der Mais war nervös. Ich hab ihn vor dem Lärm drangenommen.' },
	Gregor = { 'Built that rocket crate myself. Only three years late, and not a scorch on it.',
		'Die Raketenkiste ist von mir. Nur drei Jahre zu spät, und kein Brandfleck.' },
	Hedda = { 'Sixty metres. Sixty-two. …Pretty.', 'Sechzig Meter. Zweiundsechzig. … Hübsch.' },
	Toni = { 'We watched this from under that table, you and me. You had my sandwich. I haven’t forgotten.',
		'Wir zwei haben damals unter dem Tisch da zugeguckt. Du hattest mein Brot. Ich weiß es noch.', face = 'Smile' },
	Ulf = { 'If they could just leave one up there. One would do.',
		'Wenn sie nur eine oben lassen könnten. Eine würde reichen.' },
	Winnie = { 'A good fright opens the pores. Felix is all pores tonight.',
		'Ein guter Schreck öffnet die Poren. Felix ist heute eine einzige Pore.' },
	Felix = { 'BANG. …That’s it. That’s the best I’ve ever written.',
		'PENG. … Das ist es. Besser hab ich nie getitelt.', face = 'Proud' },
	Trudy = { 'Bet you the next one’s green. …Double or nothing.',
		'Wetten, die nächste ist grün? … Doppelt oder nichts.' },
	Osbert = { '“Red sky at night, Dorrit’s alight.” She isn’t. It’s only a saying.',
		'„Abendrot am Strand, Dorrit steht in Brand.“ Tut sie nicht. Ist nur eine Regel.' },
	Maud = { 'AT LAST, AN EVENING WHEN EVERYBODY SPEAKS UP.',
		'ENDLICH MAL EIN ABEND, AN DEM ALLE DEUTLICH SPRECHEN.', face = 'Smile' },
	Bruna = { 'Didn’t shy at all, did you? Steady as a brewery horse.',
		'Kein bisschen gescheut, was? Ruhig wie ein Brauereipferd.' },
	Ivo = { 'I went round and warned the cows. They, um. Asked me to describe it after.',
		'Ich hab den Kühen vorher Bescheid gesagt. Ich soll es, äh. Nachher beschreiben.' },
	Nils = { 'We fired one of these off Cape Dread, sinking! …In the bath. It was a dream.',
		'So eine haben wir vor Kap Graus abgefeuert, im Sinken! … In der Wanne. Im Traum.' },
	Eskil = { 'Mm!', 'Mm!', face = 'Amazed' },
	Paloma = { 'Copper for the blue, same as mine. Theirs just doesn’t have to hold a drink.',
		'Kupfer fürs Blau, wie bei mir. Nur muss daraus keiner trinken.' },
	Otto = { 'Hold that. Hold that. Hold th… Thirty years, and not one of them has.',
		'So bleiben. So bleiben. So blei… Dreißig Jahre, und keine hat je gehört.', face = 'Sad' },
}

function main()
	festival.Run {
		at = {-27, 47.5},
		cast = { You, Pell, Dorrit, Midge, Rosalba, Ulf },
		stage = Stage, opening = Opening, guests = guests,
		begins = { 'Plates are clattering down on {color Accent}the beach{color_end}. The {color Accent}Big Bang Supper{color_end} has begun.',
			'Unten am {color Accent}Strand{color_end} klappern Teller. Das {color Accent}Abendbrot mit Knall{color_end} hat begonnen.' },
		ends = { 'The last rocket goes “pff”. Dorrit asks it for her money back, and everybody goes home.',
			'Die letzte Rakete macht „pff“. Dorrit verlangt ihr Geld zurück, und alle gehen heim.' },
	}
end

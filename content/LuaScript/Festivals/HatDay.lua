-- Spring: everybody wears their garden.
local play, festival = require 'Play', require 'Festival'
local You, Pell, Midge, Toni, Maud, Felix = play.Cast('You', 'Pell', 'Midge', 'Toni', 'Maud', 'Felix')

local function Stage()
	You.Stands(30.2, 19, 'north')
	play.Camera.Shows { at = {29.8, 3.4, 15}, distance = 17, pitch = 24 }
end

local function Opening()
	play.Camera.Shows { at = {29.7, 3.1, 15.6}, distance = 8.4, pitch = 13, seconds = 2.6 }
	You.Walks(32.3, 16.6).Arrives()
	You.Faces(Pell)
	play.Camera.Arrives()
	Pell { 'Citizens! Whatever has come up in your gardens, you have put on your heads. As the by-laws require.',
		'Bürgerinnen und Bürger! Was im Garten aufging, tragt ihr auf dem Kopf. Wie die Satzung es verlangt.', does = 'TalkC' }
	Toni.Faces(You)
	Toni.Smile { 'I put one on you as you came in. It’s a turnip. It’s very you.',
		'Ich hab dir am Eingang einen aufgesetzt. Eine Rübe. Steht dir.' }
	You.Feels 'SURPRISE'
	Midge.Faces(You)
	Midge.Serious { 'Six. It would be seven, but your face is in the way.',
		'Sechs Punkte. Es wären sieben, aber dein Gesicht stört.', does = 'Pad' }
	Pell.Serious { 'I remind you that nobody is to bow, nod or sneeze. We remember the year of the potatoes.',
		'Ich erinnere daran, dass Verbeugen, Nicken und Niesen untersagt sind. Wir alle denken an das Kartoffeljahr.' }
	Pell.Smile { 'I move that spring is here. All in favour, hold perfectly still.',
		'Ich beantrage, dass Frühling ist. Wer dafür ist, hält ganz still.' }
	play.Pause(1.4)
	Pell.Proud { 'Carried!', 'Angenommen!', does = 'Cheer' }
	play.Camera.Shows { at = {29.2, 3.2, 15.6}, distance = 13, pitch = 18, seconds = 1.5 }
	play.Sound 'SE_065'
	for _, guest in ipairs { Toni, Midge, Maud, Felix } do guest.Does 'Clap' end
	play.Pause(2)
end

local guests = {
	Pell = { 'I have been watered twice since breakfast. It is a great responsibility.',
		'Man hat mich seit dem Frühstück zweimal gegossen. Eine große Verantwortung.' },
	Midge = { 'Mum’s is a five. I told her in private, in front of everybody.',
		'Mamas kriegt fünf Punkte. Das hab ich ihr unter vier Augen gesagt, vor allen.' },
	Toni = { 'Mine has a snail in it. He’s not in the plans, but he’s got a lovely view.',
		'In meinem sitzt eine Schnecke. War nicht geplant, aber sie hat tolle Aussicht.', face = 'Smile' },
	Trudy = { 'Bet you mine’s ripe before yours. I’ve been standing in the sun since five.',
		'Wetten, meiner ist eher reif? Ich steh seit fünf in der Sonne.', face = 'Proud' },
	Osbert = { '“Hat in bloom, mind the room.” That one’s about doorways.',
		'„Blüht der Hut, bück dich gut.“ Da geht es um Türrahmen.' },
	Maud = { 'DORRIT’S IS SHOP-BOUGHT, DEAR. FROM HER OWN SHOP.', 'DORRITS IST GEKAUFT, KINDCHEN. IM EIGENEN LADEN.' },
	Caspar = { 'I’ve told them it’s just for the day. They think they’re going to be soup.',
		'Ich hab ihnen gesagt, es ist nur für heute. Sie glauben, sie werden Suppe.', face = 'Sad' },
	Rosalba = { 'Nice hat. Eat it before it wilts.', 'Hübscher Hut. Iss ihn, bevor er welkt.' },
	Hedda = { 'Four kilos. Braced it.', 'Vier Kilo. Hab ihn verstrebt.' },
	Gregor = { 'This is last year’s. This year’s will be ready Thursday.',
		'Das ist der vom letzten Jahr. Der von diesem wird Donnerstag fertig.' },
	Ivo = { 'The chick’s in there somewhere. She’s, um. Never been happier.',
		'Das Küken ist da irgendwo drin. Es war, äh. Noch nie so glücklich.', face = 'Shy' },
	Bruna = { 'You carry it well. Good neck. Keep away from the paddock.',
		'Du trägst ihn gut. Kräftiger Nacken. Bleib von der Koppel weg.' },
	Dorrit = { 'Twenty hats, nine packets each, at… oh, I do love tradition.',
		'Zwanzig Hüte, je neun Tütchen, macht … ach, ich liebe Brauchtum.', face = 'Smile' },
	Felix = { 'HEADS UP, SAYS VILLAGE. Editor Stung Twice.', 'KOPF HOCH, SAGT DAS DORF. Redakteur zweimal gestochen.' },
	Ulf = { 'Mine grew all night. It’s the lamps.', 'Meiner ist die ganze Nacht gewachsen. Das machen die Lampen.' },
	Winnie = { 'Soil on the scalp draws out the worries. Gregor should wear his all year.',
		'Erde auf dem Scheitel zieht die Sorgen raus. Gregor sollte seinen ganzjährig tragen.' },
	Nils = { 'It sways. Does yours sway? I might sit down for a bit.',
		'Er schwankt. Schwankt deiner auch? Ich setz mich vielleicht kurz.', feels = 'SWEAT' },
	Eskil = { 'Mm.', 'Mm.', face = 'Shy' },
	Paloma = { 'Nine years I told people in town about this. They thought I was being poetic.',
		'Neun Jahre hab ich in der Stadt davon erzählt. Die hielten es für ein Gleichnis.' },
	Otto = { 'Is that a bee going in? Hold that.', 'Fliegt da gerade eine Biene rein? So bleiben.' },
}

function main()
	festival.Run {
		at = {30, 16.5},
		cast = { You, Pell, Midge, Toni, Maud, Felix },
		stage = Stage, opening = Opening, guests = guests,
		begins = { 'Music, and a smell of potting soil. {color Accent}Hat Day{color_end} has begun on {color Accent}the Green{color_end}, just outside your gate.',
			'Musik, und es riecht nach Blumenerde. Auf {color Accent}dem Anger{color_end} vor deinem Tor hat der {color Accent}Huttag{color_end} begonnen.' },
		ends = { 'The hats are beginning to droop. Everybody goes home to plant them.',
			'Die Hüte lassen die Köpfe hängen. Alle gehen heim, um sie einzupflanzen.' },
	}
end

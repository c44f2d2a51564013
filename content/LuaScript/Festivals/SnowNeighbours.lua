-- Winter: each builds somebody else in snow.
local play, festival = require 'Play', require 'Festival'
local You, Pell, Midge, Toni, Ulf, Winnie = play.Cast('You', 'Pell', 'Midge', 'Toni', 'Ulf', 'Winnie')

local function Stage()
	You.Stands(-58.8, 27.6, 'north')
	play.Camera.Shows { at = {-59.8, 3, 24}, distance = 16, pitch = 24 }
end

local function Opening()
	play.Camera.Shows { at = {-59.8, 3, 23.8}, distance = 8.4, pitch = 18, seconds = 2.6 }
	You.Walks(-56.9, 25.9).Arrives()
	You.Faces(Pell)
	play.Camera.Arrives()
	Pell { 'Each of you has drawn a neighbour from the hat, and built them as you see them. Kindly, we said.',
		'Jeder hat einen Nachbarn gezogen und so gebaut, wie er ihn sieht. Wohlwollend, hatten wir gesagt.', does = 'TalkC' }
	Pell.Faces 'southwest'
	play.Pause(0.9)
	Pell.Serious { 'And who is this pompous heap in a chain?',
		'Und wer ist dieser aufgeblasene Haufen mit Kette?', feels = 'QUESTION' }
	Midge { 'I did it from life.', 'Ich hab nach der Natur gearbeitet.', does = 'Triumph' }
	Pell.Faces 'south'
	Pell.Shy { '…It has a certain authority.', '… Er hat eine gewisse Autorität.' }
	Toni.Faces(You)
	Toni.Shy { 'I drew you. I started four times, and it kept not being good enough. So there’s just a space.',
		'Ich hab dich gezogen. Viermal angefangen, und nie war es gut genug. Jetzt ist da nur eine Lücke.', does = 'Shy' }
	You.Faces(Toni)
	Toni.Smile { 'You’re standing in it. There. Best one here.', 'Du stehst gerade drin. So. Der schönste von allen.' }
	You.Feels 'HAPPY'
	Pell.Smile { 'Then nobody in Dellby is out in the cold alone. I declare us doubled!',
		'Dann steht in Dellby keiner allein in der Kälte. Ich erkläre uns für verdoppelt!', does = 'Cheer' }
	play.Camera.Shows { at = {-59.8, 3, 24.4}, distance = 13, pitch = 20, seconds = 1.5 }
	play.Sound 'SE_065'
	for _, guest in ipairs { Midge, Ulf, Winnie } do guest.Does 'Clap' end
	play.Pause(2)
end

local guests = {
	Pell = { 'I have asked it to chair Tuesday’s meeting. I do not expect anybody to notice.',
		'Ich habe ihn gebeten, Dienstag die Sitzung zu leiten. Es wird keinem auffallen.' },
	Midge = { 'Whoever did me made me too small. I’m that size, but still.',
		'Wer mich gebaut hat, hat mich zu klein gemacht. Ich bin so groß, aber trotzdem.', face = 'Serious' },
	Toni = { 'Don’t melt, all right? That’s all. Carry on.',
		'Nicht schmelzen, ja? Das war’s schon. Weitermachen.', face = 'Smile' },
	Ulf = { 'They gave him lamps. He has to stay out all night, and they thought of that.',
		'Sie haben ihm Lampen gegeben. Er muss die ganze Nacht draußen bleiben, und sie haben dran gedacht.', face = 'Shy' },
	Winnie = { 'I told mine everything about Gregor. Such a relief, and it’s gone by spring.',
		'Ich hab meinem alles über Gregor erzählt. So erleichternd, und im Frühling ist es weg.' },
	Trudy = { 'Bet you mine outlasts yours. I’ve put her on the north side.',
		'Wetten, ich halte länger als du? Ich hab mich in den Schatten bauen lassen.' },
	Osbert = { '“A neighbour of snow won’t borrow your hoe.”', '„Ein Nachbar aus Schnee leiht sich nie deinen Tee.“' },
	Maud = { 'I DREW OSBERT. I’VE LEFT OFF THE MOUTH.',
		'ICH HAB OSBERT GEZOGEN. DEN MUND HAB ICH WEGGELASSEN.', face = 'Smile' },
	Nils = { 'Look at him. Made of water, and not a bit sick.',
		'Sieh ihn dir an. Ganz aus Wasser, und kein bisschen seekrank.', face = 'Amazed' },
	Eskil = { { 'Mm.', 'Mm.' }, { 'Mm-hm.', 'Mm-hm.', face = 'Smile' } },
	Paloma = { 'Dad’s been chatting to mine for an hour. They’re getting on.',
		'Papa unterhält sich seit einer Stunde mit meinem. Sie verstehen sich.' },
	Rosalba = { 'They’ve made me too thin. I’ve given her some soup, and now she’s thinner.',
		'Die haben mich zu dünn gebaut. Ich hab ihr Suppe gegeben, jetzt ist sie noch dünner.' },
	Caspar = { 'All those carrots, out in this. I’ve knitted some of them sleeves.',
		'Die armen Möhren, bei der Kälte. Einigen hab ich Mäntelchen gestrickt.', face = 'Sad' },
	Hedda = { 'Did Trudy. To scale. Ran out of snow at the hat.',
		'Hab Trudy gebaut. Maßstabsgetreu. Beim Hut ging der Schnee aus.' },
	Gregor = { 'Mine’s that flat bit. Materials are on site.',
		'Meiner ist die flache Stelle da. Material ist vor Ort.' },
	Bruna = { 'Cold nose, bright eye. You’re the healthiest thing here.',
		'Kalte Nase, klares Auge. Du bist das gesündeste Stück hier.' },
	Ivo = { 'I can talk to these quite easily. I’ve been practising on, um. On that one.',
		'Mit denen kann ich ganz leicht reden. Ich übe schon an, äh. An dem da.', face = 'Shy' },
	Dorrit = { 'Twice the population and not one more customer.',
		'Doppelt so viele Einwohner und nicht ein einziger neuer Kunde.' },
	Felix = { 'POPULATION SOARS. Slump Expected In Spring.',
		'EINWOHNERZAHL EXPLODIERT. Einbruch im Frühjahr erwartet.' },
	Otto = { 'I said “hold that”, and they did. I had to sit down.',
		'Ich hab „So bleiben“ gesagt, und sie sind so geblieben. Ich musste mich setzen.', face = 'Amazed' },
}

function main()
	festival.Run {
		at = {-59.5, 25},
		cast = { You, Pell, Midge, Toni, Ulf, Winnie },
		stage = Stage, opening = Opening, guests = guests,
		begins = { 'Lanterns are being lit by {color Accent}the Spoons{color_end}, at the end of Low Lane. The {color Accent}Snow Neighbours{color_end} are ready.',
			'Bei {color Accent}den Löffeln{color_end}, am Ende der Unteren Gasse, gehen Laternen an. Die {color Accent}Schneenachbarn{color_end} sind fertig.' },
		ends = { 'Everybody says good night twice, and half of them go home.',
			'Alle sagen zweimal gute Nacht, und die Hälfte geht heim.' },
	}
end

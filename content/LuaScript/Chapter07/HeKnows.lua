-- Osbert has been married to that whisper for fifty years.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Osbert = play.Cast('You', 'Osbert')

function main()
	stages.Outdoors('suspense', function()
		You.Stands(-72.6, -23.6, 'southeast')
		Osbert.Stands(-74.5, -23.6, 'southwest')
		play.Camera.Shows { at = {-74.9, 2.9, -23.4}, distance = 8.6, pitch = 13 }
	end)
	Osbert.Serious { 'Somebody has been putting compost in my string.',
		'Jemand hat mir Kompost in meine Schnur getan.' }
	You.Feels 'SWEAT'
	play.Pause(1.2)
	play.Music 'tender'
	play.Prop('Star', -73.6, -23.3, 0, -0.25).Moves(-73.6, -23.3, 0.15, 1.2)
	Osbert.Smile { 'I know about the star. She whispered it to the cat, the first winter. I was in the next village.',
		'Ich weiß von dem Stern. Sie hat’s im ersten Winter der Katze zugeflüstert. Ich war im Nachbardorf.' }
	Osbert.Asks({ 'I dust it on Sundays.', 'Sonntags staube ich ihn ab.', face = 'Shy' },
		{ 'Why not tell her?', 'Warum sagst du nichts?' }, { 'But you gave a talk!', 'Und der Vortrag?' })
	Osbert.Smile { 'She does so like to see me proud. I’ve had to keep it up for fifty years. No saying for that; I’ve looked.',
		'Sie sieht mich so gern stolz. Das halte ich jetzt fünfzig Jahre durch. Dafür gibt’s keine Bauernregel, ich hab gesucht.' }
	Osbert.Serious { 'Without it the palms need mufflers. Bring me {color Accent}three wool{color_end}. And don’t tell Maud.',
		'Ohne ihn brauchen die Palmen Schals. Bring mir {color Accent}dreimal Wolle{color_end}. Und kein Wort zu Maud.', does = 'Think' }
	beat.Curtain()
end

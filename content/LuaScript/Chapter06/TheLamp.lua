-- Nils explains the lamp on the jetty, and interprets for its keeper.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Nils, Eskil = play.Cast('You', 'Nils', 'Eskil')

function main()
	stages.Doorstep(You, Nils, 'village')
	Nils.Serious { 'Ahoy. I’ve a tale for you, and it’s a poor one, because it’s true. Come down to the jetty.',
		'Ahoi. Ich hab eine Geschichte für dich. Keine gute, sie ist nämlich wahr. Komm mit zum Steg.' }
	play.Stage(function()
		play.Music 'tender'
		You.Stands(-48.6, 60.2, 'southeast')
		Nils.Stands(-49.6, 59.8, 'south')
		Eskil.Stands(-50.5, 61.7, 'south')
		play.Prop('Star', -51, 61.3, 0, 2.3)
		play.Camera.Shows { at = {-50.2, 2.4, 61}, distance = 6.6, pitch = 4 }
	end)
	Nils { 'No oil, no wick, and you can read by it in the next county. He hung it up the night his daughter sailed.',
		'Kein Öl, kein Docht, und noch im Nachbarkreis kann man dabei lesen. Das Licht hängt da, seit Eskils Tochter fortfuhr.' }
	play.Camera.Shows { at = {-49.8, 1.9, 60.8}, distance = 7.4, pitch = 10, seconds = 2 }
	Nils.Sad { 'So she’d find the way back. That’s nine years now. Skipper? It’s about the star.',
		'Damit sie zurückfindet. Neun Jahre ist das her. Käpt’n? Es ist wegen des Sterns.' }
	Eskil.Serious { 'Mm.', 'Mm.', feels = 'SILENCE' }
	Nils.Shy { 'That’s the seventh kind. It means no, with a bit of get off my jetty.',
		'Das war das siebte. Es heißt Nein, mit einem Schuss Runter-von-meinem-Steg.', feels = 'SWEAT' }
	Nils.Faces(You)
	Nils { 'He only talks to people who fish. Land him {color Accent}three sardines{color_end} here, and you might get a vowel.',
		'Er redet nur mit Leuten, die angeln. Fang ihm hier {color Accent}drei Sardinen{color_end}, dann kriegst du vielleicht einen Vokal.', does = 'TalkA' }
	beat.Curtain()
end

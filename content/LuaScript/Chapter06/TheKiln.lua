-- The boards come off the Glasshouse.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Hedda, Paloma, Eskil = play.Cast('You', 'Hedda', 'Paloma', 'Eskil')

function main()
	if not beat.HandIn() then return end
	stages.Outdoors('village', function()
		You.Stands(-49.6, 20.8, 'southeast')
		Hedda.Stands(-50.8, 19.8, 'south')
		Paloma.Stands(-52.6, 20.2, 'south')
		Eskil.Stands(-54.2, 20.6, 'southwest')
		play.Camera.Shows { at = {-52, 2.7, 19.8}, distance = 9.4, pitch = 14 }
	end)
	Hedda { 'Nine boards, thirty-six nails. Stand back.', 'Neun Bretter, sechsunddreißig Nägel. Zurücktreten.' }
	play.Stage(function()
		play.Sound 'BUILD'
		play.Pause(1)
		beat.Opens()
		play.Music 'tender'
	end)
	Paloma.Faces 'north'
	play.Pause(1)
	Paloma.Faces(Eskil)
	Paloma.Surprise { 'Nine years, and no dust on the step. Who sweeps a shut shop?',
		'Neun Jahre, und kein Staub auf der Stufe. Wer fegt denn vor einem leeren Laden?' }
	Eskil.Faces 'south'
	Eskil.Shy { 'Mm.', 'Mm.', feels = 'SWEAT' }
	Paloma.Faces(You)
	Paloma.Smile { 'First job: an ordinary lamp for the jetty. Then you can have the other. And if anybody’s about to thank any…',
		'Erster Auftrag: eine normale Lampe für den Steg. Dann kriegst du die andere. Und falls sich hier gleich wer bedanken …' }
	Paloma.Runs(-52, 18.5)
	play.Pause(0.6)
	Paloma.Vanishes()
	play.Sound 'SE_041'
	Hedda.Proud { 'Two seconds. She’s slowed down.', 'Zwei Sekunden. Sie ist langsamer geworden.' }
	beat.Curtain(ObjectUtil.ResetNpcSchedule)
end

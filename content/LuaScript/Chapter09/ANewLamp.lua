-- Paloma makes a lamp, and leaves before she can be thanked.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'

function main()
	play.Cast()
	if not beat.HandIn() then return end
	local You, Paloma = play.Cast('You', 'Paloma')
	stages.Outdoors(nil, function()
		You.Stands(-53.2, 21, 'southeast')
		Paloma.Stands(-55.2, 20.8, 'southwest')
		play.Camera.Shows { You, Paloma, distance = 6.4, pitch = 14 }
	end)
	Paloma { 'A pinch of gold turns glass red. Nobody believes it. Stand back.',
		'Eine Prise Gold färbt Glas rot. Glaubt einem keiner. Geh ein Stück zurück.', does = 'MrkTriumph' }
	play.Stage(function()
		play.Sound 'SE_048'
		play.Prop('Lamp', -54.2, 21.2)
		play.Music 'tender'
		play.Camera.Shows { at = {-54.2, 2.8, 21}, distance = 5, pitch = 10 }
	end, 1)
	You.Feels 'HAPPY'
	Paloma { 'It burns Dad’s fish oil and goes out in a wind. Somebody will have to keep relighting it.',
		'Sie brennt mit Papas Tran und geht bei Wind aus. Jemand wird sie immer wieder anzünden müssen.' }
	Paloma.Smile { 'For years, I should think. I assume that was the order.',
		'Jahrelang, schätze ich. So war die Bestellung doch gemeint.' }
	Paloma.Walks(-59.5, 21)
	play.Pause(1.4)
	play.Tell { 'You turn to thank her, and thank the kiln.', 'Du willst dich bedanken und bedankst dich beim Ofen.' }
	beat.Curtain()
end

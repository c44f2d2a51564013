-- Ulf gets his iron, and unlocks the floors that he has never seen.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Ulf = play.Cast('You', 'Ulf')

function main()
	if not beat.HandIn() then return end
	stages.Outdoors('tender', function()
		play.Sound 'BUILD'
		You.Stands(-48.6, -59.2, 'southeast')
		Ulf.Stands(-50.4, -59.4, 'southwest')
		play.Prop('Lamps', -51.9, -60, 15)
		play.Camera.Shows { at = {-50.2, 7.8, -59.8}, distance = 7, pitch = 13 }
	end)
	Ulf.Smile { 'That’s five. With the three on my hat and the eleven at home, that’s nearly a day.',
		'Das sind fünf. Mit den dreien am Helm und den elf zu Hause ist das fast ein Tag.', feels = 'HAPPY' }
	Ulf { 'Here’s the key to the gate {color Accent}below the tenth floor{color_end}. It’s as good as new.',
		'Hier ist der Schlüssel zum Gitter {color Accent}unter der zehnten Ebene{color_end}. Er ist wie neu.', does = 'GiveItem' }
	Ulf.Shy { 'I’ll go down directly. I just need to stand here for a bit. Ask me again.',
		'Ich geh dann gleich runter. Ich muss nur noch ein bisschen hier stehen. Frag mich noch mal.', feels = 'SWEAT' }
	beat.Curtain()
end

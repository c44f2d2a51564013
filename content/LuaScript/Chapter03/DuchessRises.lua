-- Ivo breaks the news, with an eloquence that he keeps for poultry.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Ivo = play.Cast('You', 'Ivo')
local Duchess = play.Extra 'Ckn_01'

function main()
	stages.Outdoors('tender', function()
		You.Stands(-13.4, 21.3, 'southeast')
		Ivo.Stands(-16.2, 21.6, 'southwest')
		play.Prop('Nest', -15, 22)
		Duchess.Stands(-15, 22, 'south')
		play.Camera.Shows { at = {-15, 2.5, 21.8}, distance = 6.4, pitch = 22 }
	end)
	Ivo.Shy { 'I, um. Yes. If you could, with the standing. There.',
		'Ich, ähm. Ja. Wenn du vielleicht, so mit Stehen. Da.' }
	Ivo.Faces(Duchess)
	Ivo.Proud { 'Madam. You have served this house with a constancy that shames us all. Your watch is over.',
		'Gnädigste. Sie haben diesem Hause mit einer Treue gedient, die uns alle beschämt. Ihre Wacht ist zu Ende.', does = 'TalkA' }
	play.Music()
	Duchess.Feels 'SILENCE'
	play.Pause(1.8)
	play.Sound 'HEN'
	Duchess.Walks(-14.2, 22.1)
	play.Prop('Star', -15, 22, 0, -0.2).Moves(-15, 22, 0.35, 1.4)
	play.Music 'merry'
	You.Feels 'SURPRISE'
	play.Pause(1.8)
	Ivo.Surprise { 'She says she thought it would never hatch, and it was getting, um. Awkward.',
		'Sie sagt, sie dachte schon, das schlüpft nie. Und es wurde langsam, ähm. Peinlich.' }
	Duchess.Faces 'south'
	play.Camera.Shows { at = {-17, 1.6, 26.6}, distance = 13, pitch = 30, seconds = 1.6 }
	Ivo { 'She’d like a walk. But the grass is, um. Above her station. Could you {color Accent}mow the paddock{color_end}?',
		'Sie möchte spazieren gehen. Aber das Gras ist ihr, ähm. Zu hoch. Könntest du {color Accent}die Koppel mähen{color_end}?' }
	beat.Curtain()
end
